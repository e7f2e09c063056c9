/*
 * Moves the menu list down 500 pixels at a time, at most 40 times, with a pause after each step
 * for new items to appear.
 */
import type { Locator, Page } from 'playwright-core';

/** Scrolls the menu until the element is visible. */
export async function scrollTo(page: Page, target: string | Locator): Promise<Locator> {
  const element = (typeof target === 'string' ? page.getByTestId(target) : target).first();
  const list = page.getByTestId('MenuCategoryList');
  await list.waitFor();
  for (let step = 0; step < 40 && !(await element.isVisible()); step += 1) {
    await list.evaluate((container) => container.scrollBy(0, 500));
    await page.waitForTimeout(50);
  }
  // Running out of steps raises no error in the loop, so this call is what then waits for the
  // element.
  await element.scrollIntoViewIfNeeded();
  return element;
}
