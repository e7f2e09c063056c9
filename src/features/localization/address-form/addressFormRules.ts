import type { CustomerAddress } from 'client-core';
import { DeliveryAddressActions } from '../delivery/deliveryAddressActions';

type AddressFormState = {
  deliveryAddress: Pick<CustomerAddress, 'addressId' | 'isDefault'>;
  isGuest: boolean;
  /** The number of saved addresses; absent while unknown. */
  savedCount?: number;
  /** The box "Save Address" is ticked. */
  isSaved: boolean;
};

/** What the address form offers, and what its button does. */
export function addressFormRules({ deliveryAddress, isGuest, savedCount, isSaved }: AddressFormState) {
  const isEditing = Boolean(deliveryAddress.addressId);
  const isPrimary = deliveryAddress.isDefault === true;
  const hasSaved = savedCount !== 0;
  const showsSaveBox = !isGuest && ((savedCount ?? 0) > 1 || !isPrimary);
  const isUnsaved = isGuest || (showsSaveBox && hasSaved && !isSaved);
  return {
    isEditing,
    showsSaveBox,
    showsPrimaryBox: showsSaveBox && isSaved,
    /** One address must always be the primary one. */
    isPrimaryFixed: isPrimary || !hasSaved,
    showsNickname: isSaved || !hasSaved || isPrimary,
    action: isEditing
      ? DeliveryAddressActions.EDIT
      : isUnsaved
        ? DeliveryAddressActions.LOCALIZE
        : DeliveryAddressActions.ADD,
  };
}
