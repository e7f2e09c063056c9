import { openApp, type Road } from './support/openApp';
import { openCart } from './support/openCart';

let road: Road;
afterEach(() => road.close());

type Role = 'button' | 'radio' | 'textbox' | 'link';

test('a customer can order a pizza using only a screen reader', async () => {
  road = await openApp();
  const { page, services } = road;
  const control = (role: Role, name: string | RegExp) => page.getByRole(role, { name }).last();
  const press = (role: Role, name: string | RegExp) => control(role, name).click();
  const type = (name: string, text: string) => page.getByRole('textbox', { name }).fill(text);

  await press('button', /continue as guest/i);
  await type('City and State, or ZIP', '75024');
  await page.keyboard.press('Enter');
  await control('button', /^carryout from here/i).waitFor();
  // With one button inside another, a press could reach either of them.
  expect(await page.locator('button button').count()).toBe(0);
  await press('button', /^carryout from here/i);

  await press('radio', 'Pizza button');
  await press('button', /^Pepperoni Zestor.* pizza$/);
  await page
    .getByRole('heading', { name: /^Pepperoni Zestor/ })
    .and(page.locator(':focus'))
    .waitFor();
  expect(await page.getByRole('button', { name: 'Close' }).count()).toBe(1);
  await press('button', 'Customize');
  await page.getByRole('heading', { name: 'Choose a Size' }).waitFor();
  await press('radio', 'Medium');
  await page.getByRole('radio', { name: 'Medium', checked: true }).waitFor();
  await press('button', 'Increase quantity');
  await press('button', /^add to cart/i);

  await press('link', /^Checkout, 1 item/);
  await page.getByRole('heading', { name: 'CART', exact: true }).waitFor();
  await page.getByRole('heading', { name: 'Your Order, 2' }).waitFor();
  await control('textbox', 'Promo Code').waitFor();
  await press('button', /^open checkout/i);

  await page.getByRole('heading', { name: 'Contact Info' }).waitFor();
  await type('First name', 'Ann');
  await type('Last name', 'Lee');
  await type('Email', 'ann@example.com');
  await type('Mobile Phone Number', '5552345678');
  await page.getByRole('heading', { name: 'Payment Methods' }).waitFor();
  await press('radio', 'Pay in Store payment method');
  await press('button', /place order/i);
  await page.getByRole('alert').filter({ hasText: 'Order Success' }).waitFor();
  await page.getByText('CARRYOUT READY AT').waitFor();
  expect(services.requests('POST /ordering-gateway/orders')).toHaveLength(1);

  await press('button', 'Show more');
  await page.getByRole('heading', { name: 'Carryout Details' }).waitFor();
  await page.getByRole('radio', { name: 'Pizza button' }).waitFor({ state: 'detached' });
  await press('button', 'Show less');
  await control('radio', 'Pizza button').waitFor();
});

test('a keyboard or screen reader can switch between carryout and delivery', async () => {
  road = await openApp();
  const { page } = road;
  await page.getByRole('button', { name: /continue as guest/i }).click();
  const occasion = page.getByRole('switch');
  await occasion.evaluate((element: HTMLElement) => element.click());
  await page.getByRole('textbox', { name: /^Street Address/ }).waitFor();
  await occasion.press('Enter');
  await page.getByRole('textbox', { name: 'City and State, or ZIP' }).waitFor();
});

test('a sheet moves the focus to its heading, hides the screen behind it, and returns the focus when it closes', async () => {
  road = await openCart();
  const { page } = road;
  const reads = (role: 'heading' | 'button', name: string) =>
    page.getByRole(role, { name }).and(page.locator(':focus')).waitFor();
  // Drawings are decorative, so a screen reader must not find them.
  expect(await page.locator('body').ariaSnapshot()).not.toMatch(/- img$/m);

  await page.getByRole('button', { name: 'Schedule for Later' }).click();
  await reads('heading', 'Carryout Options');
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await reads('button', 'Schedule for Later');

  await page.evaluate(() => globalThis.__send?.('links.link', 'brevaro://category/desserts'));
  const info = page.getByRole('button', { name: 'Product Info' });
  await info.first().click();
  await reads('heading', 'Double Chocolate Brownie');
  expect(await info.count()).toBe(0);
  for (let press = 0; press < 5; press += 1) {
    await page.keyboard.press('Tab');
    await page.locator('[aria-hidden=true] :focus').waitFor({ state: 'detached', timeout: 1000 });
  }
  await page.keyboard.press('Escape');
  await reads('button', 'Product Info');

  await info.first().click();
  await reads('heading', 'Double Chocolate Brownie');
  await page.getByRole('button', { name: 'Bottom sheet backdrop' }).click({ position: { x: 50, y: 50 } });
  await reads('button', 'Product Info');

  await info.first().click();
  await reads('heading', 'Double Chocolate Brownie');
  await page.evaluate(() => globalThis.__send?.('links.link', 'brevaro://cart'));
  await page.getByTestId('InfoSheetContentContainer').waitFor({ state: 'detached' });
});
