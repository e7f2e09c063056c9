import { carryoutSearchOf, geoOfPlace, type LocationData, nowhere, searchTermOf } from './carryoutSearch';
import { piecesOf } from '../GooglePlacesAutoCompleteListRow';

const component = (short_name: string, ...types: string[]) => ({
  short_name,
  long_name: `${short_name}!`,
  types,
});
const prediction = (...terms: string[]) => ({
  description: terms.join(', '),
  place_id: 'place',
  terms: terms.map((value) => ({ value })),
});
const detailed = (...address_components: ReturnType<typeof component>[]): LocationData => ({
  data: prediction('Ignored'),
  detail: { address_components, geometry: { location: { lat: 33.1, lng: -96.8 } } },
});

test.each<[string, LocationData, object]>([
  [
    'a city without a postal code',
    detailed(component('Plano', 'locality', 'political'), component('TX', 'administrative_area_level_1')),
    { city: 'Plano', state: 'TX', postalCode: undefined, latitude: '33.1', longitude: '-96.8' },
  ],
  [
    'a part of a city',
    detailed(component('Queens', 'sublocality'), component('11375', 'postal_code')),
    { city: 'Queens', state: undefined, postalCode: '11375' },
  ],
  [
    'a typed postal code',
    { data: prediction('Plano', 'TX', '75024', 'USA') },
    { city: 'Plano', state: 'TX', postalCode: '75024', latitude: '', longitude: '' },
  ],
  ['a place of few terms', { data: prediction('Plano') }, { city: 'Plano', state: '', postalCode: '' }],
  ['no place', {}, { city: '', state: '', postalCode: '', latitude: '', longitude: '' }],
])('searches for the stores around %s', (_name, place, expected) => {
  expect(carryoutSearchOf(place, geoOfPlace(place))).toEqual({
    occasionId: 'CARRYOUT',
    geocodeValidate: true,
    limit: 30,
    ...nowhere,
    ...expected,
    ...(place.detail && { latitude: '33.1', longitude: '-96.8' }),
  });
});

test('reports describe a search by its place or its position', () => {
  const search = { city: 'Plano', state: 'TX', latitude: '33.1', longitude: '-96.8' };
  expect(searchTermOf(search)).toBe('Plano, TX ');
  expect(searchTermOf(search, true)).toBe('(33.1, -96.8)');
});

test.each([
  ['Plano, TX', 'pLa', ['*Pla', 'no, TX']],
  ['Anna, Annaville', 'anna', ['*Anna', ', ', '*Anna', 'ville']],
  ['St. Paul (MN)', '.', ['St', '*.', ' Paul (MN)']],
  ['St. Paul (MN)', '(m', ['St. Paul ', '*(M', 'N)']],
  ['Plano', 'x\\', ['Plano']],
])('in "%s", matches of "%s" are highlighted', (description, typed, expected) => {
  expect(piecesOf(description, typed).map(({ text, isTyped }) => (isTyped ? `*${text}` : text))).toEqual(
    expected,
  );
});
