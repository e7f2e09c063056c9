import type { CoreConfigState } from './coreConfigSlice';
import type { CustomerState } from './customerSlice';
import type { OrderState } from './orderSlice';
import type { DealBuilderState, PizzaBuilderState, WingBuilderState } from '../model/builderState';

/** The core's slices, as every store that embeds them holds them. The request caches beside them are no one's to read. */
export type CoreState = {
  coreConfig: CoreConfigState;
  customer: CustomerState;
  dealBuilder: DealBuilderState;
  order: OrderState;
  pizzaBuilder: PizzaBuilderState;
  wingBuilder: WingBuilderState;
};
