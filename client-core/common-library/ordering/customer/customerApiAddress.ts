import { nothing, onEitherBackEnd, withoutNulls } from './customerRequest';
import type { CustomerAddress } from '../../model/customer';
import { customerApi } from '../../network/customerApi';
import { camelToSnake } from '../../network/keyCase';
import type { RequestDescription } from '../../network/requestTypes';

/** The customer's saved delivery addresses; `customerInfo` lists them. */
export const customerApiAddress = customerApi.injectEndpoints({
  endpoints: (builder) => ({
    addCustomerAddress: builder.mutation<CustomerAddress, CustomerAddress>({
      queryFn: onEitherBackEnd(
        (address: CustomerAddress) => ({
          url: '/customer/addresses',
          method: 'post',
          data: camelToSnake(address),
        }),
        withoutNulls<CustomerAddress>,
      ),
      invalidatesTags: ['Customer'],
    }),

    editCustomerAddress: builder.mutation<CustomerAddress, CustomerAddress>({
      queryFn: onEitherBackEnd(
        (address: CustomerAddress) => edit(address, address.addressId),
        withoutNulls<CustomerAddress>,
        (address) => edit(address, address.customerAddressId),
      ),
      invalidatesTags: ['Customer'],
    }),

    deleteCustomerAddress: builder.mutation<null, string>({
      queryFn: onEitherBackEnd((id: string) => ({ url: addressPath(id), method: 'delete' }), nothing),
      invalidatesTags: ['Customer'],
    }),
  }),
});

export const {
  useAddCustomerAddressMutation,
  useDeleteCustomerAddressMutation,
  useEditCustomerAddressMutation,
} = customerApiAddress;

function edit(address: CustomerAddress, id?: string): RequestDescription {
  return { url: addressPath(id), method: 'put', data: camelToSnake(address) };
}

function addressPath(id = ''): string {
  return `/customer/addresses/${encodeURIComponent(id)}`;
}
