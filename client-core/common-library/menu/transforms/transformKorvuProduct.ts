/*
 * Builds the choices for products without a transform of their own, and the slot groups for wings
 * as well. The variants are surveyed first, and the survey then drives both the size group and the
 * slot groups. Dips take two extra steps: their slot groups are narrowed to their own flavors
 * before they are built, and nutrition is copied to the sizes afterwards.
 */
import { SizeKeys } from '../../model/codeMaps';
import { ItemTypes } from '../../model/domainEnums';
import type { MenuModifier, ModifierGroup } from '../../model/menu';
import { finishChoice } from '../finishChoice';
import type { SlotGroup } from '../menuGroups';
import { defaultSelectedOption } from '../menuProduct';
import { productTransform } from './productTransform';
import { isDip } from '../productTyping';
import { excludedVariants, surveyVariants, type VariantSurvey } from '../rules/variantSurvey';
import { buildSizeGroup, defaultSizeAndBase } from '../sizeGroup';

/** Every product that is neither pizza, melt nor wings. */
export const transformKorvuProduct = productTransform((offer) => {
  const { optionGroups, product, slotGroups, upcharges, variants } = offer;
  // The first size code becomes the size key and the first other code the base key. Either can be
  // undefined: a product whose only option is a size has no base key.
  const sizeKey = product.options.find((code) => SizeKeys.has(code));
  const baseKey = product.options.find((code) => !SizeKeys.has(code));
  return {
    type: ItemTypes.PRODUCT,
    fields: defaultSelectedOption(product),
    buildChoices: () => {
      const survey = surveyVariants(product, variants, slotGroups, { sizeKey, baseKey });
      const sizeGroup = buildSizeGroup(survey, {
        optionGroups,
        sizeKey,
        baseKey,
        upcharges,
        baseFields: () => ({ subtype: 'other' }),
      });
      // Must happen before the groups are built, or the preselected choices and the nutrition
      // below could come from another dip.
      const groups = isDip(product.productCode) ? narrowToDip(slotGroups, survey) : slotGroups;
      const slots = buildSlotGroups(groups, survey, (choice) => ({ weightCode: choice.weights?.[0] }));

      if (isDip(product.productCode)) {
        // The menu has a dip's calories on its modifier, but the dip list reads them from the size.
        const nutrition = slots.groups.find((group) => group.modifiers.length > 0)?.modifiers[0]?.nutrition;
        // Makes new size objects instead of changing those from `buildSizeGroup`. Without
        // nutrition on the flavor, the sizes keep what they have.
        if (nutrition) sizeGroup.modifiers = sizeGroup.modifiers.map((size) => ({ ...size, nutrition }));
      }
      // The size group goes first, and the slot groups follow in menu order.
      return {
        options: [sizeGroup, ...slots.groups],
        selectedOptions: [...defaultSizeAndBase(sizeGroup, survey), ...slots.selected],
      };
    },
  };
});

/** A group for each slot that any variant has, and the preselected choices. */
export function buildSlotGroups(
  slotGroups: SlotGroup[],
  survey: VariantSurvey,
  choiceFields: (choice: MenuModifier) => Partial<MenuModifier>,
): { groups: ModifierGroup[]; selected: MenuModifier[] } {
  // Without a default variant or default modifiers this is an empty set, and nothing is
  // preselected.
  const preselected = new Set(
    survey.defaultVariant?.variant.defaultModifiers?.map(({ modifierCode }) => modifierCode),
  );
  const groups: ModifierGroup[] = [];
  const selected: MenuModifier[] = [];
  for (const group of slotGroups) {
    const requirements = survey.requirements.get(group.slotCode);
    if (!requirements) continue;
    // The later spreads win, so the fields from `excludedVariants` override any of the same name
    // from `choiceFields`.
    const modifiers = group.modifiers.map((choice) =>
      finishChoice(choice, survey, {
        ...choiceFields(choice),
        selected: preselected.has(choice.id),
        ...excludedVariants(survey, choice.id),
      }),
    );
    // `selected` holds the same objects as the groups, not copies.
    selected.push(...modifiers.filter((choice) => choice.selected));
    // One variant that requires the slot is enough: requirements of false and true make the whole
    // group required.
    groups.push({ ...group, modifiers, optionRequired: requirements.includes(true) });
  }
  return { groups, selected };
}

/** Keeps only the flavors in the dip's own slot, instead of every dip on the menu. */
function narrowToDip(slotGroups: SlotGroup[], survey: VariantSurvey): SlotGroup[] {
  // Looks only at the first slot of the first variant. If there is none, the set is empty and all
  // groups lose their choices. The emptied groups remain, which is why the search for nutrition
  // skips groups without modifiers.
  const own = survey.variants[0]?.variant.slots[0]?.modifiers ?? [];
  const codes = new Set(own.map(({ modifierCode }) => modifierCode));
  return slotGroups.map((group) => ({
    ...group,
    modifiers: group.modifiers.filter(({ id }) => codes.has(id)),
  }));
}
