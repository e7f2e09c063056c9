import type { Page } from 'playwright-core';
import { chance, disturb } from './chance';
import type { Road } from './openApp';
import { cartAtService } from './openCart';
import { succeeds } from './succeeds';

type Target = { x: number; y: number; name: string; isField: boolean };

/** Presses and types at random, with a connection that sometimes fails. The same seed gives the same actions. */
export async function letMonkeyLoose(road: Road, seed: number, presses: number): Promise<string[]> {
  const { context, page } = road;
  const { random, oneOf } = chance(seed);
  const faults: string[] = [];
  const done: string[] = [];
  page.on('pageerror', ({ message }) => faults.push(`Threw: ${message}`));
  // Closes pages that links out of the app have opened.
  context.on('page', (other) => void other.close());

  for (let press = 0; press < presses; press += 1) {
    if (random() < 0.25) disturb(road, random);
    const target = oneOf(await findTargets(page));
    if (!target) {
      await page.waitForTimeout(500);
      continue;
    }
    done.push(target.name);
    await page.touchscreen.tap(target.x, target.y);
    if (target.isField) await page.keyboard.type(oneOf(texts) ?? '', { delay: 5 });
    await page.waitForTimeout(oneOf([0, 50, 300, 1200]) ?? 0);
  }

  road.services.recover();
  faults.push(...(await stuckThings(page)));
  if (faults.length === 0) faults.push(...(await cartFaults(road)));
  return faults.map((fault) => `${fault} (seed ${seed}, after ${done.slice(-8).join(' → ')})`);
}

const texts = ['75024', 'Pat', '555 234 5678', 'pat@example.com', 'SAVE20', '5700 Legacy Drive', '12', ' '];

/** The elements that can be pressed, by their accessible names. */
const findTargets = (page: Page): Promise<Target[]> =>
  page.evaluate(`[...document.querySelectorAll('[role=button],[role=link],[role=radio],[role=checkbox],[role=switch],[role=tab],[tabindex="0"],input,textarea')].flatMap((element) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    const [middleX, middleY] = [x + width / 2, y + height / 2];
    const top = document.elementFromPoint(middleX, middleY);
    if (!top || !element.contains(top) || element.getAttribute('aria-disabled') === 'true') return [];
    const name = element.getAttribute('aria-label') || element.textContent.slice(0, 30) || element.tagName;
    return { x: middleX, y: middleY, name, isField: /INPUT|TEXTAREA/.test(element.tagName) };
  })`);

/** Finds spinners that never end, and screens where nothing can be pressed, although the connection works again. */
async function stuckThings(page: Page): Promise<string[]> {
  const spinner = page.getByRole('progressbar').locator('visible=true');
  let fault: string | undefined;
  for (let waited = 0; waited < 40_000; waited += 500) {
    if ((await spinner.count()) > 0) fault = 'A spinner never ends';
    else fault = (await findTargets(page)).length === 0 ? 'Nothing can be pressed' : undefined;
    if (!fault) return [];
    await page.waitForTimeout(500);
  }
  return fault ? [fault] : [];
}

/** Compares the phone's cart with the service's. */
async function cartFaults(road: Road): Promise<string[]> {
  const { page } = road;
  await page.evaluate(`__send('links.link', 'brevaro://cart')`);
  const title = page.getByText(/^Your Order \(/).last();
  // Without a session or a store, there is no cart to compare.
  if (!(await succeeds(title.waitFor({ timeout: 10_000 })))) return [];
  await page.waitForTimeout(1500);
  const shown = Number((await title.innerText()).match(/\d+/)?.[0]);
  const { lineItems = [] } = await (await cartAtService(road)).cart();
  const held = lineItems.reduce((count, { quantity }) => count + quantity, 0);
  return shown === held ? [] : [`The cart shows ${shown} items, the service holds ${held}`];
}
