import { createListenerMiddleware } from '@reduxjs/toolkit';
import { addCartExpiredListener } from '#/features/cart/addCartExpiredListener';
import { addCartListeners } from '#/features/cart/addCartListeners';
import { addMessagesListener } from '#/features/marketing/addMessagesListener';
import { addMenuHubListeners } from '#/features/menu/hub/addMenuHubListeners';
import { addPreviewModeListener } from '#/features/menu/hub/addPreviewModeListener';
import type { StartAppListening } from '#/state/startAppListening';

export const listenerMiddleware = createListenerMiddleware();
export const startAppListening = listenerMiddleware.startListening as StartAppListening;

for (const addListeners of [
  addCartExpiredListener,
  addPreviewModeListener,
  addCartListeners,
  addMenuHubListeners,
  addMessagesListener,
]) {
  addListeners(startAppListening);
}
