import { type CartRecipient, type Customer, useUpdateCartRecipientMutation } from 'client-core';
import { useEffect, useEffectEvent } from 'react';
import { useAppSelector } from '#/state/storeHooks';
import { useGetCustomerInfo } from '#/state/useGetCustomerInfo';

/** Keeps the cart's recipient in sync with the member's profile. */
export function useKeepRecipient(): void {
  const { data: customer } = useGetCustomerInfo();
  const [updateCartRecipient] = useUpdateCartRecipientMutation();
  const { email, firstName, lastName, phoneNumber } = recipientOf(customer) ?? {};

  const known = useAppSelector(({ order }) => order.cart?.recipient);
  const update = useEffectEvent((recipient: Required<CartRecipient>) => {
    // Only sent if something has changed, because the cart is fetched again afterwards.
    const isKnown = Object.entries(recipient).every(
      ([field, text]) => known?.[field as keyof CartRecipient] === text,
    );
    if (!isKnown) void updateCartRecipient(recipient);
  });

  useEffect(() => {
    if (email && firstName && lastName && phoneNumber) update({ email, firstName, lastName, phoneNumber });
  }, [email, firstName, lastName, phoneNumber]);
}

/** Returns nothing if the profile is incomplete. */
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
