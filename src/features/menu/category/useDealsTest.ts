import { useEffect } from 'react';
import { osType } from '#/foundation/osType';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { getOptimizelyInstance } from '#/foundation/settings/getOptimizelyInstance';

/** Counts who opens the deals by a link, for an experiment whose two sides are alike. */
export function useDealsTest(isOpen: boolean): void {
  useEffect(() => {
    if (!isOpen) return;
    const { dealsAATestIOS, dealsAATestAndroid } = featureFlags;
    getOptimizelyInstance.decide(osType.isIos() ? dealsAATestIOS : dealsAATestAndroid);
  }, [isOpen]);
}
