import type { Store } from 'client-core';
import { canOpenLink, openLink } from '#/platform/links';
import type { MapHandle, Position } from '#/platform/map';
import { osType } from '../osType';
import { variables } from '../settings/variables';

type Place = Pick<Store, 'latitude' | 'longitude'>;

/** Zooms out until the selected store is visible. Returns null when the store has no position. */
export async function handleSelectedStoreNotInView(
  selectedStore: Place,
  stores: readonly Place[],
  map: MapHandle | null | undefined,
): Promise<null | void> {
  const [point] = pointsOf([selectedStore]);
  if (!point) return null;
  if (!map) return;
  const { northEast, southWest } = await map.getMapBoundaries();
  const isInView =
    point.longitude >= southWest.longitude &&
    point.longitude <= northEast.longitude &&
    point.latitude >= southWest.latitude &&
    point.latitude <= northEast.latitude;
  if (!isInView) fit(map, [...pointsOf(stores), northEast, southWest]);
}

/** Fits the map to the stores, and to the customer if their position is known. */
export function handleFitMapToCoordinates({
  stores,
  userGeo,
  mapRef,
}: {
  stores: readonly Place[];
  userGeo?: { latitude?: string | number; longitude?: string | number } | null;
  mapRef?: MapHandle | null;
}): void {
  if (!mapRef || stores.length === 0) return;
  const user = userGeo?.latitude
    ? [{ latitude: Number(userGeo.latitude), longitude: Number(userGeo.longitude) }]
    : [];
  fit(mapRef, [...user, ...pointsOf(stores)]);
}

/** Opens a place in the phone's maps app, if there is one. */
export async function openInMaps({
  latitude,
  longitude,
  addressStreet,
}: {
  latitude: string | number;
  longitude: string | number;
  addressStreet: string;
}): Promise<void> {
  const street = encodeURIComponent(addressStreet);
  const link = osType.isIos()
    ? `maps:0,0?q=${street}@${latitude},${longitude}`
    : `geo:0,0?q=${latitude},${longitude}(${street})`;
  if (await canOpenLink(link)) await openLink(link);
}

function pointsOf(places: readonly Place[]): Position[] {
  return places.flatMap(({ latitude, longitude }) =>
    latitude && longitude ? [{ latitude: parseFloat(latitude), longitude: parseFloat(longitude) }] : [],
  );
}

function fit(map: MapHandle, points: Position[]) {
  const margin = variables.MAP_REGION_PADDING;
  map.fitToCoordinates(points, {
    edgePadding: { top: margin, right: margin, bottom: margin, left: margin },
  });
}
