/*
 * Lists the pizza recipes of the mock menu as plain data, with no logic beyond choosing sizes and
 * crusts. Each recipe names its toppings and sauce by short codes and its sizes and crusts as
 * "size crust" pairs, mostly built from the shared lists in `pizzaSizes`. Those lists are
 * filtered, sliced and extended when the module loads, so a change to their content or order
 * reaches many recipes at once. `dealRecipes` then picks out recipes by their `part`, as a
 * separate list of strings.
 */
import type { MenuStore } from './menuStore';
import { boxSizes, flavoredEdges, largeCrusts, newYork, usual, vellBox } from './pizzaSizes';

/**
 * Prices are relative: `dearer` may be negative, so -480 makes a pizza $4.80 cheaper than the
 * usual recipe, and leaving it out means no difference.
 */
export type Recipe = {
  /**
   * Identifies the recipe. `dealRecipes` repeats these values as plain text, so a part that is
   * renamed here has to be renamed there too; the compiler won't notice a mismatch.
   */
  part: string;
  name: string;
  /**
   * Codes separated by single spaces, without the "TOPP" prefix: "012P" is "TOPP012P" in the slot
   * `slot_pizza_toppings`. A new topping has to be listed there as well to be a modifier of that
   * slot.
   */
  toppings: string;
  text: string;
  /**
   * Written like a topping, but found in `slot_pizza_sauce`: "726GL" is "TOPP726GL" there. Set
   * only where a recipe names a particular sauce.
   */
  sauce?: string;
  /** How much more it costs than the usual recipe, in cents. */
  dearer?: number;
  /**
   * The size comes first, then the crust, with one space between them, as in "SIZE050M BASE558CL".
   * Three of the four Tavern recipes leave this out; the fourth needs its own list because it
   * drops one crust and one size from the usual pairs.
   */
  pairs?: string[];
  /** Set if the recipe doesn't come as a large pizza on the usual crust of its line. */
  defaultPair?: string;
  line?: 'Tavern';
  /**
   * Null is the only value that can be set, which keeps it distinct from a recipe that leaves the
   * field out.
   */
  legalText?: null;
  dealsOnly?: true;
  /**
   * Limits the recipe to one store. The array below holds the recipes of all stores together, so
   * whoever reads it has to apply this.
   */
  only?: MenuStore;
};

/**
 * `boxSizes` must not have the `g` or `y` flag: `test` would then remember its position between
 * calls and skip matching pairs.
 */
const withoutBoxes = usual.filter((pair) => !boxSizes.test(pair));

/**
 * Some recipes take part of a list by position. The Margherita and Greek Garden pizzas drop the
 * first pair of `withoutBoxes`, and the Hot Honey Sausage pizza takes the first four of
 * `largeCrusts`. Reordering those lists changes what these pizzas are sold as, without any error.
 */
