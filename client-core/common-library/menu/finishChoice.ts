import { transformKorvuNutrition, type SlotChoice } from './menuGroups';
import type { VariantSurvey } from './rules/variantSurvey';
import type { MenuModifier, Nutrition } from '../model/menu';

/**
 * Completes a slot's choice for one product. Its calories are a long list, of which little is ever shown, so they are
 * computed when first read. The choice is frozen, because the store would otherwise read them to freeze it.
 */
export function finishChoice(
  { nutritionInformation, ...choice }: SlotChoice,
  { optionValuesByVariant }: VariantSurvey,
  fields: Partial<MenuModifier>,
): MenuModifier {
  let nutrition: Nutrition[] | undefined;
  // Much faster than an object literal that spreads both records and has a getter.
  const finished = Object.defineProperty(Object.assign(choice, fields), 'nutrition', {
    enumerable: true,
    get: () => (nutrition ??= transformKorvuNutrition({ nutritionInformation }, optionValuesByVariant)),
  });
  return Object.freeze(finished);
}
