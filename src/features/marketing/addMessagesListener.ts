import type { StartAppListening } from '#/state/startAppListening';
import { brazeApi } from './brazeApi';
import { changeAuthUser } from './changeAuthUser';

/**
 * Members only get their messages once the marketing service knows who they are. If their record didn't load at sign-in,
 * it is requested again whenever the app looks for messages.
 */
export function addMessagesListener(startListening: StartAppListening) {
  startListening({
    matcher: brazeApi.endpoints.getAndSortContentCards.matchFulfilled,
    effect: async (_action, { dispatch, getState }) => {
      const { appState, customer } = getState();
      const isMember = Boolean(customer.authToken) && !customer.isGuest;
      if (isMember && !appState.marketingId) await dispatch(changeAuthUser());
    },
  });
}
