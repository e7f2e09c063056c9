import closeBrowser from '../../tests/support/closeBrowser';
import launchBrowser from '../../tests/support/launchBrowser';
import { letMonkeyLoose } from '../../tests/support/monkey';
import { openAtStore } from '../../tests/support/openAtStore';
import { ensureChromium } from '../setup.mjs';

/* The monkey of the roads on longer walks, each with a seed of its own. Wants the built web app. */
const walks = 8;
const presses = 100;
/** Walks wait most of their time, so several fit beside each other. */
const atOnce = 4;

void main();

async function main() {
  process.env.CHROMIUM_PATH = ensureChromium();
  await launchBrowser();
  console.log(`\n${walks} walks of ${presses} random presses on a bad connection`);
  const seeds = Array.from({ length: walks }, (_, index) => index + 1);
  const walkOn = async () => {
    for (let seed = seeds.shift(); seed !== undefined; seed = seeds.shift()) {
      const faults = await walk(seed);
      console.log(`  ${String(seed).padStart(8)}  ${faults.join('; ') || 'fine'}`);
      if (faults.length > 0) process.exitCode = 1;
    }
  };
  await Promise.all(Array.from({ length: atOnce }, walkOn));
  await closeBrowser();
}

/** What went wrong. A walk that breaks off counts as a fault and leaves the others alone. */
async function walk(seed: number): Promise<string[]> {
  const road = await openAtStore();
  try {
    await road.page.getByTestId('MenuCategoryList').waitFor();
    return await letMonkeyLoose(road, seed, presses);
  } catch (error) {
    return [`Broke off (seed ${seed}): ${String(error)}`];
  } finally {
    await road.close();
  }
}
