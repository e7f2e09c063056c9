import type { ConfiguredModifierReply, ConfiguredProductReply, ConfiguredSlotReply } from '../../model/cart';
import {
  CheeseDescriptions,
  DipProductCodes,
  PlacementMap,
  PortionMap,
  SlotKeys,
} from '../../model/codeMaps';
import { ItemTypes, Placement, Portion } from '../../model/domainEnums';

export type DescribedTopping = { name: string; placement?: Placement; portion?: Portion };

const cheeseSlots: readonly string[] = [SlotKeys.pizzaCheese, SlotKeys.meltCheese];
const sauceSlots: readonly string[] = [SlotKeys.pizzaSauce, SlotKeys.meltSauce];

/** The short text under a cart line that lists what was chosen. */
export function describeProduct(
  product: ConfiguredProductReply | null | undefined,
  type: string,
  dipName: (modifierCode: string) => string | undefined = () => undefined,
): string {
  if (!product) return '';
  const general = optionNames(product);
  const slots = product.selectedModifiers ?? [];

  if (type !== ItemTypes.PIZZA && type !== ItemTypes.MELT) {
    const isDip = DipProductCodes.has(product.productCode);
    for (const modifier of slots.flatMap(modifiersOf)) {
      general.push((isDip && dipName(modifier.modifierCode)) || modifier.name);
    }
    return layOutDescription(general, []);
  }

  const cheese = slots.find((slot) => cheeseSlots.includes(slot.slotCode));
  const sauce = slots.find((slot) => sauceSlots.includes(slot.slotCode));
  const toppings = slots.find((slot) => slot.slotCode === SlotKeys.pizzaToppings);
  const others = slots.filter((slot) => slot !== cheese && slot !== sauce && slot !== toppings);

  general.push(
    ...modifiersOf(cheese).map(cheeseText),
    ...(sauce ? modifiersOf(sauce).map(sauceText) : ['No Sauce']),
    ...others.flatMap(modifiersOf).map((modifier) => modifier.name),
  );
  return layOutDescription(
    general,
    modifiersOf(toppings).map(({ name, weight }) => ({
      name,
      placement: PlacementMap[weight.modifierWeightCode],
      portion: PortionMap[weight.modifierWeightCode],
    })),
  );
}

/** Toppings get lines of their own, which are labeled as soon as one of them covers only half of the pizza. */
export function layOutDescription(general: string[], toppings: DescribedTopping[]): string {
  const on = (half: Placement) => toppings.filter((topping) => topping.placement === half).map(toppingText);
  const left = on(Placement.LEFT);
  const right = on(Placement.RIGHT);
  const whole = toppings
    .filter(({ placement }) => placement !== Placement.LEFT && placement !== Placement.RIGHT)
    .map(toppingText);

  const lines = [general.join(', ')];
  if (left.length || right.length) lines.push(`Whole: ${whole.join(', ')}`);
  else if (whole.length) lines.push(whole.join(', '));
  if (left.length) lines.push(`Left: ${left.join(', ')}`);
  if (right.length) lines.push(`Right: ${right.join(', ')}`);
  return lines.join('\n');
}

export function titleCase(text: string): string {
  return text.replace(/\w\S*/g, (word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase());
}

/** Sizes first. */
function optionNames(product: ConfiguredProductReply): string[] {
  const values = product.variant?.selectedOptionValues ?? [];
  const isSize = (value: (typeof values)[number]) => /size/i.test(value.optionType.name);
  return [...values.filter(isSize), ...values.filter((value) => !isSize(value))]
    .map((value) => value.optionValue.name)
    .filter(Boolean);
}

function modifiersOf(slot: ConfiguredSlotReply | undefined): ConfiguredModifierReply[] {
  return slot?.modifiers ?? [];
}

function cheeseText({ name, weight }: ConfiguredModifierReply): string {
  return CheeseDescriptions[weight.modifierWeightCode] ?? name;
}

function sauceText({ name, weight }: ConfiguredModifierReply): string {
  const portion = PortionMap[weight.modifierWeightCode] ?? Portion.REGULAR;
  return portion === Portion.REGULAR ? name : `${titleCase(portion)} ${name}`;
}

function toppingText({ name, portion }: DescribedTopping): string {
  return portion === Portion.EXTRA ? `${name} (extra)` : name;
}
