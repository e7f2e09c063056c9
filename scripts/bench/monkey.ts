import closeBrowser from '../../tests/support/closeBrowser';
import launchBrowser from '../../tests/support/launchBrowser';
import { letMonkeyLoose } from '../../tests/support/monkey';
import type { Road } from '../../tests/support/openApp';
import { openAtStore } from '../../tests/support/openAtStore';
import { orderAtRandom } from '../../tests/support/randomCustomer';
import { ensureChromium } from '../setup.mjs';

/*
 * Runs the random tests of `tests/monkey.road.test.ts` and `tests/randomCustomer.road.test.ts` for longer, with several
 * seeds. Requires the built web app.
 */
type Walk = (road: Road, seed: number) => Promise<string[]>;
const walks: [title: string, walk: Walk][] = [
  ['100 random presses on a bad connection', (road, seed) => letMonkeyLoose(road, seed, 100)],
  ['6 orders of a random customer', (road, seed) => orderAtRandom(road, seed, 6)],
];
const seedsOfEach = 8;
/** The tests spend most of their time waiting, so several can run in parallel. */
const atOnce = 4;

void main();

async function main() {
  process.env.CHROMIUM_PATH = ensureChromium();
  await launchBrowser();
  for (const [title, walk] of walks) {
    console.log(`\n${title}, by seed`);
    const seeds = Array.from({ length: seedsOfEach }, (_, index) => index + 1);
    const walkOn = async () => {
      for (let seed = seeds.shift(); seed !== undefined; seed = seeds.shift()) {
        const faults = await goOn(walk, seed);
        console.log(`  ${String(seed).padStart(8)}  ${faults.join('; ') || 'fine'}`);
        if (faults.length > 0) process.exitCode = 1;
      }
    };
    await Promise.all(Array.from({ length: atOnce }, walkOn));
  }
  await closeBrowser();
}

/** Returns what went wrong. A test that throws counts as a fault and doesn't affect the others. */
async function goOn(walk: Walk, seed: number): Promise<string[]> {
  const road = await openAtStore({ isMember: true, timezoneId: 'America/Chicago' });
  try {
    await road.page.getByTestId('MenuCategoryList').waitFor();
    return await walk(road, seed);
  } catch (error) {
    return [`Broke off (seed ${seed}): ${String(error)}`];
  } finally {
    await road.close();
  }
}
