import { storeInfo311016 } from './storeInfo311016';
import { storeInfo317022 } from './storeInfo317022';
import { storeSearchZip75024Carryout } from './storeSearchZip75024Carryout';
import { storeSearchZip75093Carryout } from './storeSearchZip75093Carryout';

const searches = { 75024: storeSearchZip75024Carryout, 75093: storeSearchZip75093Carryout };

test.each([
  [
    75024,
    { address2: 17, landmark: 3, future: 26, curbside: 26, window: 2, none: 2, minimum1099: 20, small: 3 },
  ],
  [
    75093,
    { address2: 16, landmark: 3, future: 27, curbside: 25, window: 1, none: 4, minimum1099: 17, small: 3 },
  ],
] as const)(
  'the search for %s lists thirty stores, nearest first, with the expected mix of features',
  (place, counts) => {
    const stores = searches[place];
    const count = (test: (store: (typeof stores)[number]) => unknown) => stores.filter(test).length;
    const miles = stores.map((store) => Number(store.distance.value));

    expect(stores).toHaveLength(30);
    expect(miles).toEqual([...miles].sort((one, other) => one - other));
    expect({
      address2: count((store) => store.address2),
      landmark: count((store) => store.landmark),
      future: count((store) => store.allows_future_orders),
      curbside: count((store) => store.metadata.contactless === 'Contactless Curbside'),
      window: count((store) => store.metadata.contactless === 'Pickup'),
      none: count((store) => store.metadata.contactless === 'Opt Out'),
      minimum1099: count(
        (store) => store.occasions[1]?.occasion_id === 'DELIVERY' && minimum(store) === 1099,
      ),
      small: count((store) => store.occasions[0]?.max_order === 30000),
    }).toEqual(counts);
  },
);

test('the texts and tokens of the stores are as long as the real ones', () => {
  for (const store of Object.values(searches).flat()) {
    expect(store.metadata.contactless_message).toHaveLength(432);
    if (store.metadata.curbsideCO_message) {
      expect(store.metadata.curbsideCO_message).toHaveLength(48);
      expect(store.metadata.curbsideCO_localization_image).toHaveLength(99);
    }
    if (store.metadata.curbsidePU_message) {
      expect(store.metadata.curbsidePU_message).toHaveLength(134);
      expect(store.metadata.curbsidePU_localization_image).toHaveLength(95);
    }
    expect(store.token.length).toBeGreaterThanOrEqual(787);
    expect(store.token.length).toBeLessThanOrEqual(864);
    expect(store.token).toMatch(/^[\w-]+\.[\w-]+\.[\w-]+$/);
  }
});

test('a store in both searches differs only in its distance and token', () => {
  const both = storeSearchZip75024Carryout.flatMap((store) => {
    const other = storeSearchZip75093Carryout.find((candidate) => candidate.store_id === store.store_id);
    return other ? [[store, other] as const] : [];
  });

  expect(both).toHaveLength(27);
  for (const [store, other] of both) {
    expect({ ...other, distance: store.distance, token: store.token }).toEqual(store);
    expect(other.token).not.toBe(store.token);
  }
});

test('a store’s own record adds its taxes and payments, and one store offers a different pickup', () => {
  const searched = storeSearchZip75024Carryout[0];

  expect(Object.keys(storeInfo317022).join()).toBe(
    'address1,address2,allows_future_orders,city,country,ferrow,future_order_days,online_status,phone_number,' +
      'postal_code,show_unavailable_stock,start_of_day,state,status,store_id,store_number,timezone,hours,' +
      'availability,taxes,payment_types,occasions,metadata',
  );
  expect(storeInfo311016.metadata).toMatchObject({ contactless: 'Pickup', no_curbside: true });
  expect(searched?.metadata).toMatchObject({ contactless: 'Contactless Curbside', no_curbside: false });
  expect(searched?.start_of_day).toBe('2024-06-20T10:30:00-05:00');
  expect(storeInfo311016.occasions).toEqual(searched?.occasions);
});

function minimum(store: (typeof storeSearchZip75024Carryout)[number]) {
  const delivery = store.occasions[1];
  return delivery && 'min_order' in delivery ? delivery.min_order : undefined;
}
