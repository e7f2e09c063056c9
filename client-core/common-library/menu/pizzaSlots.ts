/*
 * Turns the shared slot groups into the groups of one pizza, with prices, exclusions and
 * preselection taken from a survey of its variants. For each slot that the survey knows, the
 * slot's code picks one of four builders, and their results are joined in slot order. Each builder
 * finishes its choices first and then derives the selected list from their flags, so what is shown
 * as selected and what is returned as selected come from the same choices.
 */
import { finishChoice } from './finishChoice';
import { findPrivateMetafield } from './menuFilters';
import type { SlotGroup } from './menuGroups';
import { sortByOutOfStock } from './menuSorts';
import { excludedVariants, weightPrice, type VariantSurvey } from './rules/variantSurvey';
import { SlotKeys, WeightKeys, WeightMap } from '../model/codeMaps';
import { ItemTypes, Placement, Portion } from '../model/domainEnums';
import type { KorvuDefaultModifier } from '../model/korvuMenu';
import type { MenuModifier, ModifierGroup } from '../model/menu';

type PizzaSlots = { groups: ModifierGroup[]; selected: MenuModifier[] };

type SlotContext = {
  group: SlotGroup;
  survey: VariantSurvey;
  /** the default variant's modifiers, in all slots and in this one */
  defaults: KorvuDefaultModifier[];
  /**
   * Narrowed to this slot, so that a weight or modifier preselected in another slot isn't taken
   * for this one's.
   */
  slotDefaults: KorvuDefaultModifier[];
  optionRequired: boolean;
};

/** The cheese, sauce and topping groups as the pizza builder shows them, and what comes preselected in them. */
export function buildPizzaSlots(slotGroups: SlotGroup[], survey: VariantSurvey): PizzaSlots {
  // Without a default variant there are no defaults, and nothing is preselected.
  const defaults = survey.defaultVariant?.variant.defaultModifiers ?? [];
  const slots: PizzaSlots = { groups: [], selected: [] };
  for (const group of slotGroups) {
    const requirements = survey.requirements.get(group.slotCode);
    // The slot groups cover the whole menu. Those without an entry in the survey don't appear on
    // this pizza.
    if (!requirements) continue;
    // The last requirement decides whether a choice is needed. An empty list means that it's
    // optional.
    const { groups, selected } = slotBuilder(group.slotCode)({
      group,
      survey,
      defaults,
      slotDefaults: defaults.filter(({ slotCode }) => slotCode === group.slotCode),
      optionRequired: requirements.at(-1) ?? false,
    });
    slots.groups.push(...groups);
    slots.selected.push(...selected);
  }
  return slots;
}

function slotBuilder(slotCode: string): (context: SlotContext) => PizzaSlots {
  switch (slotCode) {
    case SlotKeys.pizzaCheese:
    case SlotKeys.meltCheese:
      return cheeseSlot;
    case SlotKeys.pizzaSauce:
    case SlotKeys.meltSauce:
      return sauceSlot;
    case SlotKeys.pizzaToppings:
      return toppingSlot;
    default:
      return otherSlot;
  }
}

/**
 * 'No Cheese' starts again at 0 because it is shown in a subgroup of its own, not after the other
 * three.
 */
const cheeseAmounts = [
  { name: 'Regular Cheese', displayOrder: 0, portion: Portion.REGULAR, weightCode: WeightKeys.regularCheese },
  { name: 'Light Cheese', displayOrder: 1, portion: Portion.LIGHT, weightCode: WeightKeys.lightCheese },
  { name: 'Extra Cheese', displayOrder: 2, portion: Portion.EXTRA, weightCode: WeightKeys.extraCheese },
  { name: 'No Cheese', displayOrder: 0, portion: Portion.NONE, weightCode: WeightKeys.noCheese },
];

/** Offers the one cheese in four amounts, whatever amounts the slot lists. */
function cheeseSlot({ group, survey, defaults, slotDefaults, optionRequired }: SlotContext): PizzaSlots {
  const cheese = group.modifiers[0];
  // A slot without modifiers yields no group at all, whereas the sauce and topping builders still
  // return theirs with empty lists.
  if (!cheese) return { groups: [], selected: [] };
  const isDefault = defaults.some(({ modifierCode }) => modifierCode === cheese.id);
  // Each amount is a separate choice of the same cheese with its own weight and price. An amount
  // is preselected only if the cheese is among the defaults and its weight equals that of the
  // slot's first default.
  const amounts = cheeseAmounts.map((amount) =>
    finishChoice(cheese, survey, {
      ...amount,
      ...excludedVariants(survey, cheese.id),
      placement: Placement.WHOLE,
      price: weightPrice(survey, cheese.id, amount.weightCode),
      selected: isDefault && slotDefaults[0]?.modifierWeightCode === amount.weightCode,
      subtype: 'cheeses',
      weights: [amount.weightCode],
    }),
  );
  // The last argument picks the side of the split: false keeps the regular, light and extra
  // amounts, true keeps only the one with portion NONE.
  const subGroup = (name: string, displayOrder: number, none: boolean): MenuModifier => ({
    displayOrder,
    id: group.slotCode,
    name,
    type: ItemTypes.GROUP,
    modifiers: amounts.filter(({ portion }) => (portion === Portion.NONE) === none),
  });
  return {
    groups: [
      {
        displayOrder: 0,
        id: group.slotCode,
        name: 'Cheeses',
        optionRequired,
        type: ItemTypes.GROUP,
        modifiers: [subGroup('Cheeses', 0, false), subGroup('No Cheese', 1, true)],
      },
    ],
    selected: amounts.filter(({ selected }) => selected),
  };
}

