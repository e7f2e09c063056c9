import { addressFormRules } from './addressFormRules';

const picked = {};
const saved = { addressId: 'a' };
const primary = { addressId: 'a', isDefault: true };

/** Whether the checkboxes "Save Address" and "Make Primary" and the nickname are shown. */
test.each([
  ['a guest', picked, true, 0, true, 'LOCALIZE', [false, false, true]],
  ['the first address', picked, false, 0, true, 'ADD', [true, true, true]],
  ['the first address, unticked', picked, false, 0, false, 'ADD', [true, false, true]],
  ['a further address', picked, false, 1, true, 'ADD', [true, true, true]],
  ['a further address, unticked', picked, false, 1, false, 'LOCALIZE', [true, false, false]],
  ['one whose customer is unknown', picked, false, undefined, true, 'ADD', [true, true, true]],
  ['the only saved address', primary, false, 1, false, 'EDIT', [false, false, true]],
  ['the primary one of several', primary, false, 2, true, 'EDIT', [true, true, true]],
  ['another of several', saved, false, 2, true, 'EDIT', [true, true, true]],
] as const)('%s', (_case, deliveryAddress, isGuest, savedCount, isSaved, action, shown) => {
  const rules = addressFormRules({ deliveryAddress, isGuest, savedCount, isSaved });
  expect(rules.action).toBe(action);
  expect([rules.showsSaveBox, rules.showsPrimaryBox, rules.showsNickname]).toEqual(shown);
  expect(rules.isPrimaryFixed).toBe(deliveryAddress === primary || savedCount === 0);
});
