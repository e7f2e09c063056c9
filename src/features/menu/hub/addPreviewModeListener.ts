import { CoreConfigActions, menuApiContentGateway } from 'client-core';
import type { StartAppListening } from '#/state/startAppListening';

/** Previewed items come into the menu, and go from it, with the next request. */
export function addPreviewModeListener(startListening: StartAppListening) {
  startListening({
    actionCreator: CoreConfigActions.setIsPreviewMode,
    effect: (_action, { dispatch }) => {
      dispatch(menuApiContentGateway.util.invalidateTags(['Menu']));
    },
  });
}
