import { transformKorvuNutrition, type SlotChoice } from './menuGroups';
import type { VariantSurvey } from './rules/variantSurvey';
import type { MenuModifier, Nutrition } from '../model/menu';

/**
 * A slot's choice as one product has it. Its calories, for every variant and every amount, are most of what a product's
 * choices hold, and few are ever shown: they are worked out when they are first read. Like a product, the choice is
 * frozen, so that the store doesn't read them.
 */
export function finishChoice(
  { nutritionInformation, ...choice }: SlotChoice,
  { optionValuesByVariant }: VariantSurvey,
  fields: Partial<MenuModifier>,
): MenuModifier {
  let nutrition: Nutrition[] | undefined;
  // A literal that spreads both records and has a getter takes far longer to make.
  const finished = Object.defineProperty(Object.assign(choice, fields), 'nutrition', {
    enumerable: true,
    get: () => (nutrition ??= transformKorvuNutrition({ nutritionInformation }, optionValuesByVariant)),
  });
  return Object.freeze(finished);
}
