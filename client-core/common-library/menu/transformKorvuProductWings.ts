import { OptionKeys } from '../model/codeMaps';
import { ItemTypes } from '../model/domainEnums';
import { findDefaultVariant, menuProduct, noUpcharges, type ProductTransform } from './menuProduct';
import { buildSizeGroup, defaultSizeAndBase } from './sizeGroup';
import { buildSlotGroups } from './transformKorvuProduct';
import { offeredVariants, surveyVariants } from './variantSurvey';

const keys = { sizeKey: OptionKeys.wingSize, baseKey: OptionKeys.wingFlavor };

export const transformKorvuProductWings: ProductTransform = (
  product,
  optionGroups,
  slotGroups,
  removeBundleVariants = true,
  upcharges = noUpcharges,
  promotionDefinition,
) => {
  const variants = offeredVariants(product, removeBundleVariants, promotionDefinition);
  return menuProduct({
    product,
    defaultVariant: findDefaultVariant(product, variants),
    type: ItemTypes.PRODUCT,
    buildChoices: () => {
      const survey = surveyVariants(product, variants, slotGroups, keys);
      const sizeGroup = buildSizeGroup(survey, {
        ...keys,
        optionGroups,
        upcharges,
        baseFields: () => ({ subtype: 'flavors' }),
      });
      const slots = buildSlotGroups(slotGroups, survey, () => ({}));
      return {
        options: [sizeGroup, ...slots.groups],
        selectedOptions: [...defaultSizeAndBase(sizeGroup, survey), ...slots.selected],
      };
    },
  });
};
