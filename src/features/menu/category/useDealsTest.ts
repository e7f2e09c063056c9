import { useEffect } from 'react';
import { featureFlags } from '#/foundation/featureFlags';
import { getOptimizelyInstance } from '#/foundation/getOptimizelyInstance';
import { osType } from '#/foundation/osType';

/** Counts who opens the deals by a link, for an experiment whose two sides are alike. */
export function useDealsTest(isOpen: boolean): void {
  useEffect(() => {
    if (!isOpen) return;
    const { dealsAATestIOS, dealsAATestAndroid } = featureFlags;
    getOptimizelyInstance.decide(osType.isIos() ? dealsAATestIOS : dealsAATestAndroid);
  }, [isOpen]);
}
