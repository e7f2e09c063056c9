import { parseGqlId } from './parseGqlId';
import { Placement } from '../model/domainEnums';
import type { MenuModifier } from '../model/menu';

type Choice = MenuModifier | null | undefined;

/** A pizza's calories, such as "225 cal/slice, 8 slices". */
export function computeNutrition(
  size: Choice,
  crust: Choice,
  cheese: Choice,
  sauce: Choice,
  toppings: MenuModifier[],
): string {
  const base = crust?.nutrition?.[0];
  if (!base) return '';
  const crustId = parseGqlId(crust?.id);
  const sizeId = parseGqlId(size?.id);
  const calories =
    (Number(base.calories) || 0) +
    cheeseSauceCalories(cheese, crustId, sizeId) +
    cheeseSauceCalories(sauce, crustId, sizeId) +
    toppingCalories(toppings, crustId, sizeId);
  const unit = base.unit || 'slice';
  return `${calories} cal/${unit}, ${base.servings ?? ''} ${unit}s`.toLowerCase();
}

export function cheeseSauceCalories(choice: Choice, crustId: string, sizeId: string): number {
  return choice ? caloriesOn(choice, crustId, sizeId) : 0;
}

export function toppingCalories(toppings: MenuModifier[], crustId: string, sizeId: string): number {
  return toppings.reduce((sum, topping) => {
    const calories = caloriesOn(topping, crustId, sizeId);
    return sum + Math.ceil(isHalfTopping(topping.placement) ? calories / 2 : calories);
  }, 0);
}

export function isHalfTopping(placement: Placement = Placement.WHOLE): boolean {
  return placement !== Placement.WHOLE;
}

function caloriesOn({ nutrition, portion }: MenuModifier, crustId: string, sizeId: string): number {
  const entry = nutrition?.find(
    ({ qualifiers, portion: entryPortion }) =>
      entryPortion === portion && qualifiers?.includes(crustId) && qualifiers.includes(sizeId),
  );
  return Number(entry?.calories) || 0;
}
