import { appCopy } from '#/foundation/texts/copy';

const { storeInfo } = appCopy.localization;

/** The banner's text about the store's current status. */
export function bannerStatus({
  isMenuFetching,
  isCheckoutPossible,
  hasLoadError,
  hasStore,
  storeStatus,
}: {
  isMenuFetching: boolean;
  isCheckoutPossible: boolean;
  hasLoadError: boolean;
  hasStore: boolean;
  /** The store's status for the occasion. */
  storeStatus: string;
}): string {
  if (isMenuFetching) return appCopy.menu.loadingMenu;
  if (!isCheckoutPossible && !hasLoadError) return storeInfo.closedScheduleAheadUnavailable;
  if (!hasStore) return `${storeInfo.deliveryUnavailable} - ${storeInfo.carryoutOnly}`;
  return storeStatus;
}
