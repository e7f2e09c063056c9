import { recorder } from '#/platform/browser/recorded';
import type * as phone from '#/platform/sessionReplay';

const told = recorder<typeof phone>('sessionReplay');

export const whenReplayReady = told('whenReplayReady', async () => ({
  sessionId: 'browser',
  replayUrl: 'https://replay.invalid/browser',
}));
export const recordEvent = told('recordEvent');
export const startPage = told('startPage');
export const identify = told('identify');
