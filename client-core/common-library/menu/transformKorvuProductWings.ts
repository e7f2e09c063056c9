import { OptionKeys } from '../model/codeMaps';
import { ItemTypes } from '../model/domainEnums';
import type { KorvuProduct } from '../model/korvuMenu';
import type { MenuProduct, ModifierGroup } from '../model/menu';
import type { PromotionDefinitionFilter } from '../model/promotion';
import type { SlotGroup } from './menuGroups';
import { findDefaultVariant, menuProduct } from './menuProduct';
import { buildSizeGroup, defaultSizeAndBase } from './sizeGroup';
import { buildSlotGroups, noUpcharges } from './transformKorvuProduct';
import { offeredVariants, surveyVariants } from './variantSurvey';

const keys = { sizeKey: OptionKeys.wingSize, baseKey: OptionKeys.wingFlavor };

export function transformKorvuProductWings(
  product: KorvuProduct,
  optionGroups: ModifierGroup[],
  slotGroups: SlotGroup[],
  removeBundleVariants = true,
  upcharges: ReadonlyMap<string, number> = noUpcharges,
  promotionDefinition?: PromotionDefinitionFilter,
): MenuProduct {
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
}
