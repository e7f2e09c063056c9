import { storeRecords } from './storeRecords';

type Position = { latitude: number; longitude: number };

export type Place = Position & {
  id: string;
  /** A street without a number. Empty for a town. */
  street: string;
  city: string;
  state: string;
  zip: string;
};

const streets = [
  'Main Street',
  'Legacy Drive',
  'Preston Road',
  'Parkwood Boulevard',
  'Windhaven Parkway',
  'Elm Street',
];

/** Far from every restaurant. */
const elsewhere: [city: string, state: string, zip: string, latitude: number, longitude: number][] = [
  ['Amarillo', 'TX', '79101', 35.208, -101.834],
  ['New York', 'NY', '10001', 40.75, -73.997],
  ['Springfield', 'IL', '62701', 39.8, -89.65],
];

/** The two postal codes from which the distances of the canned searches are measured. */
const measured: Record<string, Position> = {
  75024: { latitude: 33.079, longitude: -96.804 },
  75093: { latitude: 33.0356, longitude: -96.804 },
};

/** The towns and postal codes around the stores, followed by some without a store. */
export const towns: Place[] = [
  ...new Map(
    storeRecords.map(({ city, postal_code: zip }) => [
      zip,
      town(
        city,
        'TX',
        zip,
        measured[zip] ?? middle(storeRecords.filter((store) => store.postal_code === zip)),
      ),
    ]),
  ).values(),
  ...elsewhere.map(([city, state, zip, latitude, longitude]) =>
    town(city, state, zip, { latitude, longitude }),
  ),
];

/** Finds the searched place by the most exact information given: a position, a postal code or a town. */
export function findPosition(query: {
  latitude?: string;
  longitude?: string;
  postal_code?: string;
  city?: string;
  state?: string;
}): Position | undefined {
  if (query.latitude && query.longitude) {
    return { latitude: Number(query.latitude), longitude: Number(query.longitude) };
  }
  const sameText = (one: string, other = '') => one.toLowerCase() === other.trim().toLowerCase();
  return (
    towns.find((place) => place.zip === query.postal_code?.slice(0, 5)) ??
    // A typed postal code arrives as the first term of its suggestion.
    towns.find((place) => place.zip === query.city?.trim()) ??
    towns.find(
      (place) => sameText(place.city, query.city) && (!query.state || sameText(place.state, query.state)),
    )
  );
}

export function milesBetween(one: Position, other: Position): number {
  const radians = (degrees: number) => (degrees * Math.PI) / 180;
  const halfLatitude = Math.sin(radians(other.latitude - one.latitude) / 2) ** 2;
  const halfLongitude = Math.sin(radians(other.longitude - one.longitude) / 2) ** 2;
  const cosines = Math.cos(radians(one.latitude)) * Math.cos(radians(other.latitude));
  return 2 * 3958.8 * Math.asin(Math.sqrt(halfLatitude + cosines * halfLongitude));
}

/** Every street that a typed address can mean, in every town. */
export function streetsMatching(text: string): Place[] {
  const wanted = text
    .toLowerCase()
    .split(/[\s,]+/)
    .filter(Boolean);
  return towns.flatMap((place) =>
    streets
      .map((street) => ({ ...place, street, id: `${place.id}/${street}` }))
      .filter(({ city, zip }, position) => {
        const words = `${streets[position]} ${city} ${zip}`.toLowerCase().split(' ');
        return wanted.every((typed) => words.some((word) => word.startsWith(typed)));
      }),
  );
}

function town(city: string, state: string, zip: string, position: Position): Place {
  return { ...position, id: zip, street: '', city, state, zip };
}

function middle(stores: { latitude: string; longitude: string }[]): Position {
  const mean = (values: string[]) => values.reduce((sum, value) => sum + Number(value), 0) / values.length;
  return {
    latitude: mean(stores.map((store) => store.latitude)),
    longitude: mean(stores.map((store) => store.longitude)),
  };
}
