import { existsSync } from 'node:fs';
import type { CDPSession, Page } from 'playwright-core';
import closeBrowser from '../../tests/support/closeBrowser';
import launchBrowser from '../../tests/support/launchBrowser';
import { openAtStore } from '../../tests/support/openAtStore';

/*
 * How smoothly the menu scrolls in the built web app (`npm run build:web`): at most one frame in fifty late at full
 * speed, and no task of 100 ms on a processor slowed down four times. Another load on the machine spoils the figures.
 */
type TraceEvent = {
  name: string;
  ph: string;
  pid: number;
  tid: number;
  dur?: number;
  args: { name?: string; frame_reporter?: { state: string; affects_smoothness: boolean } };
};

async function main() {
  if (!existsSync('build/web/index.html')) throw new Error('Build the web app first: npm run build:web');
  await launchBrowser();
  const { page, close } = await openAtStore();
  const session = await page.context().newCDPSession(page);
  for (const slowdown of [1, 4]) {
    await page.reload();
    await page.getByTestId('MenuCategoryList').waitFor();
    await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
    const { lateFrames, frames, longestTask } = measure(
      await trace(session, () => scrollThrough(page, session)),
    );
    console.log(
      `slowed ${slowdown} times: ${lateFrames} of ${frames} frames late, longest task ${longestTask.toFixed(0)} ms`,
    );
    const isSmooth = slowdown === 1 ? lateFrames * 50 <= frames : longestTask < 100;
    if (!isSmooth) process.exitCode = 1;
  }
  await close();
  await closeBrowser();
}

/** Swipes to the end and back, as a thumb does. */
async function scrollThrough(page: Page, session: CDPSession) {
  for (const distance of [-500, 500]) {
    for (let swipe = 0; swipe < 9; swipe += 1) {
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
}

function touch(session: CDPSession, type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) {
  const touchPoints = y === undefined ? [] : [{ x: 200, y }];
  return session.send('Input.dispatchTouchEvent', { type, touchPoints });
}

async function trace(session: CDPSession, run: () => Promise<void>): Promise<TraceEvent[]> {
  const events: TraceEvent[] = [];
  const collect = ({ value }: { value: object[] }) => {
    for (const event of value) events.push(event as TraceEvent);
  };
  session.on('Tracing.dataCollected', collect);
  const includedCategories = [
    'benchmark',
    'cc',
    'devtools.timeline',
    'disabled-by-default-devtools.timeline',
  ];
  await session.send('Tracing.start', { transferMode: 'ReportEvents', traceConfig: { includedCategories } });
  await run();
  const isComplete = new Promise((resolve) => session.once('Tracing.tracingComplete', resolve));
  await session.send('Tracing.end');
  await isComplete;
  session.off('Tracing.dataCollected', collect);
  return events;
}

function measure(events: TraceEvent[]) {
  const reports = events.flatMap(({ name, ph, args }) =>
    name === 'PipelineReporter' && ph === 'b' && args.frame_reporter ? args.frame_reporter : [],
  );
  const frames = reports.filter(({ state }) => state !== 'STATE_NO_UPDATE_DESIRED');
  const late = frames.filter((frame) => frame.state === 'STATE_DROPPED' && frame.affects_smoothness);

  const page = events.find(({ name }) => name === 'FunctionCall');
  const tasks = events.filter(
    ({ name, pid, tid }) => name === 'RunTask' && pid === page?.pid && tid === page.tid,
  );
  const longestTask = tasks.reduce((longest, { dur = 0 }) => Math.max(longest, dur), 0) / 1000;
  return { lateFrames: late.length, frames: frames.length, longestTask };
}

void main();
