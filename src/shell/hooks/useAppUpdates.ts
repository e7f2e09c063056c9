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
import { rememberFollowedLink } from '#/shell/links/linkingConfig';
import { CustomStore, persistor } from '#/shell/store/store';
import appStateSelectors from '#/state/appStateSelectors';
import { useAppState } from '#/state/useAppState';

/** Where the customer has begun nothing that a new start would take from them. */
const restingPlaces: ReadonlySet<string | undefined> = new Set([
  undefined,
  ScreenNames.SplashScreen,
  ScreenNames.Home,
  ScreenNames.Menu,
]);

/**
 * Brings the newest script into the app whenever it comes to the foreground. While the customer builds, types or pays,
 * it waits for the next time, or the next start.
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
  // A renewed session is lost with the answer that brings it, and so is what goes into the cart.
  await Promise.allSettled(runningWrites());
  const place = navigationRef.current?.getCurrentRoute()?.name;
  // A guest may be joining from the order's sheet, and has just come back from the pages for it.
  const isWithOrder = appStateSelectors.isOrderCoveringScreensSelector(CustomStore.getState());
  if (!restingPlaces.has(place) || isWithOrder || runningWrites().length > 0) return;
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
