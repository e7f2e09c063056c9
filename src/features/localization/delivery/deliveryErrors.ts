import { type ErrorActionPayload, isErrorActionPayload } from '#/foundation/errorGuards';
import { stringUtils } from '#/foundation/texts/stringUtils';
import type { ToastRequest } from '#/platform/toast';
import type { DeliveryAddressActions } from './deliveryAddressActions';

export const StoreSearchError = { NotFound: 'NotFound' } as const;
export type StoreSearchError = (typeof StoreSearchError)[keyof typeof StoreSearchError];

type DeliveryFormError = ErrorActionPayload & { data: { errorCode: string } };

/** Whether the service refused an address and gave an error code. */
export const isDeliveryFormErrorData = (error: unknown): error is DeliveryFormError =>
  isErrorActionPayload(error) && error.data.errorCode !== undefined;

/** Whether no store delivers to the address. */
export const isOutOfRangeStoreSearchError = (error: unknown): boolean =>
  isErrorActionPayload(error) && error.status === 404 && error.data.errorCode === StoreSearchError.NotFound;

/** Whether the store search failed without a reason. */
export const isBareServerError = (error: unknown): boolean =>
  isDeliveryFormErrorData(error) && error.data.errorCode === 'undefined' && error.status === 500;

/** The toast for an address that can't be saved, changed or delivered to. */
export function deliveryErrorToast(
  action: DeliveryAddressActions,
  error: unknown,
  address1?: string,
): ToastRequest {
  return { type: 'errorToast', ...textsOf(action, error, address1) };
}

const longer = 8000;

function textsOf(action: DeliveryAddressActions, error: unknown, address1?: string) {
  if (action === 'EDIT') {
    return {
      text1: 'Address Changes Not Saved',
      text2: 'Something went wrong while updating this address.',
    };
  }
  const place = address1 ? stringUtils.capitalizeEachWord(address1) : 'this address';
  const general = {
    text1: 'Oops.. something went wrong',
    text2: `Something went wrong while localizing with ${place}`,
  };
  if (action === 'LOCALIZE' || !isDeliveryFormErrorData(error)) return general;
  if (action === 'ADD') return refusedAddress(error.data);
  const reason = refusedSearch(error, stringUtils.capitalizeEachWord(place));
  return {
    ...(reason ? { text1: 'Delivery Unavailable', text2: reason } : general),
    visibilityTime: longer,
  };
}

function refusedAddress({ errorCode, message }: DeliveryFormError['data']) {
  const text1 = 'Address Not Added';
  return errorCode === '0507' && message.includes('address1') && message.includes('25 characters or less')
    ? {
        text1,
        text2: 'Street address is too long (check line 1). Must be 25 characters or less.',
        visibilityTime: longer,
      }
    : { text1, text2: 'Something went wrong while adding this address.' };
}

function refusedSearch(error: DeliveryFormError, place: string): string | undefined {
  const { errorCode } = error.data;
  const lookingUp = 'Something went wrong while looking up nearby delivery stores';
  if (errorCode === '0701') return `${lookingUp}. Please check the saved address.`;
  if (errorCode === '0703') return `Delivery isn't available to ${place}, no delivery store found.`;
  return isBareServerError(error) ? `${lookingUp} to ${place}.` : undefined;
}

const notDeleted: ToastRequest = { type: 'errorToast', text1: 'Address Not Deleted' };

export const lastAddressToast = { ...notDeleted, text2: 'You must have at least one address saved.' };

export const deletionErrorToast = (error: unknown): ToastRequest =>
  isDeliveryFormErrorData(error) && error.data.errorCode === '0387'
    ? {
        ...notDeleted,
        text2:
          'Cannot delete your primary address. Please set another address as primary, then try deleting this one after.',
        visibilityTime: longer,
      }
    : { ...notDeleted, text2: 'Something went wrong while deleting this address.' };

/** Whether the address no longer exists in the account. */
export const isUnknownAddress = (error: unknown): boolean =>
  isErrorActionPayload(error) && error.status === 404;
