import { contentCards } from '#/platform/browser/contentCards';
import { hears, recorder } from '#/platform/browser/recorded';
import type * as phone from '#/platform/marketing';

const told = recorder<typeof phone>('marketing');

export const changeUser = told('changeUser', async () => undefined);
export const getUserId = told('getUserId', async () => undefined);
export const setProfile = told('setProfile');
export const setAttribute = told('setAttribute');
export const recordEvent = told('recordEvent');
export const onInAppMessage = hears<unknown>('marketing.inAppMessage');
export const onPushEvent = hears<phone.PushEvent>('marketing.pushEvent');
export const getStartPushLink = told('getStartPushLink', async () => undefined);
export const requestPushPermission = told('requestPushPermission');
export const setPushSubscription = told('setPushSubscription');
export const registerPushToken = told('registerPushToken');

/** Remembers which cards were seen and dismissed until the page is reloaded. */
let cards = contentCards;

export const getContentCards = told('getContentCards', async () => cards);
export const refreshContentCards = told('refreshContentCards');
export const recordCardSeen = changingCard('recordCardSeen', { viewed: true });
export const recordCardPressed = changingCard('recordCardPressed', { clicked: true });
export const dismissCard = changingCard('dismissCard', { dismissed: true });

function changingCard(
  call: 'recordCardSeen' | 'recordCardPressed' | 'dismissCard',
  change: Partial<(typeof cards)[number]>,
) {
  const tell = told(call);
  return (id: string) => {
    tell(id);
    cards = cards
      .map((card) => (card.id === id ? { ...card, ...change } : card))
      .filter(({ dismissed }) => !dismissed);
  };
}
