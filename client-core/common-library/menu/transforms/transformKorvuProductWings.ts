/*
 * Builds the choices for wings, with the flavor as the base within each size. It follows the same
 * path as other products, from survey to size group to slot groups, but with fixed option keys and
 * without the steps for dips.
 */
import { productTransform } from './productTransform';
import { buildSizeGroup, defaultSizeAndBase } from '../sizeGroup';
import { buildSlotGroups } from './transformKorvuProduct';
import { OptionKeys } from '../../model/codeMaps';
import { ItemTypes } from '../../model/domainEnums';
import { surveyVariants } from '../rules/variantSurvey';

const keys = { sizeKey: OptionKeys.wingSize, baseKey: OptionKeys.wingFlavor };

export const transformKorvuProductWings = productTransform(
  ({ optionGroups, product, slotGroups, upcharges, variants }) => ({
    // Lists recognize wings by their size group. Only the steps of deals use the type for wings.
    type: ItemTypes.PRODUCT,
    buildChoices: () => {
      const survey = surveyVariants(product, variants, slotGroups, keys);
      const sizeGroup = buildSizeGroup(survey, {
        ...keys,
        optionGroups,
        upcharges,
        baseFields: () => ({ subtype: 'flavors' }),
      });
      // Adds no fields of its own to the choices, so unlike other products they get no
      // `weightCode` here.
      const slots = buildSlotGroups(slotGroups, survey, () => ({}));
      return {
        options: [sizeGroup, ...slots.groups],
        selectedOptions: [...defaultSizeAndBase(sizeGroup, survey), ...slots.selected],
      };
    },
  }),
);
