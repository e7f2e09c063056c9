/*
 * Answers address autocomplete and place details from the towns and streets of `geography`. The
 * place id links the two routes: a town's prediction carries the town's id alone, an address's
 * adds a slash and the house number, and the details route splits the id to find the town again.
 * Nothing is stored between the two calls.
 */
import { streetsMatching, towns, type Place } from './geography';
import { Refusal } from '../http/refusal';
import type { RouteTable } from '../http/routes';

/** Address suggestions and place details, in the public format of the address search. */
export const placeRoutes: RouteTable = {
  'GET /maps/api/place/autocomplete/json': ({ query }) => {
    const text = (query.get('input') ?? '').trim();
    const predictions = query.get('types') === 'address' ? addresses(text) : localities(text);
    return { predictions, status: predictions.length > 0 ? 'OK' : 'ZERO_RESULTS' };
  },

  'GET /maps/api/place/details/json': ({ query }) => {
    // An id without slashes leaves street and number empty, and `details` then omits both
    // components. In an address's id the order must be town, street, number.
    const [zip = '', street = '', number = ''] = (query.get('place_id') ?? query.get('placeid') ?? '').split(
      '/',
    );
    const place = towns.find((town) => town.id === zip);
    if (!place) throw new Refusal(404, 'NOT_FOUND', 'There is no such place.');
    return { result: details({ ...place, street }, number), status: 'OK' };
  },
};

function localities(text: string) {
  const wanted = text.toLowerCase();
  // Each zip starts with an empty string, so without the digit test an empty input would match all
  // towns here.
  const byZip = towns.filter((town) => /^\d/.test(wanted) && town.zip.startsWith(wanted));
  const byName = towns.filter((town) => `${town.city}, ${town.state}`.toLowerCase().startsWith(wanted));
  // A city with several zips is offered once: the map keeps the position of its first town, but
  // the id of its last.
  const cities = [...new Map(byName.map((town) => [town.city, town])).values()];
  return [
    ...byZip.map((town) =>
      prediction(town.id, [town.city, `${town.state} ${town.zip}`], [town.city, town.state, town.zip]),
    ),
    ...cities.map((town) => prediction(town.id, [town.city, town.state], [town.city, town.state])),
  ].slice(0, 5);
}

function addresses(text: string) {
  // "12 Main" gives the number "12" and the rest "Main". Without a number or a street name nothing
  // matches, and the list stays empty.
  const [, number = '', rest = ''] = /^(\d+\w*)\s+(.*)$/.exec(text) ?? [];
  if (!rest) return [];
  // Runs before the cut to five, so that a street listed under several places of one city takes up
  // only one suggestion.
  const isFirstOfItsTown = ({ street, city }: Place, position: number, all: Place[]) =>
    all.findIndex((place) => place.street === street && place.city === city) === position;
  return streetsMatching(rest)
    .filter(isFirstOfItsTown)
    .slice(0, 5)
    .map((place) => {
      const line = `${number} ${place.street}`;
      return prediction(
        `${place.id}/${number}`,
        [line, place.city, place.state],
        [line, place.city, place.state],
      );
    });
}

function prediction(id: string, parts: string[], terms: string[]) {
  const [main = '', ...others] = [...parts, 'USA'];
  return {
    description: [main, ...others].join(', '),
    place_id: id,
    structured_formatting: { main_text: main, secondary_text: others.join(', ') },
    terms: [...terms, 'USA'].map((value) => ({ offset: 0, value })),
    types: id.includes('/') ? ['street_address'] : ['locality', 'political'],
  };
}

/**
 * For a town, number and street are both empty. The inner trim then leaves nothing, and the outer
 * one removes the space before the city.
 */
function details(place: Place, number: string) {
  const component = (type: string, short: string, long = short) => ({
    long_name: long,
    short_name: short,
    types: [type],
  });
  return {
    address_components: [
      ...(number ? [component('street_number', number)] : []),
      ...(place.street ? [component('route', place.street)] : []),
      component('locality', place.city),
      component('administrative_area_level_1', place.state),
      component('country', 'US', 'United States'),
      component('postal_code', place.zip),
    ],
    formatted_address:
      `${[number, place.street].join(' ').trim()} ${place.city}, ${place.state} ${place.zip}`.trim(),
    geometry: { location: { lat: place.latitude, lng: place.longitude } },
    place_id: place.id,
    utc_offset: -300,
  };
}
