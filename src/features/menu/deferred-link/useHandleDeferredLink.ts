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

/** Part of the links with which the development tools start the app. */
const developmentLauncher = 'expo-development-client';

/** Follows the link that was waiting for the menu to load. */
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
    // Reported here, because these links aren't opened through the system, where `onReceiveURL` would report them.
    reportCampaign(link);
    if (isPromoLink(link)) void handleApplyCode(decodePart(parsePromoCodeFromDeepLink(pathOf(link))), true);
  });

  useEffect(() => {
    if (!loadingComplete) return;
    // From now on, links are followed immediately.
    if (isColdStart) dispatch(setColdStart(false));
    if (heldLink && hasCart && !heldLink.includes(developmentLauncher)) follow(heldLink);
  }, [loadingComplete, heldLink, hasCart, isColdStart, dispatch]);
}
