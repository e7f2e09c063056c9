import type { CDPSession, Page } from 'playwright-core';
import { openMeasured } from './openMeasured';

/*
 * Measures how much memory the built web app (`npm run build:web`) uses after opening and closing fifty screens: at
 * most a tenth more than after the first twenty, when everything that is only loaded once has been loaded.
 */
const limit = 1.1;

/** Links to screens, each with a text that only this screen has. */
const screens = {
  'pizzas/CLSS001P%7CPROD129S': 'PizzaHeaderContainer',
  deals: 'CalorieFooter',
  'category/drinks': 'CalorieFooter',
  pizzas: 'CalorieFooter',
  cart: 'PromoCodeInput',
};

void main();

async function main() {
  const { page, session, close } = await openMeasured();
  await page.getByTestId('MenuCategoryList').waitFor();
  await session.send('Performance.enable');
  await openScreens(page, 4);
  const first = await measure(session);
  await openScreens(page, 6);
  const last = await measure(session);
  await close();

  const growth = Math.max(last.bytes / first.bytes, last.elements / first.elements);
  console.log('\nIn memory after fifty screens, in a browser');
  console.log(`  ${(last.bytes / 2 ** 20).toFixed(0).padStart(8)} MB of the scripts’ data`);
  console.log(`  ${growth.toFixed(2).padStart(8)} ×   as much as after twenty; ${limit} at most is the aim`);
  if (growth > limit) process.exitCode = 1;
}

async function openScreens(page: Page, rounds: number) {
  const follow = (link: string) => page.evaluate(`__send('links.link', 'brevaro://${link}')`);
  for (let round = 0; round < rounds; round += 1) {
    for (const [link, shown] of Object.entries(screens)) {
      await follow(link);
      await page.getByTestId(shown).last().waitFor();
      await follow('menu');
      await page.getByTestId(shown).last().waitFor({ state: 'detached' });
    }
  }
}

async function measure(session: CDPSession) {
  await session.send('HeapProfiler.collectGarbage');
  const { metrics } = await session.send('Performance.getMetrics');
  const valueOf = (name: string) => metrics.find((metric) => metric.name === name)?.value ?? Number.NaN;
  return { bytes: valueOf('JSHeapUsedSize'), elements: valueOf('Nodes') };
}
