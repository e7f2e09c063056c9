import { isPromoLink } from './linkParts';

test.each([
  ['brevaro://promo/SAVE20?utm_source=mail', true],
  ['brevaro://promo/', false],
  ['brevaro://promotions/summer', false],
  ['brevaro://category/promo', false],
])('whether %s applies a promo code: %s', (link, isPromo) => {
  expect(isPromoLink(link)).toBe(isPromo);
});
