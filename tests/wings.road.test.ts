import type { KorvuMenu } from 'client-core';
import type { Page } from 'playwright-core';
import type { Road } from './support/openApp';
import { openAtStore } from './support/openAtStore';
import { cartAtService } from './support/openCart';
import { scrollTo } from './support/scrollTo';

let road: Road;
afterEach(() => road.close());

const button = (page: Page) => page.getByTestId('WingBuilderAddToCartButton');
const radio = (page: Page, name: string) => page.getByRole('radio', { name });

async function openWings(page: Page) {
  const section = await scrollTo(page, 'wingsMenuSectionItem');
  await section.getByText('Get Started').tap();
}

test('wings are added as chosen, and an edited line is never lost', async () => {
  road = await openAtStore();
  const { page, services } = road;
  await openWings(page);
  const { cart } = await cartAtService(road);
  // Asks the service on each call, so it shows what was really stored and not what the screen
  // claims.
  const variants = async () => (await cart()).lineItems?.map((line) => line.configuredProduct?.variantCode);

  await button(page).getByText('$9.49 - Add to Cart').waitFor();
  await radio(page, 'Traditional Wings').tap();
  await page.getByText('16 Piece').tap();
  await radio(page, 'Garlic Parmesan').tap();
  await page.getByTestId('WingsHeaderTitle').getByText('16 Traditional Wings').waitFor();
  // The second click of an impatient customer must not add the wings again. The check below
  // expects a single line.
  await button(page).getByText('$20.99 - Add to Cart').dblclick();
  await page.getByTestId('CartButton').getByText('$20.99').tap();
  expect(await variants()).toEqual(['variant_CLSS010_831TD_SIZE4616_PROD024GP']);

  // When the cart refuses new wings, they stay open for another try, and the old ones stay in the cart.
  await page.getByTestId(/^CartItemEditButton/).tap();
  await page.getByTestId('WingsHeaderDescription').getByText('Garlic Parmesan').waitFor();
  await radio(page, 'Boneless Wings').tap();
  // Only the next request to add an item fails, so the second tap on the same button goes through.
  services.fail('POST /carts/items', {}, 1);
  const update = button(page).getByText('$9.49 - Update Cart');
  await update.tap();
  await page.getByText('Wings not added to cart').waitFor();
  expect(await variants()).toEqual(['variant_CLSS010_831TD_SIZE4616_PROD024GP']);
  await update.tap();
  await page.getByTestId('Boneless Wings-OrderReviewItem').waitFor();
  // Exactly one line is left, so the edit has replaced the old wings instead of adding to them.
  expect(await variants()).toEqual(['variant_CLSS010_515BO_SIZE4608P_PROD137BM']);
});

/** Marks the variants with matching codes as sold out. */
const sellOut = (codes: RegExp) => ({
  prepare: ({ context }: Road) =>
    context.route('**/menu?*', async (route) => {
      const response = await route.fetch();
      const menu = (await response.json()) as KorvuMenu;
      for (const variant of menu.products.flatMap(({ variants }) => variants)) {
        // Other variants keep the flag that the service gave them.
        if (codes.test(variant.variantCode)) variant.blackout = true;
      }
      await route.fulfill({ response, json: menu });
    }),
});

test('a size whose sauces are sold out is replaced with the next size', async () => {
  // The first pattern takes out every sauce of SIZE4608P, so that size disappears. The second
  // takes out a single sauce of SIZE4616, so 16 Piece stays on offer and becomes the choice, with
  // Medium Buffalo disabled and Mild Buffalo selected.
  road = await openAtStore(sellOut(/515BO_SIZE4608P|515BO_SIZE4616_PROD137BM/));
  const { page } = road;
  await openWings(page);
  await button(page).getByText('$17.49 - Add to Cart').waitFor();
  await page.getByTestId('WingsHeaderDescription').getByText('Mild Buffalo').waitFor();
  expect(await page.getByTestId('WingBuilderSizeSelector').allInnerTexts()).toEqual([
    '16 Piece',
    '24 Piece',
    '48 Piece',
  ]);
  expect(await radio(page, 'Medium Buffalo').isDisabled()).toBe(true);
});

test('a customer who finds all wings sold out is told so, and can go back', async () => {
  // The two alternatives cover boneless and traditional wings in all sizes and sauces, so no type
  // is left to fall back on.
  road = await openAtStore(sellOut(/^variant_CLSS010_(515BO|831TD)/));
  const { page } = road;
  await openWings(page);
  await page.getByText('Our wings are sold out').waitFor();
  await page.getByText('Back', { exact: true }).tap();
  await page.getByTestId('CartButton').waitFor();
});
