import {
  type CartDeliveryAddress,
  currentSession,
  type CustomerAddress,
  customerApiAddress,
  DiningOccasion,
  storeApiLocalization,
  type StoreSearchPayload,
} from 'client-core';
import { useEffect, useRef } from 'react';
import { useAnalytics } from '#/analytics/useAnalytics';
import { endInTime } from '#/foundation/endInTime';
import { analyticsUtils } from '#/foundation/reporting/analyticsUtils';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { openScreen } from '#/navigation/navigationRef';
import { recordBreadcrumb } from '#/platform/monitoring';
import { showToast } from '#/platform/toast';
import { setDeliveryLocalizationInfo, setOccasion, setStoreIsOpening } from '#/state/appStateSlice';
import customerSelectors from '#/state/customerSelectors';
import { useAppSelector, useAppStore } from '#/state/storeHooks';
import { useGetCustomerInfo } from '#/state/useGetCustomerInfo';
import { useOneAtATime } from '#/state/useOneAtATime';
import { screenAlertShow } from '#/ui/screenAlert';
import { DeliveryAddressActions } from './deliveryAddressActions';
import {
  deliveryErrorToast,
  deletionErrorToast,
  isBareServerError,
  isOutOfRangeStoreSearchError,
  isUnknownAddress,
  lastAddressToast,
} from './deliveryErrors';
import { deliverySearchOf } from './deliverySearch';
import { saveAddress, showEdited } from './saveAddress';
import { type LocalizationCallbacks, type StoreOpening, useStoreOpening } from '../useStoreOpening';

export { DeliveryAddressActions };

type DeliveryLocalization = Pick<
  StoreOpening,
  'store' | 'callbacks' | 'isAutoLocalization' | 'requestedTime'
> & {
  storeSearchPayload: StoreSearchPayload;
  address: CartDeliveryAddress;
};

type Submit = Exclude<DeliveryAddressActions, 'SEARCH'>;

/** Finds the store that delivers to an address and opens its menu. Also manages the customer's saved addresses. */
export function useDeliveryLocalization() {
  const { dispatch, getState } = useAppStore();
  const { logSelectStore } = useAnalytics();
  const { data: customer } = useGetCustomerInfo();
  const { openStore } = useStoreOpening();
  const { isRunning, run } = useOneAtATime();
  const hasTriedToAdd = useRef(false);

  const authToken = useAppSelector(customerSelectors.authTokenSelector);
  useEffect(
    () =>
      recordBreadcrumb('component rendered', {
        component_name: 'useDeliveryLocalization',
        authTokenPresent: Boolean(authToken),
      }),
    [authToken],
  );

  const localizeForDelivery = ({
    store,
    address,
    storeSearchPayload,
    ...opening
  }: DeliveryLocalization): Promise<void> => {
    const deliveryAddress = { ...address, countryCode: 'US' };
    return openStore({
      ...opening,
      store,
      occasion: DiningOccasion.DELIVERY,
      deliveryAddress,
      rememberChoice: () => {
        logSelectStore({
          ...analyticsUtils.transformSelectStoreParams(store),
          occasion: DiningOccasion.DELIVERY,
          localized: true,
        });
        const { googlePlace } = getState().appState;
        dispatch(setDeliveryLocalizationInfo({ store, storeSearchPayload, googlePlace, deliveryAddress }));
      },
    });
  };

  const submit = async (address: CustomerAddress, action: Submit, callbacks?: LocalizationCallbacks) => {
    const session = currentSession();
    const storeSearchPayload = deliverySearchOf(address);
    const { storeSearch } = storeApiLocalization.endpoints;
    const { data: stores, error: searchError } = await endInTime(
      dispatch(storeSearch.initiate(storeSearchPayload, { track: false })),
    );
    if (session.aborted) return;
    const store = stores?.[0];
    if (!stores || (!store && action === DeliveryAddressActions.LOCALIZE)) {
      tellOfFailedSearch(searchError ?? 'The store search has found nothing.', address);
      return callbacks?.onError?.();
    }

    if (action === DeliveryAddressActions.EDIT) {
      const { editCustomerAddress } = customerApiAddress.endpoints;
      const { error } = await endInTime(dispatch(editCustomerAddress.initiate(address, { track: false })));
      if (session.aborted) return;
      if (error) return tellOfFailure(action, error);
      dispatch(showEdited(address));
      return goHome();
    }
    if (action === DeliveryAddressActions.ADD) {
      const isFirstTry = !hasTriedToAdd.current;
      hasTriedToAdd.current = true;
      const error = await dispatch(saveAddress({ ...address, phone: placeholderPhone }, isFirstTry));
      if (session.aborted) return;
      if (error || !store) return tellOfFailure(action, error ?? 'No store delivers to the saved address.');
    }
    if (store) await localizeForDelivery({ store, address, storeSearchPayload, callbacks });
  };

  const tellOfFailedSearch = (error: unknown, { address1 }: CustomerAddress) => {
    recordAppError({
      file: 'useDeliveryLocalization',
      location: 'handleAddressSubmit',
      message: error,
    });
    if (!isOutOfRangeStoreSearchError(error)) {
      if (isBareServerError(error)) goHome();
      return tellOfFailure(DeliveryAddressActions.SEARCH, error, address1);
    }
    const { title, subTitle, switchToCarryout, close } = appCopy.localization.outOfRangeError;
    screenAlertShow({
      title,
      subTitle,
      redButtonText: switchToCarryout,
      transparentButtonText: close,
      onRedButtonPress: () => {
        dispatch(setOccasion(DiningOccasion.CARRYOUT));
        goHome();
      },
    });
  };

  const remove = async (addressId: string, setVisible: (isVisible: boolean) => void) => {
    const session = currentSession();
    const { deleteCustomerAddress } = customerApiAddress.endpoints;
    const { error } = await endInTime(dispatch(deleteCustomerAddress.initiate(addressId, { track: false })));
    if (session.aborted) return;
    // An earlier press may have deleted it already, if only the answer was lost.
    if (!error || isUnknownAddress(error)) return goHome();
    setVisible(false);
    showToast(deletionErrorToast(error));
  };

  /** Ignores presses while something is running, also on other controls that choose a store. */
  const runAlone = (work: () => Promise<void>) =>
    run(async () => {
      dispatch(setStoreIsOpening(true));
      await work().finally(() => dispatch(setStoreIsOpening(false)));
    });

  return {
    localizeForDelivery,
    handleAddressSubmit: (address: CustomerAddress, action: Submit, callbacks?: LocalizationCallbacks) =>
      runAlone(() => submit(address, action, callbacks)),
    /** `setVisible` hides the confirmation. */
    handleDeleteAddress: async (addressId: string, setVisible: (isVisible: boolean) => void) => {
      const [first, ...others] = customer?.customerAddresses ?? [];
      // Compares the ids, because this address may already be deleted and the remaining one be another.
      if (first?.addressId === addressId && others.length === 0) {
        setVisible(false);
        return showToast(lastAddressToast);
      }
      if (addressId) await runAlone(() => remove(addressId, setVisible));
    },
    isSubmitting: isRunning,
  };
}

/** Sent with new addresses in place of the customer's own number. */
const placeholderPhone = '2222222222';

const goHome = () => openScreen(Navigators.LandingNavigator, ScreenNames.Home);

function tellOfFailure(action: DeliveryAddressActions, error: unknown, address1?: string) {
  recordAppError({
    file: 'useDeliveryLocalization',
    location: 'handleDeliveryErrorToast',
    message: error,
  });
  showToast(deliveryErrorToast(action, error, address1));
}
