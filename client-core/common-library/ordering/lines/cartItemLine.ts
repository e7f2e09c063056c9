/*
 * Builds the request bodies that add or update a cart line on the commerce platform. A line of
 * type DISCOUNT goes out as a bundle with one configured choice per step, and other lines go out
 * as a product with a flat list of modifiers. Both paths end in transformSelectedModifiers, a
 * bundle once for the product of each step.
 */
import type {
  CartItemInput,
  CartItemUpdate,
  CartModifierInput,
  ConfiguredChoice,
  KorvuBundleLineInput,
  KorvuCartLineItemUpdate,
  KorvuProductLineInput,
  SelectedModifierInput,
} from '../../model/cartInput';
import { EmptyCartModifierInput, ItemTypes } from '../../model/domainEnums';

export function transformCartItemInputToKorvuCartLineItemInput(
  input: CartItemInput,
): KorvuProductLineInput | KorvuBundleLineInput {
  const { id, modifiers = [], quantity = 1, specialInstructions, variantCode = '' } = input;
  if (input.type === ItemTypes.DISCOUNT) {
    const configuredBundle = { bundleCode: id, configuredChoices: modifiers.map(configuredChoice) };
    return { bundles: [{ configuredBundle, quantity, specialInstructions }], raiseOnConflict: true };
  }
  const selectedModifiers = transformSelectedModifiers(modifiers);
  const configuredProduct = { productCode: id, selectedModifiers, variantCode };
  return { products: [{ configuredProduct, quantity, specialInstructions }], raiseOnConflict: true };
}

export function transformCartItemUpdateToKorvuCartLineItemUpdate(
  update: CartItemUpdate,
): KorvuCartLineItemUpdate {
  const { cartItemId: lineItemId = '', modifiers = [], quantity = 1, specialInstructions } = update;
  // An update names the line by lineItemId and carries no product or bundle code, unlike the input
  // for a new line.
  if (update.type === ItemTypes.DISCOUNT) {
    const configuredChoices = modifiers.map(configuredChoice);
    return {
      bundles: [{ configuredChoices, lineItemId, quantity, specialInstructions }],
      raiseOnConflict: true,
    };
  }
  const selectedModifiers = transformSelectedModifiers(modifiers);
  const { variantCode = '' } = update;
  return {
    products: [{ lineItemId, quantity, selectedModifiers, specialInstructions, variantCode }],
    raiseOnConflict: true,
  };
}

/** Lines from the cart have their modifiers grouped by slot. In requests, each modifier names its slot. */
export function transformSelectedModifiers(modifiers: CartModifierInput[]): SelectedModifierInput[] {
  // A group with id 'slot_a' that holds 'ham' becomes one entry for 'ham' with slotCode 'slot_a'.
  // The slot is set after the spread, so it replaces one the child already has. For the same
  // reason a group inside a group passes on the outer slot, not its own.
  return modifiers.flatMap((node) =>
    node.type === ItemTypes.GROUP
      ? transformSelectedModifiers(
          (node.modifiers ?? []).map((child) => ({ ...child, slotCode: node.slotCode ?? node.id })),
        )
      : {
          modifierCode: node.id,
          modifierWeightCode: node.weightCode ?? '',
          slotCode: node.slotCode ?? '',
        },
  );
}

function configuredChoice(step: CartModifierInput): ConfiguredChoice {
  // The first modifier of a step is its product. A step without one still yields a choice, built
  // from the empty input, so the number of choices stays equal to the number of steps.
  const product = step.modifiers?.[0] ?? EmptyCartModifierInput;
  return {
    choiceID: step.id,
    configuredProduct: {
      productCode: product.id,
      selectedModifiers: transformSelectedModifiers(product.modifiers ?? []),
      variantCode: product.variantCode ?? '',
    },
    quantity: step.quantity ?? 1,
    specialInstructions: step.specialInstructions,
  };
}
