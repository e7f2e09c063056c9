import { useEffect } from 'react';
import { osType } from '#/foundation/osType';
import { reportCaught } from '#/foundation/reporting/errorReporting';
import { buildKeys } from '#/platform/settings';
import { startSurveys } from '#/platform/surveys';
import { setIsMedalliaInitialized } from '#/state/appStateSlice';
import { useCustomDispatch } from '#/state/storeHooks';

/** Starts the in-app surveys. */
export function useInitializeMedallia(): void {
  const dispatch = useCustomDispatch();
  useEffect(() => {
    void start().then((isReady) => dispatch(setIsMedalliaInitialized(isReady)));
  }, [dispatch]);
}

/** Error codes after which the service still works. */
const harmlessCodes = ['10030', '10032'];

async function start(): Promise<boolean> {
  try {
    return await startSurveys(osType.isIos() ? buildKeys.MEDALLIA_IOS : buildKeys.MEDALLIA_ANDROID);
  } catch (failure) {
    const message = failure instanceof Error ? failure.message : String(failure);
    if (harmlessCodes.some((code) => message.includes(code))) return true;
    reportCaught(failure);
    return false;
  }
}
