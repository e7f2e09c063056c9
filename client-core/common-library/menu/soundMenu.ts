import type { KorvuMenu } from '../model/korvuMenu';

/** What everything that reads a menu takes for granted of a record. */
type Shape = {
  /** Without these members the record is no use. */
  needs?: readonly string[];
  /** Its lists of records, themselves with a shape. */
  lists?: Readonly<Record<string, Shape>>;
};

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

type Report = (place: string) => void;

/** Gives a sound record itself back, a mended copy of one with unsound parts, and nothing for one that is no use. */
function soundRecord(record: unknown, { needs, lists }: Shape, place: string, report: Report): unknown {
  if (typeof record !== 'object' || record === null) return undefined;
  let sound = record as Record<string, unknown>;
  if (needs?.some((name) => sound[name] === undefined || sound[name] === null)) return undefined;
  for (const name in lists) {
    const list = sound[name];
    const shape = lists[name];
    if (!shape || !Array.isArray(list)) continue;
    const kept = soundList(list, shape, `${place}${name}`, report);
    if (kept === list) continue;
    if (kept.length === 0 && needs?.includes(name)) return undefined;
    sound = { ...sound, [name]: kept };
  }
  return sound;
}

function soundList(list: unknown[], shape: Shape, place: string, report: Report): unknown[] {
  let kept: unknown[] | undefined;
  list.forEach((record, index) => {
    const own = `${place}[${index}]`;
    const sound = soundRecord(record, shape, `${own}.`, report);
    if (sound !== record) kept ??= list.slice(0, index);
    if (sound === undefined) report(own);
    else kept?.push(sound);
  });
  return kept ?? list;
}
