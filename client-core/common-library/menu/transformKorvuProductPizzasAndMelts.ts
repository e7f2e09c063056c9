import { GlutenFreeCodes, LineupNameOverridesMap, OptionKeys, SlotKeys } from '../model/codeMaps';
import { ItemTypes } from '../model/domainEnums';
import type { KorvuProduct, KorvuVariant } from '../model/korvuMenu';
import type { MenuModifier, MenuProduct, ModifierGroup } from '../model/menu';
import type { PromotionDefinitionFilter } from '../model/promotion';
import { isLineupVariant } from './menuFilters';
import type { SlotGroup } from './menuGroups';
import { buildPizzaSlots } from './pizzaSlots';
import { defaultSelectedOption, productRecord } from './productRecord';
import { isMelt } from './productTyping';
import { buildSizeGroup, defaultSizeAndBase } from './sizeGroup';
import { noUpcharges } from './transformKorvuProduct';
import { offeredVariants, surveyVariants, type SurveyedVariant } from './variantSurvey';

const meltKeys = { sizeKey: OptionKeys.meltSize, baseKey: OptionKeys.meltCrust };
const pizzaKeys = { sizeKey: OptionKeys.pizzaSize, baseKey: OptionKeys.pizzaCrust };

export function transformKorvuProductPizzasAndMelts(
  product: KorvuProduct,
  optionGroups: ModifierGroup[],
  slotGroups: SlotGroup[],
  removeBundleVariants = true,
  upcharges: ReadonlyMap<string, number> = noUpcharges,
  promotionDefinition?: PromotionDefinitionFilter,
): MenuProduct {
  const melt = isMelt(product.options);
  const keys = melt ? meltKeys : pizzaKeys;
  const variants = offeredVariants(product, removeBundleVariants, promotionDefinition);
  const survey = surveyVariants(product, variants, slotGroups, keys);

  const sizeGroup = buildSizeGroup(survey, { ...keys, optionGroups, upcharges, baseFields: crustFields });
  sizeGroup.modifiers = sizeGroup.modifiers.map(priceFromCheapestCrust);
  const slots = buildPizzaSlots(slotGroups, survey);

  const crustCode = survey.defaultVariant?.variant.selectedOptionValues.find(
    ({ optionTypeCode }) => optionTypeCode === OptionKeys.pizzaCrust,
  )?.optionValueCode;

  return {
    ...productRecord(
      product,
      survey,
      melt ? ItemTypes.MELT : ItemTypes.PIZZA,
      [sizeGroup, ...slots.groups],
      [...defaultSizeAndBase(sizeGroup, survey), ...slots.selected],
    ),
    ...defaultSelectedOption(product),
    ...(survey.defaultVariant && { glutenFree: crustCode !== undefined && GlutenFreeCodes.has(crustCode) }),
    name: pizzaName(product, offeredVariants(product, removeBundleVariants)),
  };
}

/** A pizza that is sold on the lineup alone goes by its lineup name. */
function pizzaName(product: KorvuProduct, variants: KorvuVariant[]): string {
  const isLineupOnly = variants.length > 0 && variants.every(isLineupVariant);
  return (isLineupOnly && LineupNameOverridesMap[product.productCode]) || product.name;
}

function crustFields({ variant }: SurveyedVariant): Partial<MenuModifier> {
  const toppings = variant.slots.find((slot) => slot.slotCode === SlotKeys.pizzaToppings);
  const { servings, unit } = variant.nutritionInformation?.[0] ?? {};
  return {
    subtype: 'crusts',
    ...(toppings && { maxAllowed: toppings.maxModifierWeight }),
    ...(servings && unit && { sliceCount: `${servings} ${unit}s` }),
  };
}

/**
 * The size takes the price of its cheapest crust, and each crust what it costs beyond that. Inside a deal all
 * crusts cost the same, and a crust shows what the deal adds for it.
 */
function priceFromCheapestCrust(size: MenuModifier): MenuModifier {
  const crusts = size.modifiers ?? [];
  if (crusts.length === 0) return { ...size, price: 0 };
  const lowest = Math.min(...crusts.map((crust) => crust.price ?? 0));
  return {
    ...size,
    price: lowest,
    modifiers: crusts.map((crust) => {
      const difference = crust.price ? crust.price - lowest : 0;
      return { ...crust, price: difference || crust.upcharge || 0 };
    }),
  };
}
