import { transformPlacementPortionToQuantities } from './bvdQuantities';
import {
  type DealBuilderState,
  type DealStepSelection,
  isPizzaSelection,
  isWingsSelection,
  type PizzaBuilderState,
  type WingBuilderState,
} from '../../model/builderState';
import type {
  BvdBuilderModifier,
  BvdDealLine,
  BvdDealStep,
  BvdNoModifier,
  BvdPizzaLine,
  BvdStepProduct,
  BvdWingsLine,
} from '../../model/bvdCart';
import { ItemTypes, Placement, Portion } from '../../model/domainEnums';
import type { MenuModifier, MenuProduct } from '../../model/menu';

/*
 * Lines that the builders send to the legacy ordering service. It expects each part of a pizza at a fixed position, so
 * an empty record stands for a part that wasn't chosen.
 */

export function transformPizzaBuilderToCartItem({
  order,
  pizzaBuilder,
}: {
  order: { cartId?: string };
  pizzaBuilder: PizzaBuilderState;
}): { items: [BvdPizzaLine]; cartId: string } {
  return { ...transformPizzaBuilderStateToCartItem(pizzaBuilder), cartId: order.cartId ?? '' };
}

export function transformPizzaBuilderStateToCartItem(state: PizzaBuilderState): { items: [BvdPizzaLine] } {
  const { builder, selectedCheese, selectedCrust, selectedSauce, selectedSize } = state;
  const size: BvdBuilderModifier | BvdNoModifier =
    selectedSize && selectedCrust
      ? {
          ...choice(selectedSize, ItemTypes.SIZE),
          modifiers: [choice(selectedCrust, ItemTypes.MODIFIER)],
        }
      : {};
  const toppings = state.selectedToppings.map((topping) => ({
    ...choice(topping, ItemTypes.MODIFIER),
    quantities:
      selectedCrust?.splittable && topping.splittable
        ? transformPlacementPortionToQuantities(
            topping.placement ?? Placement.WHOLE,
            topping.portion ?? Portion.REGULAR,
          )
        : [1, 1],
  }));
  return {
    items: [
      {
        description: builder.description,
        displayName: builder.name,
        isLoyalty: false,
        modifiers: [
          selectedSauce ? choice(selectedSauce, ItemTypes.MODIFIER) : {},
          selectedCheese ? choice(selectedCheese, ItemTypes.MODIFIER) : {},
          size,
          ...toppings,
        ],
        name: builder.id,
        price: builder.price,
        quantity: state.quantity,
        specialInstructions: state.specialInstructions,
        type: builder.type,
        verifiedAgeGate: true,
      },
    ],
  };
}

/** Dips are lines of their own. */
export function transformWingBuilderToCartItem(state: WingBuilderState): BvdWingsLine {
  const { price, quantity, selectedAdditionalOption, selectedSauce, selectedSize, selectedWings } = state;
  if (!selectedWings || !selectedSize) throw new Error('No selected wing to add to cart');
  const node = (option: MenuModifier, type: ItemTypes): BvdBuilderModifier => ({
    ...choice(option, option.type ?? type),
    modifiers: [],
  });
  const noSauce = { displayName: '', modifiers: [], name: '', quantities: [1], type: ItemTypes.MODIFIER };
  return {
    displayName: selectedWings.name,
    modifiers: [
      selectedSauce ? node(selectedSauce, ItemTypes.MODIFIER) : noSauce,
      node(selectedSize, ItemTypes.SIZE),
      ...(selectedAdditionalOption ? [node(selectedAdditionalOption, ItemTypes.MODIFIER)] : []),
    ],
    name: selectedWings.id,
    price,
    quantity,
    type: selectedWings.type ?? ItemTypes.PRODUCT,
  };
}

/** Throws if a step has no selection, or if its wings have no size. */
export function transformDealBuilderToCartItem(state: DealBuilderState): BvdDealLine {
  const { builder, quantity, steps, stepSelections } = state;
  return {
    displayName: builder.name,
    modifiers: steps.map((step, index): BvdDealStep => {
      const selection = stepSelections[index];
      if (!selection) throw new Error(`Nothing is selected for deal step ${step.id}`);
      return {
        description: step.description ?? '',
        displayName: step.name,
        modifiers: [stepLine(selection)],
        name: step.id,
        type: step.type ?? ItemTypes.STEP,
      };
    }),
    name: builder.id,
    quantity,
    type: builder.type ?? ItemTypes.DISCOUNT,
    verifiedAgeGate: true,
  };
}

function stepLine(selection: DealStepSelection): BvdPizzaLine | BvdWingsLine | BvdStepProduct {
  if (isPizzaSelection(selection)) return transformPizzaBuilderStateToCartItem(selection).items[0];
  if (isWingsSelection(selection)) return transformWingBuilderToCartItem(selection);
  return stepProduct(selection);
}

function stepProduct({ id, name, selectedOptions, type }: MenuProduct): BvdStepProduct {
  return {
    displayName: name,
    modifiers: selectedOptions.map((option) => choice(option, option.type)),
    name: id,
    quantity: 1,
    type: type ?? ItemTypes.PRODUCT,
  };
}

function choice({ id, name }: MenuModifier, type: ItemTypes): BvdBuilderModifier {
  return { displayName: name, name: id, quantities: [1], type };
}
