import {
  Categories,
  computeProductPrice,
  htmlToString,
  menuIndex,
  transformKorvuMenu,
  type KorvuMenu,
  type MenuHub,
} from 'client-core';
import { MockData } from 'mock-server';

/*
 * What a store's menu costs on its way to the screen, measured against parsing its JSON text, which nothing can avoid.
 * Every round starts from a document of its own, as the app does, since the core remembers what it made of one.
 */
const rounds = 15;
const repetitions = 10_000;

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

function timed<Result>(times: number[], work: () => Result): Result {
  const start = performance.now();
  const result = work();
  times.push(performance.now() - start);
  return result;
}

function repeated(work: (i: number) => unknown): number {
  const start = performance.now();
  for (let i = 0; i < repetitions; i += 1) work(i);
  return (performance.now() - start) / repetitions;
}

function median(times: number[]): number {
  return [...times].sort((a, b) => a - b)[Math.floor(times.length / 2)] ?? 0;
}
