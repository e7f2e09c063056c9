import { usd } from '../menu/smallMenu';
import type { DealBuilderState, PizzaBuilderState, WingBuilderState } from '../model/builderState';
import type {
  ConfiguredProductReply,
  ConfiguredSlotReply,
  KorvuCart,
  KorvuCartLineItem,
  KorvuCartRecord,
} from '../model/cart';
import { EmptyDealBuilder, EmptyPizzaBuilder } from '../model/domainEnums';
import type { MenuProduct } from '../model/menu';
import { emptyDealState, emptyPizzaState, emptyWingState } from '../store/emptyBuilderStates';

/* For tests: cart replies and builder states that contain only what a test needs. */

export function aCartReply(fields: Partial<KorvuCartRecord> = {}): KorvuCart {
  return { cart: { cartId: 'cart-1', storeNumber: '311016', occasion: 'CARRYOUT', ...fields } };
}

export function aCartLine(lineItemId: string, fields: Partial<KorvuCartLineItem> = {}): KorvuCartLineItem {
  return { lineItemId, name: `${lineItemId} name`, price: usd(1000), quantity: 1, ...fields };
}

/** `weights` gives the weight code of each chosen modifier. */
export function aChosenSlot(slotCode: string, weights: Record<string, string>): ConfiguredSlotReply {
  return {
    slotCode,
    name: slotCode,
    modifiers: Object.entries(weights).map(([modifierCode, modifierWeightCode]) => ({
      modifierCode,
      name: modifierCode,
      weight: { modifierWeightCode, name: modifierWeightCode, price: usd(0) },
    })),
  };
}

export function aChosenProduct(
  productCode: string,
  variantCode: string,
  slots: ConfiguredSlotReply[] = [],
  values: Record<string, string> = {},
): ConfiguredProductReply {
  return {
    productCode,
    name: `${productCode} as replied`,
    variantCode,
    selectedModifiers: slots,
    variant: {
      selectedOptionValues: Object.entries(values).map(([type, value]) => ({
        optionType: { name: type },
        optionValue: { name: value },
      })),
    },
  };
}

export const aPizzaState = (fields: Partial<PizzaBuilderState> = {}): PizzaBuilderState => ({
  ...emptyPizzaState,
  builder: { ...EmptyPizzaBuilder, id: 'pizza' },
  ...fields,
});

export const aWingsState = (fields: Partial<WingBuilderState> = {}): WingBuilderState => ({
  ...emptyWingState,
  ...fields,
});

export function aMenuProduct(id: string, fields: Partial<MenuProduct> = {}): MenuProduct {
  return {
    id,
    qoId: id,
    name: `${id} name`,
    displayOrder: 0,
    type: 'PRODUCT',
    outOfStock: false,
    options: [],
    selectedOptions: [],
    ...fields,
  };
}

export function aDealState(
  stepIds: string[],
  stepSelections: DealBuilderState['stepSelections'],
): DealBuilderState {
  const steps = stepIds.map((id) => ({
    id,
    name: `${id} name`,
    type: 'STEP' as const,
    required: true,
    outOfStock: false,
    recipes: [],
    rules: [],
    allergenDisclaimer: '',
    customizationsIncluded: 0,
    displayOrder: 0,
  }));
  const builder = { ...EmptyDealBuilder, id: 'deal' };
  return { ...emptyDealState, builder, quantity: 2, steps, stepSelections };
}
