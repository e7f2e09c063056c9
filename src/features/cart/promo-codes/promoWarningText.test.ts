import type { CartWarning, PromotionDefinition } from 'client-core';
import { promoWarningText } from './promoWarningText';

const definition: PromotionDefinition = {
  promotionId: 'feast',
  displayName: 'Feast',
  effects: [],
  requirements: [
    { type: 'ItemQuantityRequirement', minimumTotalItems: 4 },
    { type: 'SubtotalRequirement', minimumSubtotal: { amount: 2050, currencyCode: 'USD' } },
  ],
  privateMetafields: [{ key: 'errorMessage', value: 'Add a pizza.' }],
};

type Reason = NonNullable<CartWarning['reasons']>[number];
const quantity: Reason = { __typename: 'ItemQuantityRequirementNotMet' };
const subtotal: Reason = { __typename: 'SubtotalRequirementNotMet' };
const target: Reason = { __typename: 'PromotionEffectTargetNotInCart' };
const nothingToDiscount: Reason = { __typename: 'PromotionIsInvalid', message: 'NO_DISCOUNTABLE_SUBTOTAL' };

test.each([
  ['You must have a minimum of 4 items', [quantity]],
  ['Must have minimum subtotal of atleast $20.50.', [subtotal, quantity]],
  ['Add a pizza.', [target, subtotal]],
  ['minimum cart subtotal not met', [nothingToDiscount, target]],
  ['', [{ __typename: 'TimeFrameRequirementNotMet' } as const]],
])('"%s"', (text, reasons) => {
  const warning = { __typename: 'PromotionNotApplied', promotionId: 'feast', reasons } as const;
  const { warningText } = promoWarningText(warning, [definition]) ?? {};
  expect(warningText).toContain(text);
  expect(Boolean(warningText)).toBe(Boolean(text));
});

test('a loyalty offer uses its own message', () => {
  const warning: CartWarning = {
    __typename: 'LoyaltyOfferNotApplied',
    promotionId: 'feast',
    message: 'Not today',
    reasons: [quantity],
  };
  expect(promoWarningText(warning, [definition])).toEqual({ warningText: 'Not today', promotionId: 'feast' });
});
