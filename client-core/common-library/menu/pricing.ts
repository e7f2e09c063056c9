import {
  type DealBuilderState,
  type DealStepSelection,
  isPizzaSelection,
  isWingsSelection,
  type PizzaBuilderState,
  type WingBuilderState,
} from '../model/builderState';
import { NonSizeKeys, PlacementMultipliers, PortionMultipliers, SizeKeys, SlotKeys } from '../model/codeMaps';
import { Placement, Portion } from '../model/domainEnums';
import type { KorvuVariantSlot } from '../model/korvuMenu';
import type { MenuModifier } from '../model/menu';

const pricedSlots: ReadonlySet<string> = new Set(Object.values(SlotKeys));

/** The price in cents of a product with these choices. Half a topping can cost half a cent. */
export function computeProductPrice(chosen: readonly MenuModifier[]): number {
  const size = chosen.find(({ optionTypeCode }) => optionTypeCode && SizeKeys.has(optionTypeCode));
  const base = chosen.find(({ optionTypeCode }) => optionTypeCode && NonSizeKeys.has(optionTypeCode));
  if (!size) throw new Error('size modifier was not provided');

  const choicesBySlot = new Map<string, MenuModifier[]>();
  for (const choice of chosen) {
    if (!choice.slotCode || !pricedSlots.has(choice.slotCode)) continue;
    const others = choicesBySlot.get(choice.slotCode);
    if (others) others.push(choice);
    else choicesBySlot.set(choice.slotCode, [choice]);
  }

  let price = (size.price ?? 0) + (base?.price ?? 0);
  const variantSlots = base?.upcharges ?? size.upcharges;
  for (const [slotCode, choices] of choicesBySlot) {
    const slot = variantSlots?.find((candidate) => candidate.slotCode === slotCode);
    if (slot) price += choicesPrice(slot, choices) + excessWeightPrice(slot, choices);
  }
  return price;
}

export function computePizzaPrice(
  pizza: Pick<
    PizzaBuilderState,
    'selectedSize' | 'selectedCrust' | 'selectedCheese' | 'selectedSauce' | 'selectedToppings'
  >,
): number {
  return computeProductPrice(
    present([
      pizza.selectedSize,
      pizza.selectedCrust,
      pizza.selectedCheese,
      pizza.selectedSauce,
      ...pizza.selectedToppings,
    ]),
  );
}

/**
 * Each chosen dip is charged once, whatever its quantity. A dip product's size already has the price of its one flavor.
 * A dip that is one of the wings' own choices has no price.
 */
export function computeWingPrice(
  wings: Pick<
    WingBuilderState,
    'selectedSize' | 'selectedSauce' | 'selectedAdditionalOption' | 'selectedDips'
  >,
): number {
  let price = computeProductPrice(
    present([wings.selectedAdditionalOption, wings.selectedSauce, wings.selectedSize]),
  );
  for (const dip of wings.selectedDips) {
    if (!('selectedOptions' in dip) || !dip.selectedOptions) continue;
    price += computeProductPrice(dip.selectedOptions.filter(({ slotCode }) => !slotCode));
  }
  return price;
}

/** The total price of the choices in all steps. Each recipe already includes its share of the deal's price. */
export async function computeDealPrice({
  stepSelections,
}: Pick<DealBuilderState, 'stepSelections'>): Promise<number> {
  return Object.values(stepSelections).reduce((price, selection) => price + selectionPrice(selection), 0);
}

function selectionPrice(selection: DealStepSelection): number {
  if (isPizzaSelection(selection)) return computePizzaPrice(selection);
  if (isWingsSelection(selection)) return computeWingPrice(selection);
  return computeProductPrice(selection.selectedOptions);
}

function choicesPrice(slot: KorvuVariantSlot, choices: MenuModifier[]): number {
  let price = 0;
  for (const { id, weightCode } of choices) {
    const weight = slot.modifiers
      .find(({ modifierCode }) => modifierCode === id)
      ?.weights.find(({ modifierWeightCode }) => modifierWeightCode === weightCode);
    if (weight && !weight.isExcludedFromVariant) price += weight.price?.amount ?? 0;
  }
  return price;
}

/** Only weight within the slot's last, open-ended price range is charged. Anything below its start is included. */
function excessWeightPrice(slot: KorvuVariantSlot, choices: MenuModifier[]): number {
  const range = slot.weightPriceRanges?.at(-1);
  if (!range) return 0;
  const weight = choices.reduce(
    (sum, { placement, portion }) =>
      sum +
      PlacementMultipliers[placement ?? Placement.WHOLE] * PortionMultipliers[portion ?? Portion.REGULAR],
    0,
  );
  const excess = weight - (range.rangeStart ?? Number.MAX_SAFE_INTEGER);
  return excess > 0 ? excess * (range.price?.amount ?? 0) : 0;
}

const present = <Item>(items: (Item | null | undefined)[]): Item[] =>
  items.filter((item) => item !== null && item !== undefined);
