import { useEffect, useEffectEvent } from 'react';
import { errorRecord } from '#/foundation/reporting/errorRecord';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import * as monitoring from '#/platform/monitoring';
import * as rum from '#/platform/realUserMonitoring';
import { checkForUpdate, downloadUpdate, reloadApp, useIsUpdateWaiting } from '#/platform/updates';
import { useAppState } from '#/state/useAppState';

/** Brings the newest script into the app whenever it comes to the foreground. */
export function useAppUpdates(): void {
  const { appState } = useAppState();
  const isUpdateWaiting = useIsUpdateWaiting();

  const update = useEffectEvent(async () => {
    try {
      if (isUpdateWaiting) return await reloadApp();
      if (!(await checkForUpdate())) return;
      await downloadUpdate();
      await reloadApp();
    } catch (error) {
      report(error);
    }
  });

  useEffect(() => {
    if (appState === 'active') void update();
  }, [appState]);
}

function report(error: unknown): void {
  const message = JSON.stringify(errorRecord(error));
  rum.reportError(new Error(message));
  rum.recordSpan('otaUpdatingError', { component: 'otaUpdateCheckError', 'workflow.name': message });
  monitoring.recordEvent('TollanAppEvent', 'otaUpdatingError', { otaUpdateCheckError: message });
  recordAppError({ file: 'useAppUpdates', location: 'doUpdateCheck', message });
}
