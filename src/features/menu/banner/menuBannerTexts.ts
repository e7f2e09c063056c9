import { appCopy } from '#/foundation/texts/copy';

const { storeInfo } = appCopy.localization;

/** What the store can do right now, as the banner says it. */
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
  /** The store's own line for the occasion. */
  storeStatus: string;
}): string {
  if (isMenuFetching) return appCopy.menu.loadingMenu;
  if (!isCheckoutPossible && !hasLoadError) return storeInfo.closedScheduleAheadUnavailable;
  if (!hasStore) return `${storeInfo.deliveryUnavailable} - ${storeInfo.carryoutOnly}`;
  return storeStatus;
}
