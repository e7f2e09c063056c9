import { CommonActions, useNavigation } from '@react-navigation/native';
import { compareVersions } from '#/foundation/compareVersions';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { flagsToArrive, getOptimizelyInstance } from '#/foundation/settings/getOptimizelyInstance';
import { ScreenNames } from '#/foundation/settings/screenNames';
import { versionString } from '#/foundation/texts/versionString';

/** Goes on only with an app that is new enough; an older one is left on the update screen. */
export function useForceUpdate(onContinue: () => void) {
  // The splash screen's own: the handle for code outside screens isn't ready yet.
  const navigation = useNavigation();

  const checkVersion = async () => {
    await flagsToArrive();
    const minimum = minimumVersion();
    // A minimum that can't be read compares as neither older nor newer.
    const isTooOld = minimum !== undefined && compareVersions(versionString, minimum) < 0;
    if (isTooOld) navigation.dispatch(CommonActions.navigate(ScreenNames.FullScreenForceUpdateModal));
    else onContinue();
  };

  return { checkVersion };
}

/** Checked by hand: the library for schemas would hold up every start. */
function minimumVersion(): string | undefined {
  const { forceUpdate } = featureFlags;
  if (!getOptimizelyInstance.isFeatureEnabled(forceUpdate)) return undefined;
  const { minimumVersions: versions } = getOptimizelyInstance.getFeatureVariables(forceUpdate);
  if (typeof versions !== 'object' || versions === null || !('android' in versions)) return undefined;
  return typeof versions.android === 'string' ? versions.android : undefined;
}
