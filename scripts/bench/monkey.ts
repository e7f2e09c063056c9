import closeBrowser from '../../tests/support/closeBrowser';
import launchBrowser from '../../tests/support/launchBrowser';
import { letMonkeyLoose } from '../../tests/support/monkey';
import { openAtStore } from '../../tests/support/openAtStore';
import { ensureChromium } from '../setup.mjs';

/* The monkey of the roads on longer walks, each with a seed of its own. Wants the built web app. */
const walks = 10;
const presses = 100;

void main();

async function main() {
  process.env.CHROMIUM_PATH = ensureChromium();
  await launchBrowser();
  console.log(`\n${walks} walks of ${presses} random presses on a bad connection`);
  for (let seed = 1; seed <= walks; seed += 1) {
    const road = await openAtStore();
    await road.page.getByTestId('MenuCategoryList').waitFor();
    const faults = await letMonkeyLoose(road, seed, presses);
    console.log(`  ${String(seed).padStart(8)}  ${faults.join('; ') || 'fine'}`);
    if (faults.length > 0) process.exitCode = 1;
    await road.close();
  }
  await closeBrowser();
}
