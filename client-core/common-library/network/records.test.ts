import { camelToSnake, snakeToCamel } from './keyCase';
import { removeNulls } from './removeNulls';

it('converts the keys of records to those that the app uses', () => {
  const reply = {
    postal_code: 'a_b',
    'x-server-env': 1,
    'Content-Type': 2,
    STORE_ID: 3,
    _links: [{ is_open: null }],
    streetName: 4,
    two__lines: 5,
  };
  expect(snakeToCamel(reply)).toEqual({
    postalCode: 'a_b',
    xServerEnv: 1,
    ContentType: 2,
    storeId: 3,
    Links: [{ isOpen: null }],
    streetName: 4,
    two_Lines: 5,
  });
});

it('converts keys to snake_case, but not values', () => {
  expect(camelToSnake({ cartID: 'cartID', lineItems: ['aB', { itemId: null, address1: 1 }] })).toEqual({
    cart_i_d: 'cartID',
    line_items: ['aB', { item_id: null, address1: 1 }],
  });
});

it('removes nulls at every depth, and nothing else', () => {
  expect(removeNulls({ a: null, b: [[null, 0], undefined, ''], c: { d: undefined, e: false } })).toEqual({
    b: [[0], ''],
    c: { e: false },
  });
});
