import { DipProductCodes, OptionKeys, PlacementMap, PortionMap } from '../model/codeMaps';
import { ItemTypes, type Placement, type Portion } from '../model/domainEnums';
import type { KorvuMetafield } from '../model/korvuMenu';

export function isPizza(optionTypeCodes: readonly string[]): boolean {
  return optionTypeCodes.includes(OptionKeys.pizzaCrust) || optionTypeCodes.includes(OptionKeys.pizzaSize);
}

export function isMelt(optionTypeCodes: readonly string[]): boolean {
  return optionTypeCodes.includes(OptionKeys.meltCrust) || optionTypeCodes.includes(OptionKeys.meltSize);
}

export function isWings(optionTypeCodes: readonly string[]): boolean {
  return optionTypeCodes.includes(OptionKeys.wingFlavor) || optionTypeCodes.includes(OptionKeys.wingSize);
}

export function isDip(productCode: string): boolean {
  return DipProductCodes.has(productCode);
}

export function productType(
  optionTypeCodes: readonly string[],
): typeof ItemTypes.MELT | typeof ItemTypes.PIZZA | typeof ItemTypes.WINGS | typeof ItemTypes.PRODUCT {
  if (isMelt(optionTypeCodes)) return ItemTypes.MELT;
  if (isPizza(optionTypeCodes)) return ItemTypes.PIZZA;
  if (isWings(optionTypeCodes)) return ItemTypes.WINGS;
  return ItemTypes.PRODUCT;
}

/** Undefined when the menu says nothing about it. */
export function metafieldsHaveSodiumWarning(
  privateMetafields: readonly KorvuMetafield[] | null | undefined,
): boolean | undefined {
  const field = privateMetafields?.find(({ key }) => key === 'sodiumWarning');
  return field && field.value === 'Y';
}

/** Where a modifier goes on the pizza and how much of it, according to its weight code. */
export function transformModifierWeights(weightCode: string): { placement?: Placement; portion?: Portion } {
  const placement = PlacementMap[weightCode];
  const portion = PortionMap[weightCode];
  return { ...(placement && { placement }), ...(portion && { portion }) };
}
