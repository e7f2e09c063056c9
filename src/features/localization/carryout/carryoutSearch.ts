import { DiningOccasion, type StoreSearchPayload } from 'client-core';
import type { PlaceDetails, PlacePrediction } from '#/platform/places';
import { shortNameOf } from '../placeAddress';

/** The chosen place. `detail` is missing when the customer typed a postal code. */
export type LocationData = { data?: PlacePrediction; detail?: PlaceDetails };

/** Decimal degrees as text; empty without a position. */
export type UserGeo = { latitude: string; longitude: string };

export const nowhere: UserGeo = { latitude: '', longitude: '' };

export const geoOf = ({ latitude, longitude }: { latitude: number; longitude: number }): UserGeo => ({
  latitude: String(latitude),
  longitude: String(longitude),
});

/** The position of a chosen place. */
export function geoOfPlace({ detail }: LocationData): UserGeo {
  if (!detail) return nowhere;
  const { lat, lng } = detail.geometry.location;
  return geoOf({ latitude: lat, longitude: lng });
}

/** The request for stores near a chosen place or the customer's position. */
export function carryoutSearchOf(place: LocationData, userGeo: UserGeo): StoreSearchPayload {
  return {
    occasionId: DiningOccasion.CARRYOUT,
    ...addressOf(place),
    ...userGeo,
    geocodeValidate: true,
    limit: 30,
  };
}

function addressOf({ data, detail }: LocationData) {
  if (detail) {
    return {
      city: shortNameOf(detail, 'locality') ?? shortNameOf(detail, 'sublocality'),
      state: shortNameOf(detail, 'administrative_area_level_1'),
      postalCode: shortNameOf(detail, 'postal_code'),
    };
  }
  const [city = '', state = '', postalCode = ''] = (data?.terms ?? []).map(({ value }) => value);
  return { city, state, postalCode };
}

/** How analytics reports describe a search. */
export function searchTermOf(
  { latitude, longitude, city = '', state = '', postalCode = '' }: StoreSearchPayload,
  isUsingGpsCoords = false,
): string {
  return isUsingGpsCoords ? `(${latitude}, ${longitude})` : `${city}, ${state} ${postalCode}`;
}
