/*
 * Turns a wings line from the cart into the state of the wing builder. The product is found by id,
 * then size and sauce by the line's variant code, and the additional option by its slot. If the
 * product is gone, a start state with empty selections is returned. Dips are left to dipsOfLine,
 * which needs the product's own options to tell which of them are still offered.
 */
import { noChoice } from './noChoice';
import { transformNutritionToString } from '../../menu/computeWingNutrition';
import type { SelectedDip, WingBuilder, WingBuilderState } from '../../model/builderState';
import type { CartItem } from '../../model/cart';
import { OptionKeys, SizeKeys, SlotKeys } from '../../model/codeMaps';
import type { MenuModifier, MenuProduct } from '../../model/menu';

const dipSlots: readonly string[] = [SlotKeys.wingDip, SlotKeys.extraDip, SlotKeys.appetizerDip];

/** Reopens a wings line for editing, without its dips: a deal's offer doesn't say which ones go with the wings. */
export function transformCartItemToWingBuilder(line: CartItem, builder: WingBuilder): WingBuilderState {
  const { dips, wings } = builder;
  // The price is per item: a line of 1000 with a quantity of 3 gives 333. A quantity of 0 counts
  // as 1, which also avoids a division by zero.
  const start: WingBuilderState = {
    builder,
    dips,
    dipsNutrition: [],
    isCartLoading: false,
    isPriceLoading: false,
    nutrition: '',
    price: Math.round(line.price / (line.quantity || 1)),
    quantity: line.quantity || 1,
    selectedAdditionalOption: null,
    selectedDips: [],
    selectedSauce: null,
    selectedSize: null,
    selectedWings: null,
    type: 'WINGS',
    wings,
  };
  const selectedWings = wings.find((product) => product.id === line.id);
  if (!selectedWings) return start;

  const sizes = selectedWings.options.find((option) => option.id === OptionKeys.wingSize)?.modifiers ?? [];
  const sauceIn = (size: MenuModifier) =>
    size.modifiers?.findLast((sauce) => sauce.variantCode === (line.variantCode ?? ''));
  // The size is the last one that contains a sauce with the line's variant. If there is none, both
  // become noChoice instead of null, which is kept for a missing product.
  const selectedSize = sizes.findLast(sauceIn) ?? noChoice;
  const selectedSauce = sauceIn(selectedSize) ?? noChoice;
  const nutrition = selectedSauce.nutrition?.[0];
  return {
    ...start,
    nutrition: nutrition ? transformNutritionToString(nutrition) : '',
    selectedAdditionalOption: additionalOption(line, selectedWings),
    selectedSauce,
    selectedSize,
    selectedWings,
  };
}

/** The dips of a wings line that its product still offers. */
export function dipsOfLine({ modifiers = [] }: CartItem, { options }: MenuProduct): SelectedDip[] {
  return options
    .filter(({ id }) => dipSlots.includes(id))
    .flatMap((offered) => {
      const chosen = modifiers.find(({ id }) => id === offered.id)?.modifiers ?? [];
      // Order and details come from the product, and the line merely decides which dips are
      // included. Each starts with a quantity of 1.
      return offered.modifiers
        .filter(({ id, outOfStock }) => !outOfStock && chosen.some((dip) => dip.id === id))
        .map((dip) => ({ ...dip, quantity: 1 }));
    });
}

/** Dips don't count as an additional option. They are reopened as dips. */
function additionalOption(line: CartItem, wings: MenuProduct): MenuModifier | null {
  // Just the first option that isn't a size is looked at, so the order of the product's options
  // matters.
  const offered = wings.options.find((option) => !SizeKeys.has(option.id));
  if (!offered || dipSlots.includes(offered.id)) return null;
  const chosen = line.modifiers?.find((slot) => slot.id === offered.id)?.modifiers ?? [];
  return offered.modifiers.find((choice) => chosen.some((node) => node.id === choice.id)) ?? null;
}
