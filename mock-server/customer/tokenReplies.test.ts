import { MockData } from '../mockData';

const { korvuGuestSignIn, korvuSignInProd, korvuSignInStaging } = MockData;

test.each([
  ['a guest', korvuGuestSignIn.access_token, { is_guest: true, sub: MockData.customerInfoGuest.customer_id }],
  ['a customer', korvuSignInStaging.access_token, { is_guest: false }],
  ['a customer in production', korvuSignInProd.access_token, { is_guest: false }],
])('the access token of %s has the right claims', (_, token, claims) => {
  const [, payload = ''] = token.split('.');
  expect(JSON.parse(Buffer.from(payload, 'base64url').toString())).toMatchObject(claims);
});

test('the identity tokens are as long as real ones, in three parts', () => {
  for (const { id_token } of [korvuSignInProd, korvuSignInStaging]) {
    expect(id_token).toMatch(/^[\w-]+\.[\w-]+\.[\w-]+$/);
    expect(id_token).toHaveLength(786);
  }
});
