import type { KorvuBundle, KorvuProduct } from 'client-core';
import { drawBottle, drawDip, drawDrinkLabel, drawFood, type Drawing } from './foods';
import { drawPizza } from './pizza';
import { scene, type Frame } from './scene';
import { randomFrom } from './strew';
import { toppingNamed } from './toppings';
import { Answer, type Call, type RouteTable } from '../http/routes';
import { productKind } from '../rules/linePrice';
import { storeMenu, type StoreMenu } from '../rules/storeMenu';

/** Pictures are named after a code, then words or a size: "PROD129S_981x387.jpg", "PROD129S_TollanPizza_175x203.jpg". */
export const pictureRoutes: RouteTable = {
  'GET /AppResources/*': picture,
  'GET /assets/w/*': picture,
  'GET /store/*': picture,
};

const drawn = new Map<string, string>();

function picture({ path, query }: Call) {
  const file = decodeURIComponent(path.slice(path.lastIndexOf('/') + 1));
  // A drink's tile shows nothing but the picture, and asks for it without the token that its popup sends.
  const isTile = !query.has('t');
  const key = `${file} ${isTile}`;
  let svg = drawn.get(key);
  if (!svg) drawn.set(key, (svg = draw(file, isTile)));
  return new Answer(svg, { 'content-type': 'image/svg+xml', 'cache-control': 'public, max-age=3600' });
}

function draw(file: string, isTile: boolean): string {
  const name = file.replace(/\.\w+$/, '');
  // The only banner without a size in its name.
  const isWings = /^(BuildYourWings|BASE\d+(BO|TD))$/.test(name);
  const [, width, height] = isWings ? [, 981, 387] : (/_(\d+)x(\d+)$/.exec(name) ?? []);
  const frame: Frame = {
    width: Number(width ?? 400),
    height: Number(height ?? 400),
    isCutOut: file.endsWith('.png') && !isWings,
  };
  const key = name.replace(/_\d+x\d+$/, '');
  return scene(drawingsOf(key, frame.isCutOut && isTile), frame, key);
}

function drawingsOf(key: string, isTile: boolean): Drawing[] {
  if (key === 'lineup') return [drawFood('donut'), drawFood('pasta'), drawFood('wings')];
  if (key === 'BuildYourWings') return [drawFood('wings')];
  for (const menu of [storeMenu('311016'), storeMenu('317022')]) {
    for (let code = key; code; code = code.slice(0, Math.max(0, code.lastIndexOf('_')))) {
      const bundle = menu.bundles.get(code);
      if (bundle) return dealDrawings(menu, bundle);
      const product = menu.document.products.find(({ productCode }) => productCode.endsWith(`|${code}`));
      if (product && isTile && isDrink(product)) return [drawDrinkLabel(product.name)];
      if (product) return [drawProduct(menu, product)];
      const named = [...menu.names].find(([own]) => own.endsWith(`|${code}`));
      if (named) return [drawPart(named[1])];
    }
  }
  if (/pizza/i.test(key)) return [drawPizza({ crust: '', sauce: '', toppings: ['Pepperoni'], seed: key })];
  return [drawFood(key)];
}

/** One of each kind of food in a deal. */
function dealDrawings(menu: StoreMenu, { bundleCode, choices }: KorvuBundle): Drawing[] {
  const products = choices.flatMap(({ choiceCode }) => {
    const variantCode = menu.choices.get(choiceCode)?.variants[0]?.variantCode ?? '';
    return menu.variants.get(variantCode)?.product ?? [];
  });
  const byKind = new Map(products.map((product) => [foodClass(product), product]));
  const drawings = [...byKind.values()].slice(0, 3).map((product) => drawProduct(menu, product, bundleCode));
  return drawings.length > 0 ? drawings : [drawFood('box')];
}

const foodClass = (product: KorvuProduct) =>
  productKind(product) === 'PRODUCT' ? product.options.join() : productKind(product);

const isDrink = ({ options }: KorvuProduct) => options.some((code) => /drink|beverages/.test(code));

/** In the picture of a deal, a pizza without toppings is drawn with some that the customer could choose. */
function drawProduct(menu: StoreMenu, product: KorvuProduct, dealCode?: string): Drawing {
  const { name, productCode, variants, defaultVariantCode } = product;
  if (productKind(product) === 'PIZZA') {
    const variant = variants.find((candidate) => candidate.variantCode === defaultVariantCode) ?? variants[0];
    const modifiers = variant?.defaultModifiers ?? [];
    const namesIn = (slotCode: string) =>
      modifiers
        .filter((modifier) => modifier.slotCode === slotCode)
        .map((modifier) => menu.names.get(modifier.modifierCode) ?? '');
    const crust = variant?.selectedOptionValues.find(
      (value) => value.optionTypeCode === 'option_pizza_crust',
    );
    const toppings = namesIn('slot_pizza_toppings');
    return drawPizza({
      crust: menu.names.get(crust?.optionValueCode ?? '') ?? '',
      sauce: namesIn('slot_pizza_sauce')[0] ?? '',
      toppings: toppings.length === 0 && dealCode ? suggestion(dealCode) : toppings,
      seed: dealCode ?? productCode,
    });
  }
  if (/\bdips?\b|dipping/i.test(name)) return drawDip(name);
  return isDrink(product) && !/juice|tea|lemonade|brew|milk/i.test(name) ? drawBottle(name) : drawFood(name);
}

const suggestions = [
  ['Pepperoni'],
  ['Pepperoni', 'Green Peppers'],
  ['Mushrooms', 'Black Olives', 'Tomato'],
  ['Sausage', 'Onions'],
  ['Pepperoni', 'Mushrooms'],
  ['Ham', 'Pineapple'],
  ['Bacon', 'Chicken', 'Spinach'],
];

function suggestion(seed: string): string[] {
  return suggestions[Math.floor(randomFrom(seed)() * suggestions.length)] ?? [];
}

/** A topping, a crust, a sauce or a size. */
function drawPart(name: string): Drawing {
  const isSauce = /\bdip\b|ranch|marinara|pesto|alfredo|barbecue|buffalo|ardelo|creamy|sweet tomato/i.test(
    name,
  );
  const topping = isSauce ? undefined : toppingNamed(name);
  if (topping) {
    const pieces = [
      [0, -42],
      [-42, 22],
      [42, 26],
    ].map(
      ([x, y], index) =>
        `<g transform="translate(${x} ${y}) scale(3.4) rotate(${index * 70})">${topping.draw}</g>`,
    );
    return pieces.join('');
  }
  if (/crust|hand|thin|pan\b|tavern|stuffed/i.test(name))
    return drawPizza({ crust: name, sauce: '', toppings: [], seed: name });
  return /donut|cookie|bread/i.test(name) ? drawFood(name) : drawDip(name);
}
