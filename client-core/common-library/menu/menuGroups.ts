/*
 * Turns the menu's option types and slots into groups of choices, and the raw nutrition of a
 * choice into calories for given variants. Groups name their members by code, so members are
 * looked up in an index, and codes without a record are skipped. Slot choices carry their raw
 * nutrition and weights along, since the calories can be worked out only when the variants of a
 * product are known. The nutrition arrays also serve as cache keys, so they must not change after
 * their first use.
 */
import { byCode } from './menuIndex';
import { metafieldsHaveSodiumWarning } from './productTyping';
import { PortionMap, SizeKeys } from '../model/codeMaps';
import { ItemTypes, Placement, Portion } from '../model/domainEnums';
import type {
  KorvuImage,
  KorvuMetafield,
  KorvuModifier,
  KorvuModifierNutrition,
  KorvuOptionType,
  KorvuOptionValue,
  KorvuSlot,
} from '../model/korvuMenu';
import type { MenuImages, MenuModifier, ModifierGroup, Nutrition } from '../model/menu';

/** A slot's choice that doesn't belong to a product yet. Its calories depend on the product's variants. */
export type SlotChoice = MenuModifier & {
  /**
   * The weight codes that this slot offers for the modifier, or an empty list if the slot gives
   * none.
   */
  weights: string[];
  nutritionInformation: KorvuModifierNutrition[];
};

export type SlotGroup = Omit<ModifierGroup, 'modifiers'> & { slotCode: string; modifiers: SlotChoice[] };

export function transformKorvuOptionTypesToModifierArray(
  optionTypes: KorvuOptionType[],
  optionValues: KorvuOptionValue[],
): ModifierGroup[] {
  const valuesByCode = byCode(optionValues, (value) => value.optionValueCode);
  return optionTypes.map(({ optionTypeCode, name, values }, displayOrder) => ({
    displayOrder,
    id: optionTypeCode,
    optionTypeCode,
    name,
    type: ItemTypes.GROUP,
    modifiers: transformKorvuOptionValues(found(values, (code) => valuesByCode.get(code))).map((value) => ({
      ...value,
      optionTypeCode,
      type: SizeKeys.has(optionTypeCode) ? ItemTypes.SIZE : ItemTypes.MODIFIER,
    })),
  }));
}

export function transformKorvuOptionValues(optionValues: KorvuOptionValue[]): MenuModifier[] {
  // The position counts the values received. The caller above has already dropped codes without a
  // record, so these leave no gap in the order.
  return optionValues.map((value, displayOrder) => ({
    description: value.description,
    displayOrder,
    id: value.optionValueCode,
    images: value.images,
    metafields: value.metafields,
    name: value.name,
    outOfStock: value.blackout ?? false,
    privateMetafields: value.privateMetafields,
    type: ItemTypes.MODIFIER,
  }));
}

export function transformKorvuSlotsToModifierArray(
  slots: KorvuSlot[],
  modifiers: KorvuModifier[],
): SlotGroup[] {
  // A modifier that the caller has filtered out is missing from this index, and so disappears from
  // each slot that lists it.
  const modifiersByCode = byCode(modifiers, (modifier) => modifier.modifierCode);
  return slots.map(({ slotCode, name, metafields, privateMetafields, modifiers: offered }, position) => ({
    displayOrder: position,
    id: slotCode,
    slotCode,
    metafields,
    privateMetafields,
    name,
    type: ItemTypes.GROUP,
    modifiers: found(offered, ({ modifierCode, weights }) => {
      const modifier = modifiersByCode.get(modifierCode);
      // The weights belong to the slot's entry, not to the modifier, so the two travel together.
      // For an unknown code this is undefined, which makes the helper skip the entry.
      return modifier && { modifier, weights };
    }).map(({ modifier, weights }, displayOrder) => ({
      ...transformKorvuModifier(modifier),
      displayOrder,
      nutritionInformation: modifier.nutritionInformation ?? [],
      slotCode,
      weights: weights ?? [],
    })),
  }));
}

