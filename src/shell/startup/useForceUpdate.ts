import { z } from 'zod';
import { compareVersions } from '#/foundation/compareVersions';
import { featureFlags } from '#/foundation/featureFlags';
import { ScreenNames } from '#/foundation/screenNames';
import { versionString } from '#/foundation/versionString';
import { useDecision } from '#/platform/experiments';
import { navigationRef } from '#/shell/navigationRef';

const updateVariables = z.object({ minimumVersions: z.object({ android: z.string() }) });

/** Goes on only with an app that is new enough; an older one is left on the update screen. */
export function useForceUpdate(onContinue: () => void) {
  const [{ enabled, variables }] = useDecision(featureFlags.forceUpdate, { autoUpdate: true });
  const minimum = updateVariables.safeParse(variables).data?.minimumVersions.android;

  const checkVersion = () => {
    // A minimum that can't be read compares as neither older nor newer.
    const isTooOld = enabled && minimum !== undefined && compareVersions(versionString, minimum) < 0;
    if (isTooOld) navigationRef.current?.navigate(ScreenNames.FullScreenForceUpdateModal);
    else onContinue();
  };

  return { checkVersion };
}
