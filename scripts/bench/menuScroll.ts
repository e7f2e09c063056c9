import type { CDPSession, Page } from 'playwright-core';
import { median } from './median';
import { openMeasured } from './openMeasured';
import { trace, type TraceEvent } from './trace';

/*
 * Measures how smoothly the menu and one of its categories scroll in the built web app (`npm run build:web`). At full
 * speed, at most one frame in fifty may be late. On a processor slowed down four times, no script call may take 100 ms.
 * The median of three rounds counts, because other load on the machine affects single ones.
 */
const rounds = 3;

void main();

async function main() {
  const { page, session, close } = await openMeasured();
  await measure('the menu', page, session);
  await measure('a category', page, session, 'brevaro://category/drinks');
  await close();
}

async function measure(place: string, page: Page, session: CDPSession, link?: string) {
  const scrollAt = async (slowness: number) => {
    await session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
    await page.reload();
    await page.getByTestId('MenuCategoryList').waitFor();
    if (link) {
      await page.evaluate(`__send('links.link', '${link}')`);
      await page.getByText('Sierlo Lemon-Lime').last().waitFor();
    }
    // A screen that has just opened takes no touches yet.
    await page.waitForTimeout(link ? 1000 : 400);
    await session.send('Emulation.setCPUThrottlingRate', { rate: slowness });
    return trace(session, () => scrollThrough(page, session));
  };

  const lateFrames: number[] = [];
  const longestCalls: number[] = [];
  for (let round = 0; round < rounds; round += 1) {
    lateFrames.push(shareOfLateFrames(await scrollAt(1)));
    longestCalls.push(longestCall(await scrollAt(4)));
  }
  report(place, median(lateFrames), median(longestCalls));
}

function report(place: string, late: number, longest: number) {
  console.log(`\nScrolling through ${place} in a browser`);
  console.log(`  ${(100 * late).toFixed(1).padStart(8)} %   of the frames are late; 2 at most is the aim`);
  console.log(
    `  ${longest.toFixed(0).padStart(8)} ms  the longest call on a processor slowed down 4 times; below 100 is the aim`,
  );
  if (late > 0.02 || longest >= 100) process.exitCode = 1;
}

/**
 * Scrolls down and up with swipes. At the end of a short list, turns back early, since further swipes wouldn't scroll.
 */
async function scrollThrough(page: Page, session: CDPSession) {
  let distance = -500;
  for (let swipe = 0; swipe < 18; swipe += 1) {
    if (swipe === 9 || (await hasEnded(page, distance))) distance = -distance;
    const from = distance < 0 ? 780 : 280;
    await touch(session, 'touchStart', from);
    for (let step = 1; step <= 16; step += 1) {
      await Promise.all([
        touch(session, 'touchMove', from + (distance * step) / 16),
        page.waitForTimeout(14),
      ]);
    }
    await touch(session, 'touchEnd');
    await page.waitForTimeout(350);
  }
}

/** Whether the list has reached its end in this direction. */
const hasEnded = (page: Page, distance: number) =>
  page.evaluate((isDown) => {
    let list = document.elementFromPoint(200, 500);
    while (list && !['auto', 'scroll'].includes(getComputedStyle(list).overflowY)) list = list.parentElement;
    if (!list) throw new Error('Nothing scrolls here');
    return isDown ? list.scrollTop + list.clientHeight > list.scrollHeight - 2 : list.scrollTop < 2;
  }, distance < 0);

function touch(session: CDPSession, type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) {
  const touchPoints = y === undefined ? [] : [{ x: 200, y }];
  return session.send('Input.dispatchTouchEvent', { type, touchPoints });
}

function shareOfLateFrames(events: TraceEvent[]): number {
  const frames = events.flatMap(({ name, ph, args }) =>
    name === 'PipelineReporter' && ph === 'b' && args.frame_reporter ? args.frame_reporter : [],
  );
  const wanted = frames.filter(({ state }) => state !== 'STATE_NO_UPDATE_DESIRED');
  const late = wanted.filter((frame) => frame.state === 'STATE_DROPPED' && frame.affects_smoothness);
  return late.length / wanted.length;
}

/** In milliseconds. Excludes the browser's own work between the calls, such as garbage collection. */
function longestCall(events: TraceEvent[]): number {
  const calls = events.filter(({ name }) => name === 'FunctionCall');
  return calls.reduce((longest, { dur = 0 }) => Math.max(longest, dur), 0) / 1000;
}
