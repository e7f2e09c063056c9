import type { KorvuMenu } from '../model/korvuMenu';
import { type RecordShape, soundPart } from '../network/soundRecords';

const marks: RecordShape['may'] = { images: [{}], privateMetafields: [{}] };

const menuShape = {
  bundleChoices: [{ needs: { variants: [{}] } }],
  bundles: [{ needs: { choices: [{}], price: {} }, may: marks }],
  categories: [{ needs: { items: [{}] }, may: marks }],
  modifiers: [{ may: marks }],
  optionTypes: [{ needs: { values: 'list' } }],
  optionValues: [{ may: marks }],
  products: [
    {
      needs: {
        options: 'list',
        variants: [
          {
            // The slots' own lists are most of the document.
            needs: { selectedOptionValues: [{}], slots: [{ needs: { modifiers: 'list' } }] },
            may: { nutritionInformation: [{}], privateMetafields: [{}] },
          },
        ],
      },
      may: marks,
    },
  ],
  slots: [{ needs: { modifiers: [{}] }, may: marks }],
} satisfies Partial<Record<keyof KorvuMenu, [RecordShape]>>;

/**
 * The menu in a reply, if it is one. Records that would break the whole menu are left out, each named by its place to
 * `report`.
 */
export function soundMenu(reply: unknown, report: (place: string) => void): KorvuMenu | undefined {
  const menu = reply as Record<string, unknown> | null | undefined;
  if (!Object.keys(menuShape).every((name) => Array.isArray(menu?.[name]))) return undefined;
  return soundPart(menu, { may: menuShape }, report) as KorvuMenu | undefined;
}
