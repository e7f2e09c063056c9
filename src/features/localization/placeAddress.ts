import type { CustomerAddress } from 'client-core';
import type { PlaceDetails, PlacePrediction } from '#/platform/places';
import type { GooglePlace } from '#/state/appStateSlice';

/** The parts of a chosen address that are kept for the next start. */
export function getGooglePlaceFromGooglePlaceDataAndDetails(
  place: PlacePrediction,
  details?: PlaceDetails,
): GooglePlace {
  return {
    ...townOf(details),
    description: place.description,
    mainAddress: streetOf(place, details),
    zipCode: shortNameOf(details, 'postal_code') ?? '',
    utcOffset: details?.utc_offset ?? 0,
  };
}

/** Converts a chosen address to the initial values of the address form. */
export function getCustomerAddressFromGooglePlaceDetails(
  place: PlacePrediction,
  details?: PlaceDetails,
): CustomerAddress {
  return {
    ...townOf(details),
    address1: streetOf(place, details),
    address2: '',
    postalCode: shortNameOf(details, 'postal_code') ?? '',
    name: '',
    phone: '',
    type: 'O',
  };
}

/** "1204 Elm Street" */
export const getAddressFromGooglePlaceDetails = (details?: PlaceDetails): string =>
  `${shortNameOf(details, 'street_number') ?? ''} ${shortNameOf(details, 'route') ?? ''}`;

/** One part of a place's address, such as its "locality". */
export const shortNameOf = (details: PlaceDetails | undefined, type: string): string | undefined =>
  details?.address_components.find(({ types }) => types.includes(type))?.short_name;

const streetOf = ({ structured_formatting }: PlacePrediction, details?: PlaceDetails) =>
  structured_formatting?.main_text || getAddressFromGooglePlaceDetails(details);

const townOf = (details?: PlaceDetails) => ({
  city: shortNameOf(details, 'locality') ?? shortNameOf(details, 'sublocality') ?? '',
  state: shortNameOf(details, 'administrative_area_level_1') ?? '',
  country: shortNameOf(details, 'country')?.toUpperCase() ?? '',
});