export const recipes: Recipe[] = [
  {
    part: '220P',
    name: 'Classic Cheese Pizza',
    dearer: -480,
    toppings: '',
    text: 'Whole-milk mozzarella, melted to the edge over classic marinara. Nothing to hide behind.',
    pairs: [...usual.filter((pair) => !pair.startsWith('SIZE99')), 'SIZE170HT BASE941HP'],
    only: '317022',
  },
  {
    part: '107PL',
    name: 'Pepperoni Zestor’s® Pizza',
    toppings: '012P',
    text: 'Pepperoni from crust to crust, crisp at the edges, over mozzarella and classic marinara.',
    pairs: [...usual, ...flavoredEdges, newYork, vellBox],
  },
  {
    part: '092ML',
    name: 'Meat Zestor’s® Pizza',
    dearer: 100,
    toppings: '012P 025IS 013H 026BN 023PK 024B',
    text: 'Pepperoni, Italian sausage, ham, bacon, pork and beef. Bring an appetite.',
    pairs: [...usual, ...flavoredEdges, newYork, vellBox],
  },
  {
    part: '129S',
    name: 'Tollan Pizza',
    toppings: '012P 023PK 024B 049M 019O 018GP',
    text: 'The one the house is proud of: pepperoni, pork, beef, mushrooms, onions and fresh green peppers.',
    pairs: [...usual, ...flavoredEdges, newYork, vellBox],
  },
  {
    part: '128SS',
    name: 'Super Tollan Pizza',
    dearer: 200,
    toppings: '012P 013H 023PK 024B 025IS 049M 019O 018GP 016BO',
    text: 'Everything on a Tollan, then ham, Italian sausage and black olives on top.',
    pairs: [...usual, ...flavoredEdges, newYork],
  },
  {
    part: '656UL',
    name: 'The Ultimate Tavern Pizza',
    dearer: -80,
    toppings: '031PP 025IS 064CO 065RP 040BA',
    text: 'Cupping pepperoni, Italian sausage, caramelized onions, roasted red and banana peppers, cut in squares.',
    line: 'Tavern',
    legalText: null,
  },
  {
    part: '657DP',
    name: 'Double Pepperoni Tavern Pizza',
    dearer: -130,
    toppings: '031PP 012P',
    text: 'Classic pepperoni under cups of crisp, charred pepperoni on a cracker-thin crust.',
    line: 'Tavern',
  },
  {
    part: '658SP',
    name: 'Sausage & Peppers Tavern Pizza',
    dearer: -130,
    toppings: '025IS 018GP 064CO',
    text: 'Fennel sausage, green peppers and sweet onions, the way the corner tavern does it.',
    line: 'Tavern',
  },
  {
    part: '659HP',
    name: 'Ham & Pickle Tavern Pizza',
    dearer: -80,
    toppings: '013H 969DP 026BN',
    text: 'Slow-roasted ham, hickory bacon and dill pickles over creamy garlic parmesan. Trust us.',
    sauce: '726GL',
    line: 'Tavern',
    pairs: usual.filter((pair) => !/BASE431S|SIZE992TB/.test(pair)),
  },
  {
    part: '110VZ',
    name: 'Veggie Zestor’s® Pizza',
    dearer: -100,
    toppings: '049M 019O 018GP 066GT 016BO',
    text: 'Mushrooms, onions, fresh green peppers, grape tomatoes and black olives. Meat won’t be missed.',
    pairs: [...usual, ...flavoredEdges],
  },
  {
    part: '112HS',
    name: 'Hawaiian Sunset Pizza',
    toppings: '013H 017PI 026BN',
    text: 'Sweet pineapple, slow-roasted ham and hickory bacon. Yes, it belongs on pizza.',
    pairs: [...usual, ...flavoredEdges],
  },
  {
    part: '114BC',
    name: 'Smokehouse Chicken Pizza',
    toppings: '252K 026BN 019O',
    text: 'Grilled chicken, bacon and onions over smoky barbecue sauce.',
    sauce: '724BS',
    pairs: [...usual, ...flavoredEdges],
  },
  {
    part: '116CP',
    name: 'Chicken Bacon Parmesan Pizza',
    toppings: '252K 026BN 066GT',
    text: 'Grilled chicken, bacon and grape tomatoes over creamy garlic parmesan sauce.',
    sauce: '726GL',
    pairs: [...usual, ...flavoredEdges],
  },
  {
    part: '118FC',
    name: 'Firecracker Pizza',
    dearer: 50,
    toppings: '012P 025IS 020J 040BA',
    text: 'Pepperoni, Italian sausage, jalapeños and banana peppers over fiery marinara.',
    sauce: '750YM',
    pairs: [...usual, ...flavoredEdges],
  },
  {
    part: '120PS',
    name: 'Philly Steak Pizza',
    dearer: 150,
    toppings: '052CS 064CO 018GP 267GM',
    text: 'Shaved steak, caramelized onions, green peppers and garlic mushrooms over creamy garlic parmesan.',
    sauce: '726GL',
    pairs: withoutBoxes,
  },
  {
    part: '122MG',
    name: 'Margherita Pizza',
    dearer: -300,
    toppings: '066GT',
    text: 'Grape tomatoes, mozzarella and a lot of restraint.',
    pairs: [...withoutBoxes.slice(1), newYork],
  },
  {
    part: '124GK',
    name: 'Greek Garden Pizza',
    dearer: -100,
    toppings: '028GO 016BO 065RP 019O',
    text: 'Green and black olives, roasted red peppers and onions with oregano.',
    pairs: withoutBoxes.slice(1),
  },
  {
    part: '554CA',
    name: 'Cauli Garden Pizza',
    toppings: '267GM 065RP 066GT',
    text: 'A crisp cauliflower crust with garlic mushrooms, roasted red peppers and grape tomatoes.',
    pairs: ['SIZE050M BASE558CL'],
    defaultPair: 'SIZE050M BASE558CL',
  },
  {
    part: '553CC',
    name: 'Cauli Pepperoni Pizza',
    toppings: '012P',
    text: 'Our crisp cauliflower crust under a full layer of pepperoni.',
    pairs: ['SIZE050M BASE558CL'],
    defaultPair: 'SIZE050M BASE558CL',
  },
  {
    part: '557GF',
    name: 'Gluten-Free Pepperoni Pizza',
    toppings: '012P',
    text: 'Pepperoni and mozzarella on a gluten-free crust, baked on its own tray.',
    pairs: ['SIZE050M BASE701GF'],
    defaultPair: 'SIZE050M BASE701GF',
  },
  {
    part: '564HS',
    name: 'Hot Honey Sausage Pizza',
    toppings: '025IS 020J 064CO',
    text: 'Italian sausage, jalapeños and caramelized onions with a drizzle of hot honey.',
    pairs: [...largeCrusts.slice(0, 4), 'SIZE992TB BASE917RP'],
    dealsOnly: true,
    only: '311016',
  },
];

/** The recipes available for a deal's large pizza and for the pizzas in its boxes. */
export const dealRecipes =
  '107PL 092ML 129S 128SS 656UL 657DP 658SP 659HP 110VZ 112HS 114BC 116CP 118FC 564HS'.split(' ');
