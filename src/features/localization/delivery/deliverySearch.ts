import { type CustomerAddress, DiningOccasion, type StoreSearchPayload } from 'client-core';

type Place = Pick<CustomerAddress, 'address1' | 'address2' | 'city' | 'state' | 'postalCode'>;

/** The request for the store that delivers to an address. */
export const deliverySearchOf = ({
  address1,
  address2,
  city,
  state,
  postalCode,
}: Place): StoreSearchPayload => ({
  occasionId: DiningOccasion.DELIVERY,
  address1,
  address2,
  city,
  state,
  postalCode,
  geocodeValidate: true,
  limit: 1,
});
