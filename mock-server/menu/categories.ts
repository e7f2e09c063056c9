import type { KorvuCategory } from 'client-core';
import { deals } from './deals';
import type { MenuStore } from './menuStore';
import { rowsOf } from './menuStore';
import { privateMetafield } from './records';

type Item = { bundleCode: string } | { variantCode: string } | { productCode: string; qo_id?: string };

type CategoryRow = {
  code: string;
  name: string;
  displayName: string;
  index: number;
  linkText?: string;
  isNational?: false;
  items: (store: MenuStore) => Item[];
};

/** The first deals on the list. The others follow, ending with those that need a code. */
const firstDeals = [
  'MEAL305TD',
  'MEALT1414',
  'MEALG13GM',
  'MEALY40TP',
  'MEALF10FM',
  'MEAL393DB',
  'MEALY07LP',
];
const unlistedDeals = ['MEALC01C1', 'MEALD03D2', 'MEALY21YK', 'MEALY16YG', 'MEALT4545'];
const vellBoxes = ['MEALM72IE', 'MEALM73WE', 'MEALM74AE', 'MEALM75UE', 'MEALM76TN', 'MEALM77EN'];

const melts = 'CLSS001P: 230MV 231PP 232CB 233BQ';

const categories: CategoryRow[] = [
  {
    code: 'lineup',
    name: 'Deal Zestor’s',
    displayName: 'Lineup',
    index: 11,
    linkText: 'Value Lineup',
    isNational: false,
    items: (store) => [
      ...products(
        store,
        `CLSS001P: 010B_CYO1T 230MV 231PP
         CLSS010WS: BASE515BO 911CB
         CLSS070A: 527RX 525BS 843RG 717PR 536CT
         CLSS060PS: 972OS 971MM 979TM
         CLSS080D: 830CB 800CC 815AP`,
      ),
      ...products(
        store,
        `CLSS032CB: 397P 398DP 399PZ 609RR 401ST 402MD 403DR 404AM 405LM 406ST 407PB 408GA`,
      ).map(({ productCode }) => ({ productCode })),
    ],
  },
  {
    code: 'partyofone',
    name: 'Party of One',
    displayName: 'Party of One',
    index: 13,
    linkText: 'Party Of One',
    items: (store) => [
      ...personalPizzas[store].split(' ').map((part) => ({
        variantCode: `variant_CLSS001_${part}_SIZE020P_BASE015P`,
      })),
      ...products(store, melts),
      ...vellBoxes.map((bundleCode) => ({ bundleCode })),
    ],
  },
  {
    code: 'melts',
    name: 'Melts',
    displayName: 'Melts',
    index: 12,
    items: (store) => products(store, `${melts} 234PS 235GV`),
  },
  {
    code: 'sides',
    name: 'App/Side',
    displayName: 'Sides',
    index: 3,
    items: (store) => [
      { variantCode: 'variant_CLSS010_522S_SIZE553DO_PROD268LM' },
      { variantCode: 'variant_CLSS010_522S_SIZE553DO_PROD266CF' },
      ...products(
        store,
        `CLSS070A: 527RX 525BS 843RG ${store === '311016' ? '394GB 395CB 554GD 555CD ' : ''}717PR 528MZ 536CT 716RD
         CLSS010WS: BASE522S
         CLSS070A: 530JP 532OR 534TT 538MC 540CS`,
      ),
    ],
  },
  {
    code: 'desserts',
    name: 'Dessert',
    displayName: 'Desserts',
    index: 5,
    items: (store) =>
      products(
        store,
        `CLSS080D: 830CB 800CC 801CN ${store === '317022' ? '053CX ' : ''}815AP
         CLSS010WS: 911CB 915GD
         CLSS070A: 745CS
         CLSS080D: 812NC 818TM 821LC`,
      ),
  },
  {
    code: 'dips',
    name: 'Dip',
    displayName: 'Dips',
    index: 10,
    items: (store) => products(store, 'CLSS070A: 871AN 339XS\nCLSS010WS: 033XD'),
  },
  {
    code: 'drinks',
    name: 'Drink',
    displayName: 'Drinks',
    index: 6,
    items: (store) =>
      products(
        store,
        store === '311016'
          ? `CLSS032CB: 397P 398DP 609RR 401ST 402MD 403DR 405LM 195PR 411CB
             CLSS030B: 189P 190DP 967RR 191ST 192MD`
          : `CLSS032CB: 397P 398DP 399PZ 609RR 401ST 402MD 403DR 404AM 405LM 406ST 407PB 408GA 195PR 409SW 410FP
             CLSS033NT: 351OJ`,
      ),
  },
  {
    code: 'pasta',
    name: 'Pasta',
    displayName: 'Pasta',
    index: 4,
    items: (store) =>
      products(store, 'CLSS060PS: 970CA 971MM 973BZ 978SM 976CB 977LS 972OS 974PR 975BC 981SP 980MF 979TM'),
  },
  {
    code: 'pizza',
    name: 'Pizza',
    displayName: 'Pizza',
    index: 0,
    items: (store) =>
      products(
        store,
        `CLSS001P: ${store === '317022' ? '220P ' : ''}010B 107PL 129S 656UL 092ML 128SS 657DP 110VZ 112HS 658SP 114BC
           116CP 118FC 659HP 120PS 122MG 124GK 554CA 553CC 557GF
         ${store === '317022' ? 'CLSS140SC: 305CP 306PP' : ''}`,
      ),
  },
  {
    code: 'wings',
    name: 'Wings',
    displayName: 'Wings',
    index: 2,
    items: (store) => products(store, 'CLSS010WS: BASE515BO BASE831TD'),
  },
];

