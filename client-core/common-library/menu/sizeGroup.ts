import { variantFields, type SurveyedVariant, type VariantSurvey } from './rules/variantSurvey';
import { ItemTypes } from '../model/domainEnums';
import type { MenuModifier, ModifierGroup } from '../model/menu';

type SizeGroupOptions = {
  optionGroups: ModifierGroup[];
  sizeKey: string | undefined;
  /** the option type of the crusts or flavors; without one, each size is a variant */
  baseKey: string | undefined;
  /** cents that a deal adds, by variant */
  upcharges: ReadonlyMap<string, number>;
  baseFields: (surveyed: SurveyedVariant) => Partial<MenuModifier>;
};

/** A product's first option group: its sizes, each with its crusts or flavors. */
export function buildSizeGroup(survey: VariantSurvey, options: SizeGroupOptions): ModifierGroup {
  const { optionGroups, sizeKey, baseKey, upcharges, baseFields } = options;
  const group = optionGroups.find(({ id }) => id === sizeKey);
  const bases = new Map(
    optionGroups.find(({ id }) => id === baseKey)?.modifiers.map((base) => [base.id, base]),
  );
  const { defaultVariant } = survey;

  const sizes = new Map<string, MenuModifier & { modifiers: MenuModifier[] }>();
  const usedSizes = new Set(survey.variants.map(({ sizeCode }) => sizeCode));
  for (const size of group?.modifiers ?? []) {
    if (!usedSizes.has(size.id)) continue;
    const selected = size.id === defaultVariant?.sizeCode;
    sizes.set(size.id, { ...size, modifiers: [], selected, subtype: 'sizes' });
  }

  for (const surveyed of survey.variants) {
    const { sizeCode, baseCode, variant } = surveyed;
    const size = sizes.get(sizeCode);
    if (!size) continue;
    if (!baseKey) {
      const fields = variantFields(surveyed, [sizeCode, variant.variantCode], upcharges);
      sizes.set(sizeCode, { ...size, ...fields, modifiers: [] });
      continue;
    }
    const base = bases.get(baseCode);
    if (!base) continue;
    size.modifiers.push({
      ...base,
      selected: baseCode === defaultVariant?.baseCode,
      ...variantFields(surveyed, [baseCode, sizeCode, variant.variantCode], upcharges),
      ...baseFields(surveyed),
    });
  }

  const modifiers = [...sizes.values()];
  return group
    ? { ...group, modifiers }
    : { displayOrder: 0, id: '', name: '', type: ItemTypes.GROUP, modifiers };
}

/** The default size, then the default crust or flavor under it. */
export function defaultSizeAndBase(
  sizeGroup: ModifierGroup,
  { defaultVariant }: VariantSurvey,
): MenuModifier[] {
  const size = sizeGroup.modifiers.find(({ id }) => id === defaultVariant?.sizeCode);
  const base = size?.modifiers?.find(({ id }) => id === defaultVariant?.baseCode);
  return [size, base].filter((choice) => choice !== undefined);
}
