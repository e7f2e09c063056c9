/*
 * Builds the pasta rows of the menu, which are the same whatever the store. The list is mapped
 * once, when the module loads, and all importers share the resulting array and its rows. Each
 * pasta gives one to three variants, chosen by its part, and each variant carries its own price
 * along with the pasta's calories.
 */
import type { ProductRow, VariantRow } from './productRecords';
import { priced, shortNutrition, slotEntry } from './productRecords';

/**
 * `part` serves twice: it ends the product code and decides which variants the pasta gets.
 */
type Pasta = { part: string; name: string; price: number; text: string; calories: number };

const pastas: Pasta[] = [
  {
    part: '972OS',
    name: 'Oven-Baked Spaghetti',
    price: 700,
    text: 'Spaghetti in slow-cooked marinara, baked under mozzarella until it bubbles.',
    calories: 680,
  },
  {
    part: '970CA',
    name: 'Chicken Alfredo',
    price: 1099,
    text: 'Grilled chicken and rotini in a creamy alfredo, finished in the oven.',
    calories: 890,
  },
  {
    part: '971MM',
    name: 'Meaty Marinara',
    price: 1049,
    text: 'Rotini with Italian sausage and beef in marinara, topped with melted cheese.',
    calories: 820,
  },
  {
    part: '973BZ',
    name: 'Five-Cheese Baked Ziti',
    price: 999,
    text: 'Ziti folded into ricotta, mozzarella, parmesan, provolone and romano.',
    calories: 860,
  },
  {
    part: '974PR',
    name: 'Pesto Primavera',
    price: 1049,
    text: 'Basil pesto with grape tomatoes, mushrooms and roasted red peppers.',
    calories: 740,
  },
  {
    part: '975BC',
    name: 'Buffalo Chicken Mac',
    price: 1099,
    text: 'Macaroni and cheddar with grilled chicken and a streak of buffalo sauce.',
    calories: 910,
  },
  {
    part: '976CB',
    name: 'Chicken Bacon Carbonara',
    price: 1149,
    text: 'Hickory bacon, chicken and parmesan in a peppery cream sauce.',
    calories: 940,
  },
  {
    part: '977LS',
    name: 'Skillet Lasagna',
    price: 1149,
    text: 'Wide ribbons of pasta, ricotta and meat sauce, baked in one pan.',
    calories: 850,
  },
  {
    part: '978SM',
    name: 'Spaghetti & Meatballs',
    price: 1049,
    text: 'Four beef-and-pork meatballs on a heap of spaghetti.',
    calories: 900,
  },
  {
    part: '979TM',
    name: 'Three-Cheese Macaroni',
    price: 899,
    text: 'Creamy, golden on top, and not only for children.',
    calories: 780,
  },
  {
    part: '980MF',
    name: 'Mushroom Fettuccine',
    price: 999,
    text: 'Garlic mushrooms in a silky parmesan sauce.',
    calories: 760,
  },
  {
    part: '981SP',
    name: 'Spicy Sausage Penne',
    price: 1049,
    text: 'Italian sausage and banana peppers in a tomato cream sauce with a kick.',
    calories: 870,
  },
];

/** The pastas that deals offer, and those of the lineup. */
const boxPastas = ['970CA', '971MM', '973BZ', '979TM'];
/**
 * Independent of the list above: a part may be in both or in neither, as 974PR is, which leaves it
 * with the single pan only.
 */
const lineupPastas = ['971MM', '979TM'];

const cheeseSticks = slotEntry('slot_pasta_side_item', [0, 1], [priced('CLSS060PS|TOPP654CS', 'NONE', 299)]);

export const pastaRows: ProductRow[] = pastas.map(({ part, name, price, text, calories }) => {
  // The fixed 700 ignores `price`, so a new price for 979TM would leave this variant as it is.
  const lineup: VariantRow = { size: 'SIZE492NX', price: 700, soldAs: 'dealZestors' };
  // The cheese stick side goes with this variant alone; the other two have no slots.
  const single: VariantRow = { size: 'SIZE385I', price, slots: [cheeseSticks] };
  const boxed: VariantRow = { size: 'SIZE997BD', price, soldAs: 'bundlesOnly' };
  // 972OS is tested first because it has no single pan. Spreading an empty array adds nothing, so
  // 973BZ becomes just single and boxed, both at 999.
  const variants =
    part === '972OS'
      ? [lineup]
      : [
          single,
          ...(boxPastas.includes(part) ? [boxed] : []),
          ...(lineupPastas.includes(part) ? [lineup] : []),
        ];
  // Each variant is copied as its nutrition is added, but the copies still share the one cheese
  // stick entry.
  return {
    code: `CLSS060PS|PROD${part}`,
    name,
    options: ['pasta_size'],
    variants: variants.map((variant) => ({
      ...variant,
      nutrition: shortNutrition(calories, '1', 'pan', 'pan'),
    })),
    description: text,
    promoTags: part === '972OS' ? ['70 Deal Zestors Prods'] : [],
  };
});
