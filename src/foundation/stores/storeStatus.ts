import { DiningOccasion, type Store } from 'client-core';
import { formatTime, isStoreOpen } from './storeHours';
import { colors } from '../look/colors';
import { appCopy } from '../texts/copy';

export type OccasionStatus = {
  status: string;
  color: string;
  /** Only while the store is closed for the occasion. */
  closedStatus?: string;
};

const { storeInfo } = appCopy.localization;
const grey = colors.neutral.black500;

export function getCarryoutStatus(
  store: Store | null | undefined,
  scheduleAheadDisabled = false,
): OccasionStatus {
  const carryout = servedOccasion(store, DiningOccasion.CARRYOUT);
  if (!store || !carryout) return { status: storeInfo.carryoutStatusUnavailable, color: grey };

  const { isOpen, isOpeningSoon, isClosingSoon, closingTime } = isStoreOpen(store, DiningOccasion.CARRYOUT);
  if (isOpeningSoon) return { status: storeInfo.opensSoon, color: colors.success.green500 };
  if (!isOpen) return closed(Boolean(store.allowsFutureOrders) && !scheduleAheadDisabled);

  const ready = `${storeInfo.readyIn} ${carryout.serviceTime || 15} ${appCopy.minutes}`;
  return isClosingSoon && closingTime
    ? {
        status: `${ready} - ${storeInfo.closesAt} ${formatTime(closingTime)}`,
        color: colors.warning.orange500,
      }
    : { status: ready, color: colors.success.green500 };
}

export function getDeliveryStatus(store: Store | null | undefined): OccasionStatus {
  if (!store) return { status: storeInfo.deliveryStatusUnavailable, color: grey };

  const delivery = servedOccasion(store, DiningOccasion.DELIVERY);
  if (delivery) {
    if (!isStoreOpen(store, DiningOccasion.DELIVERY).isOpen) return closed(Boolean(store.allowsFutureOrders));
    const minutes = delivery.serviceTime || 30;
    const low = minutes > 5 ? minutes - 5 : minutes;
    return { status: `ETA ${low}-${minutes + 5} Mins`, color: colors.success.green700 };
  }

  const carryout = store.occasions?.find(isFor(DiningOccasion.CARRYOUT));
  if (!carryout) return { status: storeInfo.deliveryUnavailable, color: grey };
  return {
    status: carryout.serviceTime ? `${storeInfo.deliveryUnavailable} - ${storeInfo.carryoutOnly}` : '',
    color: grey,
  };
}

function closed(canScheduleAhead: boolean): OccasionStatus {
  return {
    status: canScheduleAhead ? storeInfo.closedScheduleAheadOnly : storeInfo.closedScheduleAheadUnavailable,
    color: grey,
    closedStatus: storeInfo.storeClosed,
  };
}

/** The store's entry for an occasion that it also has hours for. */
function servedOccasion(store: Store | null | undefined, occasion: string) {
  return store?.hours?.some(isFor(occasion)) ? store.occasions?.find(isFor(occasion)) : undefined;
}

function isFor(occasion: string) {
  return ({ occasionId }: { occasionId: string }) => occasionId.toUpperCase() === occasion;
}
