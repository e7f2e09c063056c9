import type { KorvuMenu } from '../model/korvuMenu';
import { type Shape, soundRecord } from '../network/soundRecords';

const marks = { images: {}, privateMetafields: {} };

const menuShape = {
  bundleChoices: { needs: ['variants'], lists: { variants: {} } },
  bundles: { needs: ['choices', 'price'], lists: { ...marks, choices: {} } },
  categories: { needs: ['items'], lists: { ...marks, items: {} } },
  modifiers: { lists: marks },
  optionTypes: { needs: ['values'] },
  optionValues: { lists: marks },
  products: {
    needs: ['options', 'variants'],
    lists: {
      ...marks,
      variants: {
        needs: ['selectedOptionValues', 'slots'],
        // The slots' own lists are most of the document.
        lists: {
          nutritionInformation: {},
          privateMetafields: {},
          selectedOptionValues: {},
          slots: { needs: ['modifiers'] },
        },
      },
    },
  },
  slots: { needs: ['modifiers'], lists: { ...marks, modifiers: {} } },
} satisfies Partial<Record<keyof KorvuMenu, Shape>>;

/**
 * The menu in a reply, if it is one. Records that would break the whole menu are left out, each named by its place to
 * `report`.
 */
export function soundMenu(reply: unknown, report: (place: string) => void): KorvuMenu | undefined {
  const menu = reply as Record<string, unknown> | null | undefined;
  if (!Object.keys(menuShape).every((name) => Array.isArray(menu?.[name]))) return undefined;
  return soundRecord(menu, { lists: menuShape }, '', report) as KorvuMenu | undefined;
}
