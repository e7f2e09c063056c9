import {
  Categories,
  computeProductPrice,
  htmlToString,
  menuIndex,
  transformKorvuCartToCart,
  transformKorvuMenu,
  type KorvuCart,
  type KorvuMenu,
  type MenuHub,
} from 'client-core';
import { MockData } from 'mock-server';
import { median } from './median';

/*
 * Measures how long it takes to prepare a store's menu for the screen, compared to parsing its JSON, which can't be
 * avoided. Every round uses a new document, as the app does, because the core caches its results for each document.
 */
const carts = {
  getMenuStore311016: MockData.getCartTollanPizzaCarryoutStore311016,
  getMenuStore317022: MockData.getCartTollanPizzaCarryoutStore317022,
};
const rounds = 15;
/** Operations that take microseconds are timed in batches. */
const batches = 31;
const batchSize = 300;

for (const name of ['getMenuStore311016', 'getMenuStore317022'] as const) {
  const text = JSON.stringify(MockData[name]);
  const times: Record<'parse' | 'clean' | 'hub', number[]> = { parse: [], clean: [], hub: [] };
  let menu: KorvuMenu | undefined;
  let hub: MenuHub | undefined;
  for (let round = 0; round < rounds; round += 1) {
    const parsed = timed(times.parse, () => JSON.parse(text) as KorvuMenu);
    const cleaned = timed(times.clean, () => htmlToString(parsed));
    hub = timed(times.hub, () => transformKorvuMenu(cleaned, 'CARRYOUT'));
    menu = cleaned;
  }
  if (!menu || !hub) throw new Error('Nothing was measured.');

  const parse = median(times.parse);
  console.log(`\n${name}: ${(text.length / 1e6).toFixed(1)} MB, parsed in ${parse.toFixed(1)} ms`);
  report('clean the document (getMenu)', median(times.clean));
  report('build the hub (transformKorvuMenu)', median(times.hub));
  report('both; less than 1 is the aim', median(times.clean) + median(times.hub));
  report('look up a product; less than 0.001', repeated(lookUp(menu)));
  report('price a pizza; less than 0.001', repeated(pricePizza(hub)));
  report('read a cart of five pizzas; less than 0.01', repeated(readCart(carts[name] as KorvuCart, menu)));

  function report(what: string, time: number) {
    console.log(`  ${(time / parse).toFixed(time / parse < 0.01 ? 6 : 2).padStart(8)} × parse  ${what}`);
  }
}

function lookUp(menu: KorvuMenu) {
  const codes = menu.products.map(({ productCode }) => productCode);
  return (i: number) => menuIndex(menu).products.get(codes[i % codes.length] ?? '');
}

function pricePizza({ categories }: MenuHub) {
  const pizzas = categories.find(({ id }) => id === Categories.PIZZA)?.products ?? [];
  if (pizzas.length === 0) throw new Error('The menu has no pizza.');
  return (i: number) => computeProductPrice(pizzas[i % pizzas.length]?.selectedOptions ?? []);
}

function readCart({ cart }: KorvuCart, menu: KorvuMenu) {
  const [pizza] = cart.lineItems ?? [];
  if (!pizza) throw new Error('The cart is empty.');
  const lineItems = Array.from({ length: 5 }, (_, line) => ({ ...pizza, lineItemId: `line-${line}` }));
  const reply = { cart: { ...cart, lineItems } };
  return () => transformKorvuCartToCart(reply, menu);
}

function timed<Result>(times: number[], work: () => Result): Result {
  const start = performance.now();
  const result = work();
  times.push(performance.now() - start);
  return result;
}

/**
 * Uses the median of the batches, so that neither the slow first ones nor other load on the machine affects the result.
 */
function repeated(work: (i: number) => unknown): number {
  const times: number[] = [];
  for (let batch = 0; batch < batches; batch += 1) {
    timed(times, () => {
      for (let i = 0; i < batchSize; i += 1) work(i);
    });
  }
  return median(times) / batchSize;
}
