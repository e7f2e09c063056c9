import type { CDPSession } from 'playwright-core';

export type TraceEvent = {
  name: string;
  ph: string;
  /** How long it took, in microseconds. */
  dur?: number;
  /** The start and duration in CPU time of the thread, which doesn't advance while the thread is waiting. */
  tts?: number;
  tdur?: number;
  args: { frame_reporter?: { state: string; affects_smoothness: boolean } };
};

/** Records a trace of the browser while `run` is running. */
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
