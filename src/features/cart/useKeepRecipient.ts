import { type CartRecipient, type Customer, useUpdateCartRecipientMutation } from 'client-core';
import { useEffect } from 'react';
import { useGetCustomerInfo } from '#/features/account/session/useGetCustomerInfo';

/** Keeps the cart's recipient in step with the profile of a signed-in customer. */
export function useKeepRecipient(): void {
  const { data: customer } = useGetCustomerInfo();
  const [updateCartRecipient] = useUpdateCartRecipientMutation();
  const { email, firstName, lastName, phoneNumber } = recipientOf(customer) ?? {};

  useEffect(() => {
    if (!email || !firstName || !lastName || !phoneNumber) return;
    void updateCartRecipient({ email, firstName, lastName, phoneNumber });
  }, [email, firstName, lastName, phoneNumber, updateCartRecipient]);
}

/** Nothing for a customer whose profile lacks something. */
export function recipientOf(customer?: Customer): Required<CartRecipient> | undefined {
  const { email, firstName, lastName, phone, phoneExtension } = customer ?? {};
  if (!email || !firstName || !lastName || !phone) return undefined;
  const phoneNumber = (phone.startsWith('+1') ? '' : '+1') + phone;
  return {
    email,
    firstName,
    lastName,
    phoneNumber: phoneExtension ? `${phoneNumber}x${phoneExtension}` : phoneNumber,
  };
}
