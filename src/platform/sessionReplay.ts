import FullStory, { FSPage } from '@fullstory/react-native';
import { quietly } from '#/platform/quietly';

type ReplaySession = {
  sessionId: string;
  /** The address at which the session's replay starts. */
  replayUrl: string;
};

/**
 * Resolves once the session is being recorded. Elements carry their privacy class in the property `fsClass`;
 * typed text stays hidden unless one says otherwise.
 */
export async function whenReplayReady(): Promise<ReplaySession> {
  const { sessionId, replayStartUrl } = await FullStory.onReady();
  return { sessionId, replayUrl: replayStartUrl };
}

export function recordEvent(name: string, properties: Record<string, unknown> = {}): void {
  void quietly(() => FullStory.event(name, properties));
}

/** Names the page that the customer sees until the next one starts. */
export function startPage(name: string): void {
  void quietly(() => new FSPage(name).start());
}

export function identify(userId: string): void {
  void quietly(() => FullStory.identify(userId));
}
