import { PromotedItemType, PromotionEffectType, PromotionRequirementType } from '../../model/cartEnums';
import { PromotionAction } from '../../model/domainEnums';
import type { KorvuVariant } from '../../model/korvuMenu';
import type {
  PromotedItem,
  PromotionDefinitionFilter,
  PromotionEffect,
  PromotionOptionFilter,
  PromotionRequirement,
} from '../../model/promotion';

type PromotionEntry = PromotionEffect | PromotionRequirement;

/** Only discounts on single items, and requirements for certain items, select anything from the menu. */
function relevantEntries({ action, definition }: PromotionDefinitionFilter): PromotionEntry[] {
  return action === PromotionAction.EFFECTS
    ? (definition.effects ?? []).filter(({ type }) => type === PromotionEffectType.ItemLevelPromotionEffect)
    : (definition.requirements ?? []).filter(
        ({ type }) => type === PromotionRequirementType.ItemPresenceRequirement,
      );
}

const hasItem = (entry: PromotionEntry, test: (item: PromotedItem) => boolean): boolean =>
  entry.items?.some(test) ?? false;

export function includeBundleForPromotionDefinition(
  bundleCode: string,
  filter: PromotionDefinitionFilter,
): boolean {
  return relevantEntries(filter).some((entry) =>
    hasItem(
      entry,
      (item) => item.type === PromotedItemType.PromotedItemBundle && item.bundleCode === bundleCode,
    ),
  );
}

export function includeProductForPromotionDefinition(
  productCode: string,
  filter: PromotionDefinitionFilter,
): boolean {
  return relevantEntries(filter).some((entry) =>
    hasItem(
      entry,
      (item) =>
        (item.type === PromotedItemType.PromotedItemProduct ||
          item.type === PromotedItemType.PromotedItemProductVariant) &&
        item.productCode === productCode,
    ),
  );
}

const namesVariants = (entry: PromotionEntry): boolean =>
  hasItem(entry, (item) => item.type === PromotedItemType.PromotedItemProductVariant);

export function promotedItemHasVariantCodes(filter: PromotionDefinitionFilter): boolean {
  return relevantEntries(filter).some(namesVariants);
}

export function includeVariantForPromotedItemProductVariant(
  productCode: string,
  filter: PromotionDefinitionFilter,
  variantCode: string,
): boolean {
  return relevantEntries(filter).some(
    (entry) =>
      namesVariants(entry) &&
      hasItem(entry, (item) => item.productCode === productCode && item.productVariantCode === variantCode),
  );
}

export function includeVariantForPromotedItemProduct(
  productCode: string,
  filter: PromotionDefinitionFilter,
  variant: Pick<KorvuVariant, 'selectedOptionValues'>,
): boolean {
  const entries = relevantEntries(filter).filter(
    (entry) =>
      hasItem(entry, (item) => item.type === PromotedItemType.PromotedItemProduct) &&
      hasItem(entry, (item) => item.productCode === productCode),
  );
  const included = optionTable(entries.flatMap((entry) => entry.optionFilters ?? []));
  const excluded = optionTable(entries.flatMap((entry) => entry.excludedOptionFilters ?? []));
  const values = variant.selectedOptionValues;
  const isIn = (table: Map<string, Set<string>>) => (value: (typeof values)[number]) =>
    table.get(value.optionTypeCode)?.has(value.optionValueCode) ?? false;

  if (values.some(isIn(excluded))) return false;
  if (included.size === 0) return true;
  return included.size === 1 ? values.some(isIn(included)) : values.every(isIn(included));
}

/** If the promotion names a variant for any product, the variants of all products are matched by their codes. */
export function includeVariantForPromotionDefinition(
  productCode: string,
  filter: PromotionDefinitionFilter,
  variant: Pick<KorvuVariant, 'variantCode' | 'selectedOptionValues'>,
): boolean {
  return promotedItemHasVariantCodes(filter)
    ? includeVariantForPromotedItemProductVariant(productCode, filter, variant.variantCode)
    : includeVariantForPromotedItemProduct(productCode, filter, variant);
}

function optionTable(filters: PromotionOptionFilter[]): Map<string, Set<string>> {
  const table = new Map<string, Set<string>>();
  for (const { optionTypeCode, optionValueCodes } of filters) {
    const values = table.get(optionTypeCode) ?? new Set();
    for (const code of optionValueCodes) values.add(code);
    table.set(optionTypeCode, values);
  }
  return table;
}
