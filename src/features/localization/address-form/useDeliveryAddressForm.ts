import { zodResolver } from '@hookform/resolvers/zod';
import type { Customer, CustomerAddress } from 'client-core';
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { type DeliveryAddressForm, DeliveryAddressSchema } from '#/foundation/forms/deliveryAddressForm';
import { statesHash, statesHashInverted } from '#/foundation/forms/states';
import { stringUtils } from '#/foundation/texts/stringUtils';
import customerSelectors from '#/state/customerSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { addressFormRules } from './addressFormRules';
import { useDeliveryLocalization } from '../delivery/useDeliveryLocalization';

/** The state of the address form, and its actions. */
export function useDeliveryAddressForm(deliveryAddress: CustomerAddress, customer?: Customer) {
  const isGuest = useAppSelector(customerSelectors.isGuestSelector);
  const { handleAddressSubmit, handleDeleteAddress, isSubmitting } = useDeliveryLocalization();
  const savedCount = isGuest || customer ? (customer?.customerAddresses?.length ?? 0) : undefined;
  const [isSaved, setIsSaved] = useState((savedCount ?? 0) > 1 || !deliveryAddress.isDefault);
  const [isMadePrimary, setIsMadePrimary] = useState(deliveryAddress.isDefault || savedCount === 0);
  const { action, ...rules } = addressFormRules({ deliveryAddress, isGuest, savedCount, isSaved });
  const isDefault = rules.isPrimaryFixed || isMadePrimary;

  const { control, getValues, handleSubmit, setFocus, setValue, trigger } = useForm<DeliveryAddressForm>({
    defaultValues: formOf(deliveryAddress),
    resolver: zodResolver(DeliveryAddressSchema),
    // Every change validates the whole form, see `validate`.
    reValidateMode: 'onSubmit',
  });

  const send = ({ state, ...form }: DeliveryAddressForm) =>
    handleAddressSubmit(
      {
        ...form,
        state: statesHash[state] ?? '',
        isDefault,
        country: deliveryAddress.country ?? '',
        addressId: deliveryAddress.addressId ?? '',
        phone: customer?.phone ?? '',
        type: 'P',
      },
      action,
    );

  return {
    ...rules,
    control,
    setFocus,
    validate: () => void trigger(),
    chooseState: (name: string) => {
      setValue('state', name);
      void trigger();
    },
    isSaved,
    toggleSaved: () => setIsSaved(!isSaved),
    isDefault,
    toggleMakePrimaryCheckbox: () => setIsMadePrimary(!isDefault),
    /** `showInvalid` gets the names of the invalid fields. */
    submit: (showInvalid: (names: string[]) => void) => {
      // An invalid nickname in a hidden field can't be corrected, so it is cleared.
      const { success } = DeliveryAddressSchema.shape.name.safeParse(getValues('name'));
      if (!success && !rules.showsNickname) setValue('name', '');
      void handleSubmit(send, (errors) => showInvalid(Object.keys(errors)))();
    },
    deleteAddress: (setVisible: (isVisible: boolean) => void) =>
      void handleDeleteAddress(deliveryAddress.addressId ?? '', setVisible),
    isSubmitting,
  };
}

function formOf(address: CustomerAddress): DeliveryAddressForm {
  const { capitalizeEachWord } = stringUtils;
  return {
    address1: capitalizeEachWord(address.address1),
    address2: capitalizeEachWord(address.address2),
    city: capitalizeEachWord(address.city),
    state: statesHashInverted[address.state] ?? '',
    postalCode: address.postalCode ?? '',
    deliveryInstructions: address.deliveryInstructions,
    name: capitalizeEachWord(address.name),
  };
}
