import { existsSync } from 'node:fs';
import closeBrowser from '../../tests/support/closeBrowser';
import launchBrowser from '../../tests/support/launchBrowser';
import { openAtStore } from '../../tests/support/openAtStore';
import { ensureChromium } from '../setup.mjs';

/** Opens the built web app at a store's menu, with a DevTools session for slowing down and inspecting the browser. */
export async function openMeasured() {
  if (!existsSync('build/web/index.html')) throw new Error('Build the web app first: npm run build:web');
  process.env.CHROMIUM_PATH = ensureChromium();
  await launchBrowser();
  const { page, close } = await openAtStore();
  const session = await page.context().newCDPSession(page);
  return {
    page,
    session,
    close: async () => {
      await close();
      await closeBrowser();
    },
  };
}
