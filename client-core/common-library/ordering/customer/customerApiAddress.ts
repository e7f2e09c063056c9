import { nothing, onEitherBackEnd, withoutNulls } from './customerRequest';
import { camelToSnake } from '../../menu/recordConverters';
import type { CustomerAddress } from '../../model/customer';
import { customerApi } from '../../network/customerApi';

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
        (address: CustomerAddress, isKorvu) => ({
          url: addressPath(isKorvu ? address.addressId : address.customerAddressId),
          method: 'put',
          data: camelToSnake(address),
        }),
        withoutNulls<CustomerAddress>,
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

function addressPath(id = ''): string {
  return `/customer/addresses/${encodeURIComponent(id)}`;
}
