import { isDip } from './productTyping';
import type { KorvuMenu, KorvuProduct } from '../model/korvuMenu';
import { type RecordShape, soundPart } from '../network/soundRecords';

const marks: RecordShape['may'] = { images: [{}], privateMetafields: [{}] };

const hours = {
  may: {
    schedule: [
      {
        needs: {
          occasion: 'text',
          timeFrame: { needs: { days: 'list' }, may: { duration: 'text', intervalStartTime: 'text' } },
        },
      },
    ],
  },
} satisfies RecordShape;

const sections = {
  bundleChoices: [{ needs: { variants: [{}] } }],
  // Without its hours, a deal would always be on sale.
  bundles: [{ needs: { choices: [{}], price: {} }, may: marks, whole: { availability: hours } }],
  categories: [{ needs: { items: [{}] }, may: marks }],
  modifiers: [
    {
      may: {
        ...marks,
        nutritionInformation: [{ needs: { variantCodes: 'list', weightCalories: {} } }],
      },
    },
  ],
  optionTypes: [{ needs: { values: 'list' } }],
  optionValues: [{ may: marks }],
  products: [
    {
      needs: {
        options: 'list',
        variants: [
          {
            needs: {
              selectedOptionValues: [{}],
              slots: [{ needs: { modifiers: 'list' }, may: { modifiers: [{ needs: { weights: [{}] } }] } }],
            },
            may: {
              defaultModifiers: [{}],
              nutritionInformation: [{ may: { additionalNutrition: [{}] } }],
              privateMetafields: [{}],
            },
          },
        ],
      },
      may: { ...marks, availability: hours },
    },
  ],
  slots: [{ needs: { modifiers: [{}] }, may: marks }],
} satisfies Partial<Record<keyof KorvuMenu, [RecordShape]>>;

/**
 * Returns the menu in a reply, or nothing if it isn't one. Records that would break the whole menu are left out, and
 * the place of each is passed to `report`.
 */
export function soundMenu(reply: unknown, report: (place: string) => void): KorvuMenu | undefined {
  const menu = reply as Record<string, unknown> | null | undefined;
  if (!Object.keys(sections).every((name) => Array.isArray(menu?.[name]))) return undefined;
  const sound = soundPart(menu, { may: { ...sections, upsells: [{}] } }, report) as KorvuMenu | undefined;

  const emptyDips = sound?.products.filter(isEmptyDip) ?? [];
  if (!sound || emptyDips.length === 0) return sound;
  for (const { productCode } of emptyDips) report(productCode);
  return { ...sound, products: sound.products.filter((product) => !emptyDips.includes(product)) };
}

/** A dip product is sold as the flavors in its first slot. */
const isEmptyDip = ({ productCode, variants }: KorvuProduct): boolean =>
  isDip(productCode) && !variants.every(({ slots }) => slots[0]?.modifiers.length);
