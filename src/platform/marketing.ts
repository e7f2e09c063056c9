import Braze from '@braze/react-native-sdk';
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

// The service must run before the first call.
const { BRAZE_KEY, BRAZE_ENDPOINT } = buildKeys;
if (BRAZE_KEY) void quietly(() => Braze.initialize(BRAZE_KEY, BRAZE_ENDPOINT));

export function changeUser(id: string): void {
  void quietly(() => Braze.changeUser(id));
}

/** Writes the fields that are given, and leaves the others as they are. */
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

/** The cards that the service holds for the customer, as it delivers them: check them before use. */
export function getContentCards(): Promise<unknown> {
  return Braze.getContentCards();
}

/** Asks the service for new cards; `getContentCards` gives them later. */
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

/** Listens to in-app messages; gives back the function that ends it. */
export function onInAppMessage(listener: (message: unknown) => void): () => void {
  const subscription = Braze.addListener('inAppMessageReceived', listener);
  return () => subscription.remove();
}

/** Listens to the service's push notifications; gives back the function that ends it. */
export function onPushEvent(listener: (event: PushEvent) => void): () => void {
  const subscription = Braze.addListener('pushNotificationEvent', ({ url }) =>
    listener({ url: url || undefined }),
  );
  return () => subscription.remove();
}

/** Lets the service ask whether it may send notifications; older systems don't ask. */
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
