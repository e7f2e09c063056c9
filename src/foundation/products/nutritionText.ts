import type { MenuProduct, Nutrition } from 'client-core';

type FlatNutrition = Pick<Nutrition, 'calories' | 'servings' | 'unit' | 'units' | 'name'>;

/** "8 Slice | 290 cal/slice", "Marinara | 40 cal/dip" or "290 cal/slice". */
export function convertNutritionToString(nutrition: FlatNutrition | null | undefined): string {
  if (!nutrition) return '';
  const { calories, servings, unit, units, name } = nutrition;
  const perUnit = `${calories ?? 0} cal/${unit ?? ''}`;
  if (typeof servings === 'string' && Number(servings) > 1) return `${servings} ${units ?? ''} | ${perUnit}`;
  if (name) return `${name.split(' ')[0]} | ${perUnit}`;
  return perUnit;
}

export default convertNutritionToString;

/**
 * The nutrition lines of the default size. Without any, one empty line keeps the cards of a list at the same height.
 */
export function createNutritionCopyForProduct({
  selectedOptions,
}: Pick<MenuProduct, 'selectedOptions'>): string[] {
  const nutrition = selectedOptions[0]?.nutrition;
  return nutrition ? flattenNutrition(nutrition).map(convertNutritionToString) : [''];
}

/** Lists each record, followed by the ones nested in it. */
export function flattenNutrition(list: readonly Nutrition[] | null | undefined): FlatNutrition[] {
  return (list ?? []).flatMap(({ calories, servings, unit, units, name, additionalNutrition }) => [
    { calories, servings, unit, units, name },
    ...flattenNutrition(additionalNutrition),
  ]);
}
