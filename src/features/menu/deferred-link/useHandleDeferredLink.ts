import { useEffect, useEffectEvent } from 'react';
import { reportCampaign } from '#/analytics/reportCampaign';
import { usePromoCodes } from '#/features/cart/promo-codes/usePromoCodes';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { decodePart, isPromoLink, leadsSomewhere, pathOf } from '#/navigation/linkParts';
import { openLink } from '#/platform/links';
import appStateSelectors from '#/state/appStateSelectors';
import { setColdStart, setDeepLinkLoading, setDeferedDeepLink } from '#/state/appStateSlice';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';

/** Marks the links by which the development tools start the app. */
const developmentLauncher = 'expo-development-client';

/** Follows the link that was held until the menu had loaded. */
export function useHandleDeferredLink(loadingComplete: boolean): void {
  const dispatch = useCustomDispatch();
  const heldLink = useAppSelector(appStateSelectors.deferedDeepLinkSelector);
  const isColdStart = useAppSelector(appStateSelectors.isColdStartSelector);
  const hasCart = useAppSelector(orderSelectors.isLocalizedSelector);
  const { handleApplyCode, parsePromoCodeFromDeepLink } = usePromoCodes();

  const follow = useEffectEvent((link: string) => {
    dispatch(setDeferedDeepLink(undefined));
    if (leadsSomewhere(link) && !isPromoLink(link)) {
      dispatch(setDeepLinkLoading(true));
      openLink(link).catch((error: unknown) => {
        dispatch(setDeepLinkLoading(false));
        recordAppError({ file: 'Linking', location: 'useHandleDeferredLink', message: error });
      });
      return;
    }
    // The others don't come back as links that reach the running app, where campaigns are reported.
    reportCampaign(link);
    if (isPromoLink(link)) void handleApplyCode(decodePart(parsePromoCodeFromDeepLink(pathOf(link))), true);
  });

  useEffect(() => {
    if (!loadingComplete) return;
    // From now on links are followed as they arrive.
    if (isColdStart) dispatch(setColdStart(false));
    if (heldLink && hasCart && !heldLink.includes(developmentLauncher)) follow(heldLink);
  }, [loadingComplete, heldLink, hasCart, isColdStart, dispatch]);
}
