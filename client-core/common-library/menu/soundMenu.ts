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
  // A deal that lost its hours would be on sale at all hours.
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
 * The menu in a reply, if it is one. Records that would break the whole menu are left out, each named by its place to
 * `report`.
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
