import { deletionErrorToast, deliveryErrorToast, isOutOfRangeStoreSearchError } from './deliveryErrors';

const refusal = (errorCode: string, status = 400, message = 'No') => ({
  data: { errorCode, message },
  status,
});
const noReply = { data: 'timeout of 35000ms exceeded' };
const tooLong = refusal('0507', 400, 'address1 must be 25 characters or less');

test.each([
  ['ADD', tooLong, 'Address Not Added', /Must be 25 characters or less\.$/, 8000],
  ['ADD', refusal('0507'), 'Address Not Added', /while adding this address\.$/, undefined],
  ['ADD', noReply, 'Oops.. something went wrong', /localizing with this address$/, undefined],
  ['EDIT', noReply, 'Address Changes Not Saved', /while updating this address\.$/, undefined],
  ['SEARCH', refusal('0701'), 'Delivery Unavailable', /stores\. Please check the saved address\.$/, 8000],
  ['SEARCH', refusal('0703'), 'Delivery Unavailable', /isn't available to 12 Main St, no delivery/, 8000],
  ['SEARCH', refusal('undefined', 500), 'Delivery Unavailable', /delivery stores to 12 Main St\.$/, 8000],
  ['SEARCH', refusal('undefined', 400), 'Oops.. something went wrong', /with 12 Main St$/, 8000],
  ['SEARCH', noReply, 'Oops.. something went wrong', /with 12 Main St$/, undefined],
] as const)('a failed %s (%j) is told as "%s"', (action, error, text1, text2, visibilityTime) => {
  const address1 = action === 'SEARCH' ? '12 MAIN ST' : undefined;
  const toast = deliveryErrorToast(action, error, address1);
  expect(toast).toMatchObject({ type: 'errorToast', text1, text2: expect.stringMatching(text2) });
  expect('visibilityTime' in toast ? toast.visibilityTime : undefined).toBe(visibilityTime);
});

test('an address without a delivery store is distinguished from a failed search', () => {
  expect(isOutOfRangeStoreSearchError(refusal('NotFound', 404))).toBe(true);
  expect(isOutOfRangeStoreSearchError(refusal('NotFound', 500))).toBe(false);
  expect(isOutOfRangeStoreSearchError(noReply)).toBe(false);
});

test('the error for deleting the primary address explains the reason', () => {
  expect(deletionErrorToast(refusal('0387')).text2).toMatch(/^Cannot delete your primary address/);
  expect(deletionErrorToast(noReply).text2).toMatch(/^Something went wrong/);
});
