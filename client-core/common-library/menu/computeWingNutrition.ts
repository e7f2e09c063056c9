import type { DipNutrition } from '../model/builderState';
import type { MenuModifier, MenuProduct, Nutrition } from '../model/menu';

export function computeDipsNutrition(dips: MenuProduct[]): DipNutrition[] {
  return dips.map((dip) => {
    const choice = dip.options[0]?.modifiers?.[0];
    const entry = choice?.nutrition?.[0];
    return {
      id: dip.id,
      imageUrl: dip.imageURL ?? '',
      name: entry?.name ?? '',
      nutrition: `${entry?.calories ?? 0} cal/${entry?.unit ?? ''}`,
      price: choice?.price ?? 0,
    };
  });
}

export function computeWingNutrition(flavor: MenuModifier | null | undefined): string {
  const entry = flavor?.nutrition?.[0];
  if (!entry) return '';
  const { calories, servings, unit, units } = entry;
  return `${calories ?? 0} cal/${unit || 'Wing'}, ${servings ?? ''} ${units || 'Wings'}`;
}

export function transformNutritionToString({ calories, servings, unit, units }: Nutrition): string {
  return `${calories} cal/${unit}, ${servings} ${units}`;
}
