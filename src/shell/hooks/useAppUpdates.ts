import { customerApi, korvuApi, orderApi } from 'client-core';
import { useEffect, useEffectEvent } from 'react';
import { brevaroAuthApi } from '#/features/account/session/brevaroAuthApi';
import { errorRecord } from '#/foundation/reporting/errorRecord';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { ScreenNames } from '#/foundation/settings/screenNames';
import { navigationRef } from '#/navigation/navigationRef';
import * as monitoring from '#/platform/monitoring';
import * as rum from '#/platform/realUserMonitoring';
import { checkForUpdate, downloadUpdate, reloadApp, useIsUpdateWaiting } from '#/platform/updates';
import appStateSelectors from '#/state/appStateSelectors';
import checkoutSelectors from '#/state/checkoutSelectors';
import { useAppState } from '#/state/useAppState';
import { rememberFollowedLink } from '../links/linkingConfig';
import { CustomStore, persistor } from '../store/store';

/** The screens on which a restart loses nothing that the customer has begun. */
const restingPlaces: ReadonlySet<string | undefined> = new Set([
  undefined,
  ScreenNames.SplashScreen,
  ScreenNames.Home,
  ScreenNames.Menu,
]);

/**
 * Installs over-the-air updates when the app comes to the foreground. While the customer is building, typing or paying,
 * the update waits for the next time.
 */
export function useAppUpdates(): void {
  const { appState } = useAppState();
  const isUpdateWaiting = useIsUpdateWaiting();

  const update = useEffectEvent(async () => {
    try {
      if (!isUpdateWaiting) {
        if (!(await checkForUpdate())) return;
        await downloadUpdate();
      }
      await reloadAtRest();
    } catch (error) {
      report(error);
    }
  });

  useEffect(() => {
    if (appState === 'active') void update();
  }, [appState]);
}

async function reloadAtRest(): Promise<void> {
  // A restart would lose the answers of running requests: a renewed session, or an item for the cart.
  await Promise.allSettled(runningWrites());
  const state = CustomStore.getState();
  const isBusy =
    !restingPlaces.has(navigationRef.current?.getCurrentRoute()?.name) ||
    // A customer may leave the checkout before the order is answered.
    checkoutSelectors.isPlacingOrderSelector(state) ||
    // A guest may just be coming back from the sign-up pages that the order's sheet opened.
    appStateSelectors.isOrderCoveringScreensSelector(state) ||
    // The link that brought the app to the foreground may still be checking its product.
    appStateSelectors.deepLinkLoadingSelector(state) ||
    runningWrites().length > 0;
  if (isBusy) return;
  await persistor.flush();
  await rememberFollowedLink();
  await reloadApp();
}

const runningWrites = () =>
  [brevaroAuthApi, customerApi, korvuApi, orderApi].flatMap((api) =>
    CustomStore.dispatch(api.util.getRunningMutationsThunk()),
  );

function report(error: unknown): void {
  const message = JSON.stringify(errorRecord(error));
  rum.reportError(new Error(message));
  rum.recordSpan('otaUpdatingError', { component: 'otaUpdateCheckError', 'workflow.name': message });
  monitoring.recordEvent('TollanAppEvent', 'otaUpdatingError', { otaUpdateCheckError: message });
  recordAppError({ file: 'useAppUpdates', location: 'doUpdateCheck', message });
}
