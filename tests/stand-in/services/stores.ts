/*
 * Finds stores near an address and returns single stores by id. Both routes take a canned record
 * from `storeRecords` and pass it through `current`, which fills in what depends on the clock and
 * on the address of these services. The search first turns the query into a position, then filters
 * and sorts by distance.
 */
import { MockData } from 'mock-server';
import { z } from 'zod';
import { expectBody } from '../http/readBody';
import { Refusal } from '../http/refusal';
import type { RouteTable } from '../http/routes';
import { openingHours, storeTime } from '../rules/storeHours';
import type { World } from '../world';
import { findPosition, milesBetween } from './geography';
import { storeRecords, type StoreRecord } from './storeRecords';

/**
 * Loose, so unknown fields in the body pass instead of being refused. A search without an occasion
 * counts as carryout.
 */
const searchSchema = z.looseObject({
  occasion_id: z.enum(['CARRYOUT', 'DELIVERY']).default('CARRYOUT'),
  address1: z.string().optional(),
  city: z.string().optional(),
  state: z.string().optional(),
  postal_code: z.string().optional(),
  latitude: z.string().optional(),
  longitude: z.string().optional(),
  limit: z.number().optional(),
});

/**
 * Greatest distance in miles at which a store is still found; the limit itself is included.
 */
const deliveryMiles = 8;
const carryoutMiles = 50;

export const storeRoutes: RouteTable = {
  'POST /bvdapi/v2/stores/search': ({ world, origin, body }) => {
    const query = expectBody(searchSchema, body);
    const place = findPosition(query);
    const isDelivery = query.occasion_id === 'DELIVERY';
    const reach = isDelivery ? deliveryMiles : carryoutMiles;
    // Without a position each distance is Infinity, which exceeds both limits, so no store is
    // found.
    const found = storeRecords
      .map((store) => ({ store, miles: place ? milesBetween(place, positionOf(store)) : Infinity }))
      .filter(({ miles }) => miles <= reach)
      .sort((one, other) => one.miles - other.miles);
    // Only a delivery search is refused when nothing is in reach. A carryout search returns an
    // empty list.
    if (isDelivery && found.length === 0) {
      throw new Refusal(404, 'NotFound', 'No store delivers to this address.');
    }
    // The list is sorted by now, so a delivery gets just the nearest store, whatever `limit` says.
    return found.slice(0, isDelivery ? 1 : (query.limit ?? 30)).map(({ store, miles }) => ({
      ...current(world, origin, store),
      distance: { unit: 'mi', value: miles.toFixed(6) },
    }));
  },

  'GET /bvdapi/v2/stores/:id': ({ world, origin, param }) => {
    // Payment types and taxes come from one canned store for all ids; `availability` repeats the
    // hours computed for this store.
    const store = current(world, origin, findStore(param('id')));
    const { payment_types, taxes } = MockData.storeInfo311016;
    return { ...store, payment_types, taxes, availability: store.hours };
  },
};

export function findStore(id: string): StoreRecord {
  const store = storeRecords.find((candidate) => candidate.store_id === id);
  if (!store) throw new Refusal(404, 'NotFound', `There is no store ${id}.`);
  return store;
}

/** The store's record for today, with pictures drawn by these services. */
function current(world: World, origin: string, store: StoreRecord) {
  // Both curbside pictures share one image, the carryout one if present. Its path is kept and its
  // host replaced by `origin`. A field that the record lacks is not added.
  const { metadata } = store;
  const image = metadata.curbsideCO_localization_image ?? metadata.curbsidePU_localization_image;
  const picture = image && origin + new URL(image).pathname;
  return {
    ...store,
    hours: openingHours(world, store),
    start_of_day: storeTime(world, store)
      .startOf('day')
      .plus({ hours: 6 })
      .toISO({ suppressMilliseconds: true }),
    metadata: {
      ...metadata,
      ...(metadata.curbsideCO_localization_image && { curbsideCO_localization_image: picture }),
      ...(metadata.curbsidePU_localization_image && { curbsidePU_localization_image: picture }),
    },
  };
}

/**
 * The records' coordinates are converted to numbers for the distance calculation.
 */
const positionOf = ({ latitude, longitude }: StoreRecord) => ({
  latitude: Number(latitude),
  longitude: Number(longitude),
});
