import { MockData } from '../mockData';

test.each([
  ['createCustomerCartCarryoutStore311016', 0, undefined, 0, 0],
  ['addCartItemTollanPizzaCarryoutStore317022', 1779, 147, 0, 1926],
  ['updateTipNoTipCarryoutStore311016', 1779, 147, 0, 1926],
  ['updateTipWithTipCarryoutStore317022', 1779, 147, 320, 2246],
  ['updateCartRecipientCarryoutStore311016', 1779, 147, 320, 2246],
  ['addCartItemPepperoniZestorsPizzaCarryout', 1779, 147, undefined, 1926],
  ['updateCartItemTollanPizzaExtraCheese', 2024, 167, undefined, 2191],
] as const)('%s adds up', (key, subtotal, tax, tip, total) => {
  const { cart } = MockData[key];
  expect(cart.belowLineItems.subtotal.amount).toBe(subtotal);
  expect(cart.belowLineItems.taxes?.[0]?.amount.amount).toBe(tax);
  expect(cart.belowLineItems.tip).toEqual(tip === undefined ? {} : { amount: tip, currencyCode: 'USD' });
  expect(cart.total.amount).toBe(total);
});

test('the replies for an order keep one cart and one line, with later times, until only the payment is missing', () => {
  const flow = [
    MockData.createCustomerCartCarryoutStore317022,
    MockData.addCartItemTollanPizzaCarryoutStore317022,
    MockData.updateCartItemTollanPizzaCarryout317022,
    MockData.getCartTollanPizzaCarryoutStore317022,
    MockData.updateTipNoTipCarryoutStore317022,
    MockData.updateTipWithTipCarryoutStore317022,
    MockData.updateCartRecipientCarryoutStore317022,
  ].map(({ cart }) => cart);
  const times = [
    ...flow.map((cart) => cart.estimatedPromisedTime),
    MockData.placeCustomerOrderTollanPizzaCarryoutStore317022.promisedTime,
  ];

  expect(new Set(flow.map((cart) => cart.cartId)).size).toBe(1);
  expect(new Set(flow.slice(1).map((cart) => cart.lineItems?.[0]?.lineItemId)).size).toBe(1);
  expect(times).toEqual([...times].sort());
  expect(flow[0]?.orderabilityConflicts).toHaveLength(2);
  expect(flow.at(-1)).not.toHaveProperty('orderabilityConflicts');
  expect(flow.at(-1)?.warnings).toEqual([{ __typename: 'CartPaymentsNotProvided' }]);
});
