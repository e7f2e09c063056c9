import type { Page } from 'playwright-core';

/** Simulates switching to another app and back. `meanwhile` runs while the app is in the background. */
export async function leaveAndReturn(page: Page, meanwhile?: () => Promise<unknown>) {
  for (const state of ['hidden', 'visible']) {
    await page.evaluate(`Object.defineProperty(document, 'visibilityState', { value: '${state}', configurable: true });
      document.dispatchEvent(new Event('visibilitychange'))`);
    await page.waitForTimeout(100);
    if (state === 'hidden') await meanwhile?.();
  }
}