/** Turns each sauce into a group of its available amounts. */
function sauceSlot({ group, survey, defaults, slotDefaults, optionRequired }: SlotContext): PizzaSlots {
  // Only the slot's first default counts, so at most one sauce contributes to the preselection.
  const slotDefault = slotDefaults[0];
  const selected: MenuModifier[] = [];
  const sauces = group.modifiers
    .filter((sauce) => sauce.weights.length > 0)
    .map((sauce) => {
      const isDefault = defaults.some(({ modifierCode }) => modifierCode === sauce.id);
      const excluded = excludedVariants(survey, sauce.id);
      // The weight code stands for both placement and portion. A code that the map doesn't have is
      // treated as a regular portion on the whole pizza.
      const amounts = sauce.weights.map((weightCode) =>
        finishChoice(sauce, survey, {
          placement: WeightMap[weightCode]?.placement ?? Placement.WHOLE,
          portion: WeightMap[weightCode]?.portion ?? Portion.REGULAR,
          ...excluded,
          price: weightPrice(survey, sauce.id, weightCode),
          selected: isDefault && slotDefault?.modifierWeightCode === weightCode,
          subtype: 'sauces',
          weightCode,
          weights: [weightCode],
        }),
      );
      // The flag alone isn't enough here: a sauce that is a default in another slot could offer
      // the same weight code. This check admits only the sauce that this slot itself preselects.
      if (slotDefault?.modifierCode === sauce.id)
        selected.push(...amounts.filter((amount) => amount.selected));
      return finishChoice(sauce, survey, { type: ItemTypes.GROUP, modifiers: amounts });
    });
  return {
    groups: [
      {
        displayOrder: 0,
        id: group.slotCode,
        name: 'Sauces',
        optionRequired,
        type: ItemTypes.GROUP,
        modifiers: sauces,
      },
    ],
    selected,
  };
}

function toppingSlot({ group, survey, slotDefaults, optionRequired }: SlotContext): PizzaSlots {
  const defaultCodes = new Set(slotDefaults.map(({ modifierCode }) => modifierCode));
  // Sorted before the split, so sold-out toppings come last within meats and within veggies.
  const toppings = sortByOutOfStock(
    group.modifiers.map((topping) =>
      finishChoice(topping, survey, {
        ...excludedVariants(survey, topping.id),
        placement: Placement.WHOLE,
        portion: Portion.REGULAR,
        price: weightPrice(survey, topping.id, WeightKeys.wholeRegular),
        selected: defaultCodes.has(topping.id),
        subtype: isMeat(topping) ? 'meats' : 'veggies',
        weightCode: WeightKeys.wholeRegular,
      }),
    ),
  );
  // Each topping has one of the two subtypes, so it lands in exactly one group. A group without
  // toppings is still returned, with an empty list.
  const groups = ['Meats', 'Veggies'].map((name, displayOrder): ModifierGroup => ({
    displayOrder,
    id: group.slotCode,
    name,
    optionRequired,
    type: ItemTypes.GROUP,
    modifiers: toppings.filter(({ subtype }) => subtype === name.toLowerCase()),
  }));
  // Collected from the groups, so preselected meats come before veggies whatever their order in
  // the slot.
  return {
    groups,
    selected: groups.flatMap(({ modifiers }) => modifiers.filter(({ selected }) => selected)),
  };
}

function otherSlot({ group, survey, defaults }: SlotContext): PizzaSlots {
  // Unlike the toppings, these choices are compared with the defaults of all slots.
  const defaultCodes = new Set(defaults.map(({ modifierCode }) => modifierCode));
  const modifiers = group.modifiers.map((choice) =>
    finishChoice(choice, survey, { selected: defaultCodes.has(choice.id) }),
  );
  return {
    groups: [{ ...group, displayOrder: 0, modifiers }],
    selected: modifiers.filter(({ selected }) => selected),
  };
}

/**
 * Case is ignored, and a topping without the field counts as a veggie.
 */
const isMeat = (topping: MenuModifier): boolean =>
  findPrivateMetafield(topping, 'toppingType')?.value.toLowerCase() === 'meats';
