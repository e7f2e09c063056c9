import FullStory, { FSPage } from '@fullstory/react-native';
import { quietly } from '#/platform/quietly';

type ReplaySession = {
  sessionId: string;
  /** The address of the session's replay. */
  replayUrl: string;
};

/**
 * Resolves once the session is being recorded. The property `fsClass` of an element sets whether it is recorded; typed
 * text is hidden by default.
 */
export async function whenReplayReady(): Promise<ReplaySession> {
  const { sessionId, replayStartUrl } = await FullStory.onReady();
  return { sessionId, replayUrl: replayStartUrl };
}

export function recordEvent(name: string, properties: Record<string, unknown> = {}): void {
  void quietly(() => FullStory.event(name, properties));
}

/** Sets the name of the page that the customer is on. */
export function startPage(name: string): void {
  void quietly(() => new FSPage(name).start());
}

export function identify(userId: string): void {
  void quietly(() => FullStory.identify(userId));
}
