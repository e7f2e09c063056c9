import { useEffect } from 'react';
import { osType } from '#/foundation/osType';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { getOptimizelyInstance } from '#/foundation/settings/getOptimizelyInstance';

/** Runs an A/A test (both variants are the same) for customers who open the deals through a link. */
export function useDealsTest(isOpen: boolean): void {
  useEffect(() => {
    if (!isOpen) return;
    const { dealsAATestIOS, dealsAATestAndroid } = featureFlags;
    getOptimizelyInstance.decide(osType.isIos() ? dealsAATestIOS : dealsAATestAndroid);
  }, [isOpen]);
}
