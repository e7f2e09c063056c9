import type { Page } from 'playwright-core';

/** Drags the order's status sheet up. */
export async function raiseSheet(page: Page) {
  const { x, y } = await restingPlace(page);
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', at?: number) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: at === undefined ? [] : [{ x, y: at }] });
  await touch('touchStart', y);
  for (let at = y; at > 100; at -= 40) await touch('touchMove', at);
  await touch('touchEnd');
}

/** Waits until the sheet has slid in, because it can't be dragged before. */
async function restingPlace(page: Page) {
  const line = page.getByTestId('etaTextCollpased');
  const screen = page.viewportSize()?.height ?? 0;
  for (let former = 0; ;) {
    const place = await line.boundingBox();
    if (place && place.y === former && place.y + place.height < screen) return place;
    former = place?.y ?? 0;
    await page.waitForTimeout(100);
  }
}
