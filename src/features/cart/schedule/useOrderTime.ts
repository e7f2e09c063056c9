import {
  DiningOccasion,
  isSessionEnded,
  useCreateCustomerCartMutation,
  useUpdateTipMutation,
} from 'client-core';
import { appCopy } from '#/foundation/texts/copy';
import { triggerMutationWrapper } from '#/foundation/triggerMutationWrapper';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { customAlertShow } from '#/ui/customAlert';

/** Changes the cart's requested time. The service requires creating the cart again for that. */
export function useOrderTime() {
  const storeNumber = useAppSelector(orderSelectors.storeNumberSelector) ?? '';
  const occasion = useAppSelector(orderSelectors.cartOccassionAsDiningOccasionSelector);
  const deliveryAddress = useAppSelector(orderSelectors.cartDeliveryAddressSelector);
  const tip = useAppSelector(orderSelectors.cartTip);
  const [createCustomerCart, { isLoading }] = useCreateCustomerCartMutation();
  const [updateTip, { isLoading: isUpdateTipLoading }] = useUpdateTipMutation();
  const { scheduleForLater } = appCopy.cart;

  return {
    isScheduleLoading: isLoading,
    isUpdateTipLoading,
    /** Without a time, the order is for as soon as possible. */
    handleScheduleAhead: (time?: Date): Promise<void> =>
      triggerMutationWrapper(
        createCustomerCart({
          storeNumber,
          occasion,
          ...(time && { requestedTime: time.toISOString() }),
          ...(occasion === DiningOccasion.DELIVERY && { deliveryAddress }),
        }),
        {
          // The tip was meant for the staff at the former time.
          onSuccess: () => void (tip && updateTip(0)),
          onError: (error) => {
            if (isSessionEnded(error)) return;
            customAlertShow({
              title: scheduleForLater.errorUpdatingScheduleForLaterTime,
              subTitle: scheduleForLater.errorUpdatingScheduleForLaterTimeDescription,
              redButtonText: scheduleForLater.errorUpdatingScheduleForLaterBackToCart,
              shouldShowTransparentButton: false,
              showAlertIcon: true,
            });
          },
        },
      ),
  };
}
