import type * as phone from '#/platform/marketing';
import { hears, recorder } from '#/platform/recorded';

const told = recorder<typeof phone>('marketing');

export const changeUser = told('changeUser');
export const setProfile = told('setProfile');
export const setAttribute = told('setAttribute');
export const recordEvent = told('recordEvent');
export const getContentCards = told('getContentCards', async () => []);
export const refreshContentCards = told('refreshContentCards');
export const recordCardSeen = told('recordCardSeen');
export const recordCardPressed = told('recordCardPressed');
export const dismissCard = told('dismissCard');
export const onInAppMessage = hears<unknown>('marketing.inAppMessage');
export const onPushEvent = hears<phone.PushEvent>('marketing.pushEvent');
export const setPushSubscription = told('setPushSubscription');
export const registerPushToken = told('registerPushToken');
export const getStartLink = told('getStartLink', async () => undefined);