export function transformKorvuModifier(modifier: KorvuModifier): MenuModifier {
  const choice: MenuModifier = {
    displayOrder: 0,
    id: modifier.modifierCode,
    metafields: modifier.metafields,
    name: modifier.name,
    outOfStock: modifier.blackout ?? false,
    placement: Placement.WHOLE,
    portion: Portion.REGULAR,
    privateMetafields: modifier.privateMetafields,
    type: ItemTypes.MODIFIER,
  };
  // Both steps write into the choice created above, so the menu's own record stays untouched.
  return Object.assign(addPictures(choice, modifier.images), sodiumWarning(modifier));
}

/** The calories that a choice adds to each of a product's variants, at each weight. */
export function transformKorvuNutrition(
  choice: { nutritionInformation: KorvuModifierNutrition[] },
  optionValuesByVariant: ReadonlyMap<string, string[]>,
): Nutrition[] {
  const entriesByVariant = nutritionByVariant(choice.nutritionInformation);
  const nutrition: Nutrition[] = [];
  for (const [variantCode, optionValueCodes] of optionValuesByVariant) {
    const entries = entriesByVariant.get(variantCode);
    // A variant without entries contributes nothing, not even a record with 0 calories.
    if (!entries) continue;
    // For a variant 'v' with the option values 'thin' and 'large', this is ['thin', 'large', 'v'].
    // The records of one variant share this array, so changing it in one would change the others.
    const qualifiers = [...optionValueCodes, variantCode];
    for (const { name, units, weightCalories } of entries) {
      // Each weight gives its own record: one entry with two weights, looked up for three variants
      // that it names, gives six.
      for (const weightCode of Object.keys(weightCalories)) {
        const calories = weightCalories[weightCode] ?? 0;
        // A weight code that the map doesn't have counts as a regular portion.
        const portion = PortionMap[weightCode] ?? Portion.REGULAR;
        nutrition.push(
          name
            ? { calories, name, portion, qualifiers, unit: units, units }
            : { calories, portion, qualifiers, unit: units, units },
        );
      }
    }
  }
  return nutrition;
}

/**
 * Keyed by the array itself, so an index can be dropped together with its entries. Entries added
 * to an array later would not be found.
 */
const nutritionIndexes = new WeakMap<KorvuModifierNutrition[], Map<string, KorvuModifierNutrition[]>>();

/** Indexed because a topping's entries name hundreds of variants, and every pizza looks up its own. */
function nutritionByVariant(entries: KorvuModifierNutrition[]): Map<string, KorvuModifierNutrition[]> {
  let index = nutritionIndexes.get(entries);
  if (index) return index;
  nutritionIndexes.set(entries, (index = new Map()));
  for (const entry of entries) {
    for (const variantCode of entry.variantCodes) {
      // Several entries may name the same variant. All of them are kept, in menu order.
      const known = index.get(variantCode);
      if (known) known.push(entry);
      else index.set(variantCode, [entry]);
    }
  }
  return index;
}

/**
 * Adds a field for each picture, named by its key, but never overwrites an existing field. If keys repeat, the last one
 * wins. (Spreading the pictures into a new record would be fifty times slower.)
 */
export function addPictures<Item extends MenuImages>(
  record: Item,
  images: KorvuImage[] | null | undefined,
): Item {
  const pictures = new Map(images?.map(({ key, url }) => [key, url]));
  // The check with "in" looks for the field without reading it. That matters for the records of
  // menuProduct, where reading options would build the choices at once.
  for (const [key, url] of pictures) if (key && !(key in record)) Object.assign(record, { [key]: url });
  return record;
}

/** The field is left out when the menu says nothing about sodium. */
export function sodiumWarning(item: { privateMetafields?: KorvuMetafield[] | null }): {
  sodiumWarning?: boolean;
} {
  const warning = metafieldsHaveSodiumWarning(item.privateMetafields);
  return warning === undefined ? {} : { sodiumWarning: warning };
}

/**
 * Looks up each element and leaves out those without a result. Order and repeats are kept, and
 * only undefined is dropped, so null or 0 would stay.
 */
function found<From, To>(list: readonly From[], find: (from: From) => To | undefined): To[] {
  const results: To[] = [];
  for (const from of list) {
    const result = find(from);
    if (result !== undefined) results.push(result);
  }
  return results;
}
