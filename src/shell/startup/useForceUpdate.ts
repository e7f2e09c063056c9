import { CommonActions, useNavigation } from '@react-navigation/native';
import { compareVersions } from '#/foundation/compareVersions';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { flagsToArrive, getOptimizelyInstance } from '#/foundation/settings/getOptimizelyInstance';
import { ScreenNames } from '#/foundation/settings/screenNames';
import { versionString } from '#/foundation/texts/versionString';

/** Calls `onContinue` if the app is new enough, and otherwise opens the update screen. */
export function useForceUpdate(onContinue: () => void) {
  // `navigationRef` isn't ready this early.
  const navigation = useNavigation();

  const checkVersion = async () => {
    await flagsToArrive();
    const minimum = minimumVersion();
    // An unreadable minimum compares as NaN, which lets the app continue.
    const isTooOld = minimum !== undefined && compareVersions(versionString, minimum) < 0;
    if (isTooOld) navigation.dispatch(CommonActions.navigate(ScreenNames.FullScreenForceUpdateModal));
    else onContinue();
  };

  return { checkVersion };
}

/** Checked by hand, because loading the schema library would slow down every start. */
function minimumVersion(): string | undefined {
  const { forceUpdate } = featureFlags;
  if (!getOptimizelyInstance.isFeatureEnabled(forceUpdate)) return undefined;
  const { minimumVersions: versions } = getOptimizelyInstance.getFeatureVariables(forceUpdate);
  if (typeof versions !== 'object' || versions === null || !('android' in versions)) return undefined;
  return typeof versions.android === 'string' ? versions.android : undefined;
}
