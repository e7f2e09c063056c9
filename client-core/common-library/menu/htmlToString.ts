/*
 * Strips tags and decodes character references without changing the menu passed in. Each list goes
 * through plainTexts, which rewrites the named text fields of an item, and mapChanged, which keeps
 * the old objects where nothing changed. Products take a second pass for the nutrition entries
 * inside their variants.
 */
import type { KorvuMenu, KorvuNutritionInformation, KorvuProduct } from '../model/korvuMenu';

/**
 * Turns HTML in the menu's visible texts into plain text. Skips codes and the variants' slot tables, which make up most
 * of the document, and returns records without HTML unchanged.
 */
export function htmlToString(menu: KorvuMenu): KorvuMenu {
  return {
    ...menu,
    categories: plainTexts(menu.categories, [
      'name',
      'displayName',
      'heading',
      'subHeading',
      'legalDisclaimer',
    ]),
    products: mapChanged(plainTexts(menu.products, ['name', 'description', 'legalText']), plainNutrition),
    bundles: plainTexts(menu.bundles, ['name', 'description', 'legalText']),
    bundleChoices: plainTexts(menu.bundleChoices, ['name', 'displayText']),
    modifiers: plainTexts(menu.modifiers, ['name', 'description']),
    optionTypes: plainTexts(menu.optionTypes, ['name']),
    optionValues: plainTexts(menu.optionValues, ['name', 'description']),
    slots: plainTexts(menu.slots, ['name']),
  };
}

/** Nutrition entries contain product names, too. */
function plainNutrition(product: KorvuProduct): KorvuProduct {
  const variants = mapChanged(product.variants, (variant) => {
    const nutritionInformation = plainNutritionNames(variant.nutritionInformation);
    return nutritionInformation === variant.nutritionInformation
      ? variant
      : { ...variant, nutritionInformation };
  });
  return variants === product.variants ? product : { ...product, variants };
}

function plainNutritionNames(entries: KorvuNutritionInformation[]): KorvuNutritionInformation[] {
  return mapChanged(plainTexts(entries, ['name']), (entry) => {
    if (!entry.additionalNutrition?.length) return entry;
    // Entries can hold further entries, so the function calls itself. Comparing with === is enough
    // to detect a change, because mapChanged hands back the same list when nothing changed.
    const additionalNutrition = plainNutritionNames(entry.additionalNutrition);
    return additionalNutrition === entry.additionalNutrition ? entry : { ...entry, additionalNutrition };
  });
}

function plainTexts<Item extends object>(items: Item[], keys: (keyof Item)[]): Item[] {
  return mapChanged(items, (item) => {
    let plain = item;
    for (const key of keys) {
      const text = item[key];
      // Without "<" or "&" none of the patterns in plainText can match, so the item needs no copy.
      // Null and missing fields are passed over here too.
      if (typeof text !== 'string' || !(text.includes('<') || text.includes('&'))) continue;
      plain = { ...plain, [key]: plainText(text) };
    }
    return plain;
  });
}

/** Returns the list itself if no item changed. */
function mapChanged<Item>(items: Item[], change: (item: Item) => Item): Item[] {
  let changed: Item[] | undefined;
  items?.forEach((item, position) => {
    const result = change(item);
    // The first change copies the list and later ones write into that copy, so the caller's list
    // stays as it was.
    if (result !== item) (changed ??= [...items])[position] = result;
  });
  return changed ?? items;
}

/** Keeps all whitespace, even at the ends. */
function plainText(html: string): string {
  // References are decoded last, so "&lt;b&gt;" ends as the visible text "<b>" and isn't removed
  // as a tag. A closing tag gives a line break just before text: "</p></div>Hot" gives one, and a
  // final "</p>" gives none.
  return html
    .replace(/<br\s*\/?>|<\/(?:p|div|li)>(?=[^<])/gi, '\n')
    .replace(/<(?:\/?[a-z]|!--)[^<>]*>/gi, '')
    .replace(/&(?:#(\d{1,7})|#x([\da-f]{1,6})|([a-z]+\d*));/gi, (reference, decimal, hex, name) => {
      // The pattern ignores case but this lookup doesn't, so "&AMP;" stays as written.
      if (name) return namedCharacters[name] ?? reference;
      const code = decimal ? Number(decimal) : parseInt(hex, 16);
      // String.fromCodePoint throws above 0x10ffff, so a reference such as "&#9999999;" stays as
      // written.
      return code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : reference;
    });
}

const namedCharacters: Partial<Record<string, string>> = {
  amp: '&',
  apos: "'",
  bull: '•',
  cent: '¢',
  copy: '©',
  deg: '°',
  eacute: 'é',
  frac12: '½',
  frac14: '¼',
  frac34: '¾',
  gt: '>',
  hellip: '…',
  ldquo: '“',
  lsquo: '‘',
  lt: '<',
  mdash: '—',
  middot: '·',
  nbsp: '\u00a0',
  ndash: '–',
  ntilde: 'ñ',
  quot: '"',
  rdquo: '”',
  reg: '®',
  rsquo: '’',
  times: '×',
  trade: '™',
};
