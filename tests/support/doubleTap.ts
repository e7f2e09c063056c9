import type { Locator } from 'playwright-core';

/**
 * Taps a button twice. The second tap meets what has appeared at its place, or the given element as soon as that
 * appears. The app's clock, which `page.clock.install` must have replaced, only advances by the time of a double tap:
 * a busy machine would need longer.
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
  if (second) await page.mouse.click(second.x + second.width / 2, second.y + second.height / 2);
  await page.clock.resume();
}
