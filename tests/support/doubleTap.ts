import type { Locator } from 'playwright-core';

/**
 * Taps a button twice. The second tap hits what is at the same place by then, or another element as soon as it appears.
 * In between, the app's clock only advances by the time of a double tap, because a busy machine would take longer. For
 * that, `page.clock.install` must have been called before the app was loaded.
 */
export async function doubleTap(button: Locator, next?: Locator) {
  const page = button.page();
  await button.scrollIntoViewIfNeeded();
  const place = await button.boundingBox();
  // The clock can only be stopped at a time to come.
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 10_000);
  await button.click();
  if (!next) await page.clock.runFor(250);
  while (next && !(await next.isVisible())) await page.clock.runFor(16);
  const second = next ? await next.boundingBox() : place;
  if (!second) throw new Error('There is no place for the second tap.');
  await page.mouse.click(second.x + second.width / 2, second.y + second.height / 2);
  await page.clock.resume();
}
