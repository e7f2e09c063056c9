import type { CoreConfigState } from './coreConfigSlice';
import type { CustomerState } from './customerSlice';
import type { OrderState } from './orderSlice';
import type { DealBuilderState, PizzaBuilderState, WingBuilderState } from '../model/builderState';

/** The core's slices, as they are in every store that embeds the core. The request caches next to them are private. */
export type CoreState = {
  coreConfig: CoreConfigState;
  customer: CustomerState;
  dealBuilder: DealBuilderState;
  order: OrderState;
  pizzaBuilder: PizzaBuilderState;
  wingBuilder: WingBuilderState;
};
