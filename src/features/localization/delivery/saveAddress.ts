import { type CustomerAddress, customerApiAccount, customerApiAddress } from 'client-core';
import { endInTime } from '#/foundation/endInTime';
import type { AppDispatch } from '#/state/rootState';

/**
 * Adds an address to the customer's account and returns the error, if any. An earlier try may have succeeded although
 * its answer was lost. So further tries first check the account, and update the address if it is already there.
 */
export const saveAddress =
  (address: CustomerAddress, isFirstTry: boolean) =>
  async (dispatch: AppDispatch): Promise<unknown> => {
    const { addCustomerAddress, editCustomerAddress } = customerApiAddress.endpoints;
    if (!isFirstTry) {
      const { customerInfo } = customerApiAccount.endpoints;
      const { data: customer, error } = await endInTime(
        dispatch(customerInfo.initiate(undefined, { forceRefetch: true, subscribe: false })),
      );
      if (error) return error;
      const saved = customer?.customerAddresses?.find((other) => placeOf(other) === placeOf(address));
      if (saved) {
        const { addressId, customerAddressId } = saved;
        const change = editCustomerAddress.initiate(
          { ...address, addressId, customerAddressId },
          { track: false },
        );
        return (await endInTime(dispatch(change))).error;
      }
    }
    return (await endInTime(dispatch(addCustomerAddress.initiate(address, { track: false })))).error;
  };

/** Puts an edited address into the customer's record, which may fail to load again and would show the old one. */
export const showEdited = (address: CustomerAddress) =>
  customerApiAccount.util.updateQueryData('customerInfo', undefined, ({ customerAddresses = [] }) => {
    for (const other of customerAddresses) {
      if (idOf(other) === idOf(address)) Object.assign(other, address);
      else if (address.isDefault) other.isDefault = false;
    }
  });

/** Each back end names it differently. */
export const idOf = ({ addressId, customerAddressId }: CustomerAddress) => addressId ?? customerAddressId;

const placeOf = ({ address1, address2 = '', city, state, postalCode }: CustomerAddress) =>
  [address1, address2, city, state, postalCode].join('\n').toLowerCase();
