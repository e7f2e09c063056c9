import { type Customer, customerApiAccount } from 'client-core';
import { useGoBack } from '#/navigation/useGoBack';
import { showToast, type ToastRequest } from '#/platform/toast';
import { useCustomDispatch } from '#/state/storeHooks';
import { useOneAtATime } from '#/state/useOneAtATime';
import { confirmChange } from './confirmChange';

/** Saves the customer's profile and shows the result. Leaves the screen on success. */
export function useUpdateCustomerInfo() {
  const dispatch = useCustomDispatch();
  const { isRunning, run } = useOneAtATime();
  const { goBack } = useGoBack();

  const save = async (values: Partial<Customer>): Promise<void> => {
    const { updateCustomerInfo } = customerApiAccount.endpoints;
    const isSaved = await dispatch(
      confirmChange(
        dispatch(updateCustomerInfo.initiate(values, { track: false })),
        // Only these two can be changed.
        ({ firstName, lastName }) => firstName === values.firstName && lastName === values.lastName,
      ),
    );
    if (isSaved === undefined) return;
    if (isSaved) goBack();
    showToast({ ...(isSaved ? success : failure), props: { dismissable: true } });
  };

  return {
    isLoading: isRunning,
    handleUpdateCustomerInfo: (values: Partial<Customer>): void => void run(() => save(values)),
  };
}

const success: ToastRequest = {
  type: 'successToast',
  text1: 'Sweet Success ✨',
  text2: 'Your profile was successfully updated.',
};

const failure: ToastRequest = {
  type: 'errorToast',
  text1: 'Uh oh! Something went wrong',
  text2: 'Profile not updated, please try again',
};
