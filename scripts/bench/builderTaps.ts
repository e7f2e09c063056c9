import type { CDPSession, Locator, Page } from 'playwright-core';
import { median } from './median';
import { openMeasured } from './openMeasured';
import { trace, type TraceEvent } from './trace';
import { scrollTo } from '../../tests/support/scrollTo';

/*
 * Measures taps in the builders of the built web app (`npm run build:web`). Each may take at most 50 ms of script until
 * its result is visible, on a processor slowed down four times. Each choice is made and undone, and the median of its
 * taps counts, because other load on the machine affects single taps.
 */
const limit = 50;
const rounds = 5;

type Builder = {
  name: string;
  open: (page: Page) => Promise<unknown>;
  /** The test id of the element that shows the result. Its text changes with every tap. */
  result: string;
  /** Pairs of taps: a choice, and the one that undoes it. */
  choices: Record<string, [Locate, Locate]>;
  /** Runs before each tap. */
  prepare?: (page: Page) => Promise<unknown>;
};
type Locate = (page: Page) => Locator;

const byId = (id: string) => (page: Page) => page.getByTestId(id);
const byName = (name: string) => (page: Page) => page.getByRole('radio', { name, exact: true });
const drink = (name: string) => (page: Page) => page.getByLabel(`${name}, button`).last();
const follow = (page: Page, link: string) => page.evaluate(`__send('links.link', 'brevaro://${link}')`);

const builders: Builder[] = [
  {
    name: 'the pizza builder to the new price',
    open: async (page) => (await scrollTo(page, 'CYOPizza')).tap(),
    result: 'QuantityPickerFooterButton',
    choices: {
      'a topping': [byId('Pepperoni selection Topping Button'), byId('Pepperoni selection Topping Button')],
      'more cheese': [byId('CheeseExtraQuantity-checked-false'), byId('CheeseExtraQuantity-checked-true')],
      'another size': [byId('Medium-PizzaSizeSelectionButton'), byId('Large-PizzaSizeSelectionButton')],
    },
  },
  {
    name: 'the wings builder to the new price',
    open: (page) => follow(page, 'wings'),
    result: 'WingBuilderAddToCartButton',
    choices: {
      'another size': [byName('16 Piece button'), byName('8 Piece button')],
      'another style': [byName('Traditional Wings'), byName('Boneless Wings')],
    },
  },
  {
    name: 'a step of a deal to the deal with the choice',
    open: async (page) => {
      await follow(page, 'deals/mealf10fm');
      await page.getByText('Choose', { exact: true }).last().tap();
      await drink('Pavola Cola')(page).tap();
    },
    result: 'DealBuilderSectionList',
    choices: { 'another drink': [drink('Diet Pavola'), drink('Pavola Cola')] },
    prepare: (page) => page.getByTestId('multistepDealItemEditButton').last().tap(),
  },
];

void main();

async function main() {
  const { page, session, close } = await openMeasured();
  await page.getByTestId('MenuCategoryList').waitFor();
  await page.evaluate("addEventListener('touchstart', () => performance.mark('tap'), true)");
  for (const builder of builders) await measure(builder, page, session);
  await close();
}

async function measure({ name, open, result, choices, prepare }: Builder, page: Page, session: CDPSession) {
  await session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  await open(page);
  await page.getByTestId(result).waitFor();
  await markResults(page, result);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });

  console.log(`\nFrom a tap in ${name}, on a processor slowed down 4 times`);
  for (const [what, taps] of Object.entries(choices)) {
    const costs: number[] = [];
    for (let round = 0; round < rounds; round += 1) {
      for (const locate of taps) {
        await prepare?.(page);
        const choice = locate(page);
        await choice.scrollIntoViewIfNeeded();
        // Waits until all animations have finished.
        await page.waitForTimeout(1200);
        const middle = await middleOf(choice);
        const events = await trace(session, async () => {
          // Not `choice.tap()`, whose own checks run in the page and would count.
          await page.touchscreen.tap(middle.x, middle.y);
          await page.waitForTimeout(500);
        });
        costs.push(scriptUntilResult(events));
      }
    }
    const cost = median(costs);
    console.log(`  ${cost.toFixed(0).padStart(8)} ms  for ${what}; ${limit} at most is the aim`);
    if (cost > limit) process.exitCode = 1;
  }
}

async function middleOf(element: Locator) {
  const box = await element.boundingBox();
  if (!box) throw new Error('The choice can’t be seen.');
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}

/** Adds a mark to the trace whenever a text in the result changes. */
const markResults = (page: Page, result: string) =>
  page.evaluate(`
    new MutationObserver(() => performance.mark('result')).observe(
      document.querySelector('[data-testid=${result}]'),
      { characterData: true, subtree: true },
    );
  `);

/** In milliseconds of CPU time of the page's thread, so that other load on the machine doesn't count. */
function scriptUntilResult(events: TraceEvent[]): number {
  const timeOf = (mark: string) => events.find(({ name }) => name === mark)?.tts;
  const [tap, result] = [timeOf('tap'), timeOf('result')];
  if (!tap || !result) throw new Error('Nothing has changed.');
  let cost = 0;
  let counted = tap;
  for (const { name, tts = 0, tdur = 0 } of events.toSorted((a, b) => (a.tts ?? 0) - (b.tts ?? 0))) {
    if (name !== 'FunctionCall') continue;
    // Calls are nested, and the last one continues after the result is visible.
    const end = Math.min(tts + tdur, result);
    cost += Math.max(0, end - Math.max(tts, counted));
    counted = Math.max(counted, end);
  }
  return cost / 1000;
}
