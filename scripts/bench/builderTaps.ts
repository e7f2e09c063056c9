import type { Page } from 'playwright-core';
import { median } from './median';
import { openMeasured } from './openMeasured';
import { trace, type TraceEvent } from './trace';
import { scrollTo } from '../../tests/support/scrollTo';

/*
 * What a tap in the pizza builder of the built web app costs (`npm run build:web`): at most 50 ms of script until the
 * new price shows, on a processor slowed down four times. Each choice is made and taken back, and the middle one of its
 * taps counts, since any other load on the machine shows in them.
 */
const limit = 50;

/** Both change the price. */
const taps = {
  'a topping': ['Pepperoni selection Topping Button', 'Pepperoni selection Topping Button'],
  'more cheese': ['CheeseExtraQuantity-checked-false', 'CheeseExtraQuantity-checked-true'],
  'another size': ['Medium-PizzaSizeSelectionButton', 'Large-PizzaSizeSelectionButton'],
};
const rounds = 5;

void main();

async function main() {
  const { page, session, close } = await openMeasured();
  await (await scrollTo(page, 'CYOPizza')).tap();
  await page.getByTestId('PizzaHeaderContainer').waitFor();
  await markPrices(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });

  console.log('\nFrom a tap in the pizza builder to the new price, on a processor slowed down 4 times');
  for (const [what, [first = '', second = '']] of Object.entries(taps)) {
    const costs: number[] = [];
    for (let round = 0; round < rounds; round += 1) {
      for (const testId of [first, second]) {
        const choice = page.getByTestId(testId);
        await choice.scrollIntoViewIfNeeded();
        // The header takes its time to follow the list.
        await page.waitForTimeout(1200);
        costs.push(
          scriptUntilPrice(
            await trace(session, async () => {
              await choice.tap();
              await page.waitForTimeout(500);
            }),
          ),
        );
      }
    }
    const cost = median(costs);
    console.log(`  ${cost.toFixed(0).padStart(8)} ms  for ${what}; ${limit} at most is the aim`);
    if (cost > limit) process.exitCode = 1;
  }
  await close();
}

/** Leaves marks in the trace where a finger comes down, and where the price changes. */
const markPrices = (page: Page) =>
  page.evaluate(`
    addEventListener('touchstart', () => performance.mark('tap'), true);
    new MutationObserver(() => performance.mark('price')).observe(
      document.querySelector('[data-testid=QuantityPickerFooterButton]'),
      { characterData: true, subtree: true },
    );
  `);

/** In milliseconds of the page's own thread: another load on the machine doesn't count. */
function scriptUntilPrice(events: TraceEvent[]): number {
  const timeOf = (mark: string) => events.find(({ name }) => name === mark)?.tts;
  const [tap, price] = [timeOf('tap'), timeOf('price')];
  if (!tap || !price) throw new Error('The price has not changed.');
  let cost = 0;
  let counted = tap;
  for (const { name, tts = 0, tdur = 0 } of events.toSorted((a, b) => (a.tts ?? 0) - (b.tts ?? 0))) {
    if (name !== 'FunctionCall') continue;
    // Calls lie within each other, and the last one goes on after the price.
    const end = Math.min(tts + tdur, price);
    cost += Math.max(0, end - Math.max(tts, counted));
    counted = Math.max(counted, end);
  }
  return cost / 1000;
}
