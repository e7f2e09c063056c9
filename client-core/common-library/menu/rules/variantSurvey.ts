import { removeBundleOnlyVariants } from '../menuFilters';
import { sodiumWarning, type SlotGroup } from '../menuGroups';
import { findDefaultVariant } from '../menuProduct';
import { includeVariantForPromotionDefinition } from './promotionRules';
import type {
  KorvuModifierWeightPrice,
  KorvuProduct,
  KorvuVariant,
  KorvuVariantSlot,
  KorvuWeightPriceRange,
} from '../../model/korvuMenu';
import type { MenuModifier, Nutrition } from '../../model/menu';
import type { PromotionDefinitionFilter } from '../../model/promotion';

export type SurveyedVariant = {
  variant: KorvuVariant;
  sizeCode: string;
  /** the crust or flavor */
  baseCode: string;
  /** the variant's entries for slots that the menu offers */
  slots: KorvuVariantSlot[];
  slotPriceRanges: Record<string, KorvuWeightPriceRange[]>;
};

/** A summary of a product's variants: their sizes, crusts or flavors, and slots. */
export type VariantSurvey = {
  variants: SurveyedVariant[];
  optionValuesByVariant: Map<string, string[]>;
  /** by slot code: whether each variant that has the slot requires a choice in it, in variant order */
  requirements: Map<string, boolean[]>;
  /** by modifier code and weight code: the variants that exclude that weight */
  exclusions: Map<string, Record<string, string[]>>;
  /** by modifier code: its prices by weight, taken from the last variant that has any */
  weightPrices: Map<string, KorvuModifierWeightPrice[]>;
  defaultVariant?: SurveyedVariant;
};

/** The variants of a product that a menu or a deal offers. */
export function offeredVariants(
  product: KorvuProduct,
  removeBundleVariants: boolean,
  promotionDefinition?: PromotionDefinitionFilter,
): KorvuVariant[] {
  const variants = removeBundleVariants ? removeBundleOnlyVariants(product.variants) : product.variants;
  if (!promotionDefinition) return variants;
  return variants.filter((variant) =>
    includeVariantForPromotionDefinition(product.productCode, promotionDefinition, variant),
  );
}

/** Walks the variants and their slots once; they make up most of a menu document. */
export function surveyVariants(
  product: KorvuProduct,
  variants: KorvuVariant[],
  slotGroups: SlotGroup[],
  { sizeKey, baseKey }: { sizeKey: string | undefined; baseKey: string | undefined },
): VariantSurvey {
  const menuSlots = new Set(slotGroups.map((group) => group.slotCode));
  const survey: VariantSurvey = {
    variants: [],
    optionValuesByVariant: new Map(),
    requirements: new Map(),
    exclusions: new Map(),
    weightPrices: new Map(),
  };
  for (const variant of variants) {
    const surveyed: SurveyedVariant = {
      variant,
      sizeCode: optionValue(variant, sizeKey),
      baseCode: optionValue(variant, baseKey),
      slots: variant.slots.filter((slot) => menuSlots.has(slot.slotCode)),
      slotPriceRanges: {},
    };
    for (const slot of surveyed.slots) surveySlot(survey, surveyed, slot);
    survey.variants.push(surveyed);
    survey.optionValuesByVariant.set(
      variant.variantCode,
      variant.selectedOptionValues.map((value) => value.optionValueCode),
    );
  }
  const defaultVariant = findDefaultVariant(product, variants);
  survey.defaultVariant = survey.variants.find(({ variant }) => variant === defaultVariant);
  return survey;
}

function surveySlot(survey: VariantSurvey, surveyed: SurveyedVariant, slot: KorvuVariantSlot): void {
  const { slotCode, minModifierWeight, modifiers, weightPriceRanges } = slot;
  const isRequired = minModifierWeight > 0;
  const requirements = survey.requirements.get(slotCode);
  if (requirements) requirements.push(isRequired);
  else survey.requirements.set(slotCode, [isRequired]);

  const hasRanges = weightPriceRanges?.length > 0;
  if (hasRanges) surveyed.slotPriceRanges[slotCode] = weightPriceRanges;

  for (const { modifierCode, weights } of modifiers) {
    if (!hasRanges) survey.weightPrices.set(modifierCode, weights);
    for (const { isExcludedFromVariant, modifierWeightCode } of weights) {
      if (!isExcludedFromVariant) continue;
      let excluded = survey.exclusions.get(modifierCode);
      if (!excluded) survey.exclusions.set(modifierCode, (excluded = {}));
      (excluded[modifierWeightCode] ??= []).push(surveyed.variant.variantCode);
    }
  }
}

/** The fields of a choice that determines the variant: a crust, a flavor, or a size that has neither. */
export function variantFields(
  { variant, slots, slotPriceRanges }: SurveyedVariant,
  qualifiers: string[],
  upcharges: ReadonlyMap<string, number>,
): Partial<MenuModifier> {
  return {
    variantCode: variant.variantCode,
    price: variant.price?.amount ?? 0,
    outOfStock: variant.blackout ?? false,
    metafields: variant.metafields,
    privateMetafields: variant.privateMetafields ?? [],
    nutrition: variant.nutritionInformation?.map((entry): Nutrition => ({ ...entry, qualifiers })) ?? [],
    upcharge: upcharges.get(variant.variantCode) ?? 0,
    upcharges: slots,
    slotPriceRanges,
    ...sodiumWarning(variant),
  };
}

export function weightPrice(survey: VariantSurvey, modifierCode: string, weightCode: string): number {
  const weights = survey.weightPrices.get(modifierCode);
  return weights?.find((weight) => weight.modifierWeightCode === weightCode)?.price?.amount ?? 0;
}

export function excludedVariants(survey: VariantSurvey, modifierCode: string): Partial<MenuModifier> {
  const excluded = survey.exclusions.get(modifierCode);
  return excluded ? { excludedVariants: excluded } : {};
}

function optionValue(variant: KorvuVariant, optionTypeCode: string | undefined): string {
  if (!optionTypeCode) return '';
  return (
    variant.selectedOptionValues.find((value) => value.optionTypeCode === optionTypeCode)?.optionValueCode ??
    ''
  );
}