const personalPizzas: Record<MenuStore, string> = {
  '311016': '010B 107PL 129S 656UL 092ML 657DP 110VZ 112HS 658SP 114BC 116CP 128SS 118FC 659HP 120PS',
  '317022': '010B 107PL 220P 129S 656UL 092ML 657DP 110VZ 112HS 658SP 114BC 116CP 118FC 659HP 120PS',
};

export function buildCategories(store: MenuStore) {
  return [
    dealsCategory(store),
    ...categories.map((row) => buildCategory(row, row.items(store))),
  ] satisfies KorvuCategory[];
}

function dealsCategory(store: MenuStore) {
  const listed = rowsOf(store, deals).filter((deal) => !unlistedDeals.includes(deal.code));
  const rank = (code: string, visibility: string) => {
    const first = firstDeals.indexOf(code);
    if (first >= 0) return first;
    return firstDeals.length + (visibility === 'shown' ? 0 : 1);
  };
  const inOrder = listed.sort((a, b) => rank(a.code, a.visibility) - rank(b.code, b.visibility));
  return {
    ...commonFields(
      'deals',
      'Deals Sort',
      inOrder.map((deal) => ({ bundleCode: deal.code })),
    ),
    subcategories: [meatZestorsMenu(store)],
    privateMetafields: [
      privateMetafield(
        'ignoreDravik',
        'Y',
        'With "Y" the menu processor includes this category although the in-house menu system has none like it.',
      ),
    ],
  };
}

function meatZestorsMenu(store: MenuStore) {
  const name = "Meat Zestor's Menu";
  const items: Item[] = [
    ...(store === '311016' ? [{ bundleCode: 'MEALC01C1' }] : []),
    ...products(store, 'CLSS010WS: BASE515BO\nCLSS001P: 092ML 230MV\nCLSS070A: 525BS').map(
      ({ productCode }) => ({
        productCode,
      }),
    ),
  ];
  return {
    ...commonFields('meat zestors menu', name, items),
    displayName: name,
    index: 14,
    link: link('meat zestors menu', `${name} Link Display Text`, `${name} Link Title`),
    isNational: false,
  };
}

function buildCategory(row: CategoryRow, items: Item[]) {
  const linkText = row.linkText ?? row.displayName;
  return {
    ...commonFields(row.code, row.name, items),
    displayName: row.displayName,
    index: row.index,
    link: link(row.code, linkText, linkText),
    isNational: row.isNational ?? true,
  };
}

function commonFields(categoryCode: string, name: string, items: Item[]) {
  return {
    name,
    items,
    images: [],
    brandTags: [],
    metafields: [],
    visibility: { daypartCodes: [] },
    description: null,
    categoryCode,
    subcategories: [] as object[],
    privateMetafields: [] as ReturnType<typeof privateMetafield>[],
  };
}

function link(categoryCode: string, display_text: string, title: string) {
  return {
    path: `/link.php?menu=${categoryCode.replaceAll(' ', '')}`,
    type: 'deepLink',
    display_text,
    title,
  };
}

/** Reads lines of the form "CLASS: part part". A part without a prefix is a "PROD". */
function products(store: MenuStore, list: string): { productCode: string; qo_id?: string }[] {
  return list
    .split('\n')
    .filter((line) => line.includes(':') || line.trim())
    .join(' ')
    .split(/(?=CLSS)/)
    .flatMap((group) => {
      const [itemClass = '', parts = ''] = group.trim().split(':');
      return parts
        .trim()
        .split(/\s+/)
        .filter(Boolean)
        .map((part) => {
          const productCode = `${itemClass}|${/^(BASE|PROD)/.test(part) ? part : `PROD${part}`}`;
          const key = orderingKey(store, itemClass, part);
          return { productCode, ...(key && { qo_id: key }) };
        });
    });
}

/** A product's key in the chain's other menu service. Some related products share one. */
function orderingKey(store: MenuStore, itemClass: string, part: string): string | undefined {
  if (store === '311016' && keylessAt311016.includes(part)) return undefined;
  const given = keys[store][part] ?? keys.both[part];
  if (given) return given;
  const letters = part.replace(/^(BASE|PROD)?\d+/, '');
  const classLetters = itemClass.replace(/^CLSS\d+/, '');
  if (classLetters === 'P') return `P^${letters}`;
  return `${classLetters}^${groups[classLetters] ?? ''}^${letters}^^`;
}

const groups: Record<string, string> = { A: 'O', CB: 'B', B: 'TL', NT: 'TL', D: 'O', PS: 'C', WS: 'DO' };
const keylessAt311016 = ['972OS', '974PR', '975BC', '981SP', '911CB'];

const keys: Record<MenuStore | 'both', Record<string, string>> = {
  both: {
    '010B': 'P^B[CYO]',
    '010B_CYO1T': 'P^B[CYO]',
    '220P': 'P^B[P]',
    '843RG': 'A^O^RG^^',
    '394GB': 'A^O^GB^^',
    '554GD': 'A^O^GB^^',
    '800CC': 'D^RG^CC^^',
    '801CN': 'D^RG^CC^^',
    BASE522S: 'WS^DO^FR^^S',
  },
  '311016': {
    BASE515BO: 'WS^^^^BO',
    BASE831TD: 'WS^^^^TD',
    '656UL': '11973~P^UL',
    '395CB': '11334~A^^CB^^',
    '555CD': '11334~A^^CB^^',
  },
  '317022': {
    BASE515BO: 'WS^MH^^^BO',
    BASE831TD: 'WS^MH^^^TD',
    '657DP': '12044~P^DP',
    '128SS': '12051~P^SS',
  },
};
