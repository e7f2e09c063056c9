import type { PlaceDetails } from '#/platform/places';
import {
  getCustomerAddressFromGooglePlaceDetails,
  getGooglePlaceFromGooglePlaceDataAndDetails,
} from './placeAddress';

const detailsOf = (parts: Record<string, string>): PlaceDetails => ({
  address_components: Object.entries(parts).map(([type, short_name]) => ({
    types: ['political', type],
    short_name,
    long_name: `${short_name} in full`,
  })),
  geometry: { location: { lat: 40.7, lng: -73.9 } },
  utc_offset: -300,
});
const place = { description: '12 Main St, Queens', place_id: '1', terms: [] };
const details = detailsOf({
  street_number: '12',
  route: 'Main St',
  sublocality: 'Queens',
  administrative_area_level_1: 'NY',
  country: 'us',
  postal_code: '11354',
});

test('a chosen address fills the form and is stored for the next start', () => {
  const town = { city: 'Queens', state: 'NY', country: 'US' };
  expect(getCustomerAddressFromGooglePlaceDetails(place, details)).toEqual({
    ...town,
    address1: '12 Main St',
    address2: '',
    postalCode: '11354',
    name: '',
    phone: '',
    type: 'O',
  });
  const named = { ...place, structured_formatting: { main_text: '12 Main Street' } };
  expect(getGooglePlaceFromGooglePlaceDataAndDetails(named, details)).toEqual({
    ...town,
    description: '12 Main St, Queens',
    mainAddress: '12 Main Street',
    zipCode: '11354',
    utcOffset: -300,
  });
  expect(getCustomerAddressFromGooglePlaceDetails(named)).toMatchObject({
    address1: '12 Main Street',
    city: '',
    state: '',
    postalCode: '',
  });
});
