/*
 * Builds the choices for pizzas and melts, which differ only in their type and in the option keys
 * for size and crust. The survey of the variants feeds the size group, whose sizes hold their
 * crusts, and the pizza slots. The sizes are repriced before the default size and crust are
 * picked, so the order of these steps matters.
 */
import { GlutenFreeCodes, LineupNameOverridesMap, OptionKeys, SlotKeys } from '../../model/codeMaps';
import { ItemTypes } from '../../model/domainEnums';
import type { KorvuProduct, KorvuVariant } from '../../model/korvuMenu';
import type { MenuModifier } from '../../model/menu';
import { isLineupVariant } from '../menuFilters';
import { defaultSelectedOption } from '../menuProduct';
import { buildPizzaSlots } from '../pizzaSlots';
import { productTransform } from './productTransform';
import { isMelt } from '../productTyping';
import { offeredVariants, surveyVariants, type SurveyedVariant } from '../rules/variantSurvey';
import { buildSizeGroup, defaultSizeAndBase } from '../sizeGroup';

const meltKeys = { sizeKey: OptionKeys.meltSize, baseKey: OptionKeys.meltCrust };
const pizzaKeys = { sizeKey: OptionKeys.pizzaSize, baseKey: OptionKeys.pizzaCrust };

export const transformKorvuProductPizzasAndMelts = productTransform((offer) => {
  const { defaultVariant, optionGroups, product, removeBundleVariants, slotGroups, upcharges, variants } =
    offer;
  const melt = isMelt(product.options);
  const keys = melt ? meltKeys : pizzaKeys;
  // `name` comes last so that it wins over the fields before it. It is judged by the variants
  // offered without regard to a promotion. `glutenFree` is set only if there is a default variant.
  return {
    type: melt ? ItemTypes.MELT : ItemTypes.PIZZA,
    fields: {
      ...defaultSelectedOption(product),
      ...(defaultVariant && { glutenFree: isGlutenFree(defaultVariant) }),
      name: pizzaName(product, offeredVariants(product, removeBundleVariants)),
    },
    buildChoices: () => {
      const survey = surveyVariants(product, variants, slotGroups, keys);
      const sizeGroup = buildSizeGroup(survey, { ...keys, optionGroups, upcharges, baseFields: crustFields });
      // Has to run before `defaultSizeAndBase`, which would otherwise pick the defaults from sizes
      // that still have their old prices.
      sizeGroup.modifiers = sizeGroup.modifiers.map(priceFromCheapestCrust);
      const slots = buildPizzaSlots(slotGroups, survey);
      return {
        options: [sizeGroup, ...slots.groups],
        selectedOptions: [...defaultSizeAndBase(sizeGroup, survey), ...slots.selected],
      };
    },
  };
});

/**
 * Only the pizza crust counts, so a variant with just a melt crust is never reported as
 * gluten-free.
 */
function isGlutenFree({ selectedOptionValues }: KorvuVariant): boolean {
  return selectedOptionValues.some(
    ({ optionTypeCode, optionValueCode }) =>
      optionTypeCode === OptionKeys.pizzaCrust && GlutenFreeCodes.has(optionValueCode),
  );
}

/** A pizza that is sold only in the lineup is shown with its lineup name. */
function pizzaName(product: KorvuProduct, variants: KorvuVariant[]): string {
  // The check for length is needed because `every` is true for an empty list, which would make a
  // product without offered variants count as lineup-only.
  const isLineupOnly = variants.length > 0 && variants.every(isLineupVariant);
  return (isLineupOnly && LineupNameOverridesMap[product.productCode]) || product.name;
}

/**
 * Fields are added only if their values exist. Servings of 8 with the unit "slice" give "8
 * slices", while a missing or zero serving gives no `sliceCount` at all. Only the first nutrition
 * entry is read.
 */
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
 * Gives the size the price of its cheapest crust, and each crust the difference from that price. In a deal, all crusts
 * cost the same, so each crust gets the deal's upcharge instead.
 */
function priceFromCheapestCrust(size: MenuModifier): MenuModifier {
  const crusts = size.modifiers ?? [];
  // `Math.min` without arguments is Infinity, so a size without crusts needs its own price of 0.
  if (crusts.length === 0) return { ...size, price: 0 };
  const lowest = Math.min(...crusts.map((crust) => crust.price ?? 0));
  return {
    ...size,
    price: lowest,
    modifiers: crusts.map((crust) => {
      // Crusts at 1200 and 1400 give the size 1200 and the crusts 0 and 200. If both cost 1000 and
      // one has an upcharge of 150, the differences are 0 and that crust gets 150. A crust without
      // a price counts as 0, which also makes the size's price 0.
      const difference = crust.price ? crust.price - lowest : 0;
      return { ...crust, price: difference || crust.upcharge || 0 };
    }),
  };
}
