import type { CDPSession } from 'playwright-core';

export type TraceEvent = {
  name: string;
  ph: string;
  /** How long it took, in microseconds. */
  dur?: number;
  /** When it began and how long it ran on its thread's own clock, which stands still while the thread has to wait. */
  tts?: number;
  tdur?: number;
  args: { frame_reporter?: { state: string; affects_smoothness: boolean } };
};

/** Records what the browser does in the meantime. */
export async function trace(session: CDPSession, run: () => Promise<void>): Promise<TraceEvent[]> {
  const events: TraceEvent[] = [];
  const collect = ({ value }: { value: object[] }) => {
    for (const event of value) events.push(event as TraceEvent);
  };
  session.on('Tracing.dataCollected', collect);
  const includedCategories = [
    'benchmark',
    'blink.user_timing',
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
