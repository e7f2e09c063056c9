import { CoreConfigActions, menuApiContentGateway } from 'client-core';
import type { StartAppListening } from '#/state/startAppListening';

/** Reloads the menu when the preview mode changes. */
export function addPreviewModeListener(startListening: StartAppListening) {
  startListening({
    actionCreator: CoreConfigActions.setIsPreviewMode,
    effect: (_action, { dispatch }) => {
      dispatch(menuApiContentGateway.util.invalidateTags(['Menu']));
    },
  });
}
