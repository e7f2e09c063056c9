import { type Customer, useUpdateCustomerInfoMutation } from 'client-core';
import { triggerMutationWrapper } from '#/foundation/triggerMutationWrapper';
import { useGoBack } from '#/navigation/useGoBack';
import { showToast } from '#/platform/toast';
import { ToastType } from '#/ui/ToastType';

/** Saves the customer's profile, tells how it went, and leaves the screen when it went well. */
export function useUpdateCustomerInfo() {
  const [updateCustomerInfo, { isLoading }] = useUpdateCustomerInfoMutation();
  const { goBack } = useGoBack();

  const handleUpdateCustomerInfo = (values: Partial<Customer>): void => {
    void triggerMutationWrapper(updateCustomerInfo(values), {
      onSuccess: () => {
        goBack();
        showToast({
          type: ToastType.successToast,
          text1: 'Sweet Success ✨',
          text2: 'Your profile was successfully updated.',
          props: { dismissable: true },
        });
      },
      onError: () =>
        showToast({
          type: ToastType.errorToast,
          text1: 'Uh oh! Something went wrong',
          text2: 'Profile not updated, please try again',
          props: { dismissable: true },
        }),
    });
  };

  return { isLoading, handleUpdateCustomerInfo };
}
