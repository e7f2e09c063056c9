import type { PizzaBuilderState } from '../../model/builderState';
import type {
  KorvuBuilderProductEntry,
  KorvuProductLineUpdate,
  SelectedModifierInput,
} from '../../model/cartInput';
import { SlotKeys, WeightKeys } from '../../model/codeMaps';
import { Placement, Portion } from '../../model/domainEnums';
import type { MenuModifier } from '../../model/menu';

const pizzaCheeseCode = 'modifier_pizza_cheese';

const cheeseWeights: Record<Portion, string> = {
  EXTRA: WeightKeys.extraCheese,
  LIGHT: WeightKeys.lightCheese,
  NONE: WeightKeys.noCheese,
  REGULAR: WeightKeys.wholeRegular,
};

const sauceWeights: Record<Portion, string> = {
  EXTRA: WeightKeys.extraSauceMarinara,
  LIGHT: WeightKeys.lightSauceMarinara,
  NONE: WeightKeys.none,
  REGULAR: WeightKeys.wholeRegular,
};

/** A new pizza or melt line. */
export function transformPizzaBuilderToKorvuCartItem(state: PizzaBuilderState): {
  items: [KorvuBuilderProductEntry];
} {
  const { builder, quantity, selectedCheese, selectedCrust, selectedSauce, specialInstructions } = state;
  const base = [selectedCheese, selectedSauce].flatMap((choice) => (choice ? [baseModifier(choice)] : []));
  return {
    items: [
      {
        configuredProduct: {
          productCode: builder.id,
          selectedModifiers: [...base, ...state.selectedToppings.map(selectedModifier)],
          variantCode: selectedCrust?.variantCode ?? '',
        },
        quantity: quantity || 1,
        raiseOnConflict: true,
        specialInstructions: specialInstructions ?? '',
      },
    ],
  };
}

/** An updated line has its cheese and sauce with the weights from the menu. */
export function transformPizzaBuilderToCartLineItemUpdate(
  lineItemId: string,
  state: PizzaBuilderState,
): KorvuProductLineUpdate {
  const { quantity, selectedCheese, selectedCrust, selectedSauce, specialInstructions } = state;
  const selectedModifiers = [
    {
      modifierCode: pizzaCheeseCode,
      modifierWeightCode: selectedCheese?.weightCode ?? '',
      slotCode: selectedCheese?.slotCode ?? '',
    },
    ...(selectedSauce
      ? [
          {
            modifierCode: selectedSauce.id,
            modifierWeightCode: selectedSauce.weightCode ?? '',
            slotCode: selectedSauce.slotCode ?? '',
          },
        ]
      : []),
    ...state.selectedToppings.map(selectedModifier),
  ];
  const variantCode = selectedCrust?.variantCode ?? '';
  return {
    products: [{ lineItemId, quantity, selectedModifiers, specialInstructions, variantCode }],
    raiseOnConflict: true,
  };
}

export function transformPlacementPortionToWeightCode(
  placement: Placement,
  portion: Portion,
  slotCode: string,
): string {
  switch (slotCode) {
    case SlotKeys.pizzaCheese:
    case SlotKeys.meltCheese:
      return cheeseWeights[portion];
    case SlotKeys.pizzaSauce:
    case SlotKeys.meltSauce:
      return sauceWeights[portion];
    case SlotKeys.pizzaToppings:
      return `${placement}_${portion}`;
    default:
      return WeightKeys.none;
  }
}

function baseModifier(choice: MenuModifier): SelectedModifierInput {
  const modifier = selectedModifier(choice);
  return modifier.slotCode === SlotKeys.pizzaCheese
    ? { ...modifier, modifierCode: pizzaCheeseCode }
    : modifier;
}

function selectedModifier(choice: MenuModifier): SelectedModifierInput {
  const { id, placement = Placement.WHOLE, portion = Portion.REGULAR, slotCode = '' } = choice;
  return {
    modifierCode: id,
    modifierWeightCode: transformPlacementPortionToWeightCode(placement, portion, slotCode),
    slotCode,
  };
}
