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

/** The price in cents of what is chosen of one product; half toppings may leave half cents. */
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
 * Each chosen dip counts once, whatever its quantity. A dip product costs what its size says: that is the price of its
 * one flavor already. A dip that is a choice of the wings has no price of its own.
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

/** What the choices of all steps cost; the recipes carry their share of the deal's own price. */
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

/** Only the last, open range of a slot is ever charged: what lies below its start is included. */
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
