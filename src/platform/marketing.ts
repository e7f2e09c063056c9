import Braze from '@braze/react-native-sdk';
import { inTime } from 'client-core';
import { quietly } from '#/platform/quietly';
import { buildKeys } from '#/platform/settings';

export type MarketingProfile = {
  firstName?: string;
  lastName?: string;
  email?: string;
  birthDate?: { year: number; month: Month; day: number };
  homeCity?: string;
  country?: string;
};
type Month = Parameters<typeof Braze.setDateOfBirth>[1];

export type PushEvent = {
  /** The link that the notification opens. */
  url?: string;
};

// Must run before any other call to the service.
const { BRAZE_KEY, BRAZE_ENDPOINT } = buildKeys;
if (BRAZE_KEY) void quietly(() => Braze.initialize(BRAZE_KEY, BRAZE_ENDPOINT));

/** Whether the cached cards are the current customer's. */
let hasOwnCards = false;

export async function changeUser(id: string): Promise<void> {
  if (id === (await getUserId().catch(() => undefined))) return;
  hasOwnCards = false;
  void quietly(() => Braze.changeUser(id));
}

/** The last user that the service was told. It keeps them after a sign-out, and over restarts. */
export const getUserId = (): Promise<string | undefined> =>
  inTime(new Promise((resolve) => Braze.getUserId((_error, id) => resolve(id || undefined))));

/** Updates only the fields that are given. */
export function setProfile({
  firstName,
  lastName,
  email,
  birthDate,
  homeCity,
  country,
}: MarketingProfile): void {
  void quietly(() => {
    if (firstName) Braze.setFirstName(firstName);
    if (lastName) Braze.setLastName(lastName);
    if (email) Braze.setEmail(email);
    if (birthDate) Braze.setDateOfBirth(birthDate.year, birthDate.month, birthDate.day);
    if (homeCity) Braze.setHomeCity(homeCity);
    if (country) Braze.setCountry(country);
  });
}

export function setAttribute(name: string, value: string | number | boolean): void {
  void quietly(() => Braze.setCustomUserAttribute(name, value));
}

export function recordEvent(name: string, properties?: Record<string, string | number | boolean>): void {
  void quietly(() => Braze.logCustomEvent(name, properties));
}

/** Milliseconds to wait for new cards when cached ones exist. */
const patience = 3000;

/**
 * The customer's content cards, unvalidated. Falls back to the cached ones: offline, or when asked too often, the service
 * returns no new cards.
 */
export async function getContentCards(): Promise<unknown> {
  const newCards = Braze.getContentCards().then((cards) => {
    hasOwnCards = true;
    return cards;
  });
  const cards = await inTime(newCards, patience).catch(() =>
    hasOwnCards ? Braze.getCachedContentCards() : newCards,
  );
  return cards.filter(({ dismissed }) => !dismissed);
}

/** Asks the service to fetch new cards, which `getContentCards` returns later. */
export function refreshContentCards(): void {
  void quietly(() => Braze.requestContentCardsRefresh());
}

export function recordCardSeen(id: string): void {
  void quietly(() => Braze.logContentCardImpression(id));
}

export function recordCardPressed(id: string): void {
  void quietly(() => Braze.logContentCardClicked(id));
}

export function dismissCard(id: string): void {
  void quietly(() => Braze.logContentCardDismissed(id));
}

/** Listens to in-app messages. Returns a function that stops this. */
export function onInAppMessage(listener: (message: unknown) => void): () => void {
  const subscription = Braze.addListener('inAppMessageReceived', listener);
  return () => subscription.remove();
}

/** Listens to the service's push notifications. Returns a function that stops this. */
export function onPushEvent(listener: (event: PushEvent) => void): () => void {
  const subscription = Braze.addListener('pushNotificationEvent', ({ url }) =>
    listener({ url: url || undefined }),
  );
  return () => subscription.remove();
}

/** The link of the notification that started the app. Its event is over before anything listens. */
export const getStartPushLink = (): Promise<string | undefined> =>
  inTime(
    new Promise<string | undefined>((resolve) =>
      Braze.getInitialPushPayload((push) => resolve(push?.url || undefined)),
    ),
  ).catch(() => undefined);

/** Asks the customer for permission to send notifications, except on older systems, which don't need it. */
export function requestPushPermission(): void {
  void quietly(() => Braze.requestPushPermission());
}

export function setPushSubscription(state: 'optedIn' | 'unsubscribed'): void {
  const { OPTED_IN, UNSUBSCRIBED } = Braze.NotificationSubscriptionTypes;
  void quietly(() =>
    Braze.setPushNotificationSubscriptionType(state === 'optedIn' ? OPTED_IN : UNSUBSCRIBED),
  );
}

export function registerPushToken(token: string): void {
  void quietly(() => Braze.registerPushToken(token));
}
