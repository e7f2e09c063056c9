/*
 * Picks a payment method on the checkout as a customer might, and reads back what the screen then
 * shows. Each way to pay drives the page and reports whether it worked, and choosePayment keeps
 * drawing ways until the last one did. readPayment changes nothing on the page, so its result can
 * be compared with the order that a store receives.
 */
import type { Page } from 'playwright-core';
import type { Chance } from './chance';
import { soon } from './changesOfMind';
import { fillContact } from './openCheckout';
import { succeeds } from './succeeds';
import { cardFields, typeCard } from './typeCard';

/** Each returns whether it can pay for the order. */
type WayToPay = [name: string, choose: (page: Page, mind: Chance) => Promise<boolean>];

const waysToPay: WayToPay[] = [
  ['by hand', payByHand],
  ['saved card', payBySavedCard],
  ['typed card', payByTypedCard],
  ['gift card', payByGiftCard],
];

/** Switches between payment methods at random, sometimes with a tip, and ends with one that can pay for the order. */
export async function choosePayment(page: Page, mind: Chance, done: string[]) {
  // The form shows either radio buttons or the card page in a frame, and until one of them is
  // there, the choices below would find nothing.
  await cardForm(page).getByRole('radio').or(cardPage(page)).first().waitFor();
  const firstName = page.getByTestId('FirstNameInput');
  if (!(await firstName.inputValue())) await fillContact(page);
  let isChosen = false;
  // Runs at least once, and goes on past the drawn number while the latest choice can't pay. A
  // draw of 0.8 gives 2.4, so three rounds (2.4, 1.4, 0.4), and more only if the third failed.
  for (let more = mind.random() * 3; more > 0 || !isChosen; more -= 1) {
    const [name = '', choose] = mind.oneOf(waysToPay) ?? [];
    done.push(name);
    isChosen = (await choose?.(page, mind)) ?? false;
    const tips = page.getByTestId('CheckoutTipSection').getByText('%');
    if (mind.random() < 0.3 && (await tips.first().isVisible())) await mind.oneOf(await tips.all())?.tap();
  }
  // The order can't be read or placed before the button shows an amount, which starts with a
  // dollar sign.
  await page.getByTestId('PlaceOrderButton').getByText(/^\$/).waitFor();
}

/** The last digits of the selected card, and the amount to pay. */
export async function readPayment(page: Page) {
  const giftCard = page.getByTestId('AppliedGiftCartContainer');
  const isByGiftCard = await giftCard.isVisible();
  // The button's amount doesn't include what a gift card pays.
  const total = await (isByGiftCard ? giftCard : page.getByTestId('PlaceOrderButton').last()).innerText();
  return {
    payment: isByGiftCard ? lastFour(await giftCard.innerText()) : await readCard(page),
    total: /\$[\d.]+/.exec(total)?.[0],
  };
}

async function readCard(page: Page) {
  const byCard = page.getByRole('radio', { name: 'Credit/Debit payment method', checked: true });
  if (!(await byCard.isVisible())) return 'by hand';
  // A typed number exists only in the frame's input, so 4111111111111111 is read there and cut to
  // 1111.
  if (await cardPage(page).isVisible()) {
    return (await cardFields(page).getByLabel('Card Number').inputValue()).slice(-4);
  }
  // When no radio button is checked, the masked number in the form is read instead.
  const chosen = cardForm(page).getByRole('radio', { checked: true });
  return lastFour(await chosen.or(cardForm(page).getByText('••••')).innerText());
}

/**
 * Takes the first four digits in a row. An amount such as $12.34 doesn't match, because the point
 * splits its digits.
 */
const lastFour = (text: string) => /\d{4}/.exec(text)?.[0];
const cardForm = (page: Page) => page.getByTestId('AddNewCCForm');
const cardPage = (page: Page) => page.locator('iframe[title="Web page"]:visible');

async function payByHand(page: Page) {
  await page.locator('[data-testid="CashCheckoutButton"], [data-testid="Pay in StoreCheckoutButton"]').tap();
  return true;
}

async function payBySavedCard(page: Page, { oneOf }: Chance) {
  await page.getByTestId('Credit/DebitCheckoutButton').tap();
  const card = oneOf(await cardForm(page).getByRole('radio').all());
  await card?.tap();
  // Filled in only after a card has been chosen. Without one, the result is false and
  // choosePayment draws again.
  if (card) await page.getByLabel('Confirm CVV').fill('123');
  return card !== undefined;
}

async function payByTypedCard(page: Page, { oneOf }: Chance) {
  await page.getByTestId('Credit/DebitCheckoutButton').tap();
  // Which of these buttons is there depends on the state that earlier rounds left, so each is
  // tapped only if visible.
  for (const other of ['Change', 'Add New Credit/Debit Card']) {
    const button = page.getByText(other, { exact: true });
    if (await button.isVisible()) await button.tap();
  }
  if (!(await succeeds(cardPage(page).waitFor(soon)))) return false;
  await typeCard(page, { number: oneOf(['4111111111111111', '5555555555554444', '6011111111111117']) });
  return true;
}

/** One of the cards never has enough balance, and the other one runs out. */
async function payByGiftCard(page: Page, { oneOf }: Chance) {
  await page.getByTestId('Gift CardCheckoutButton').tap();
  const applied = page.getByTestId('AppliedGiftCartContainer');
  // A gift card from an earlier round still counts, and another one isn't entered.
  if (await applied.isVisible()) return true;
  await page.getByTestId('GiftCardInputCardNumber').fill(oneOf(['111122223333', '444455556666']) ?? '');
  await page.getByTestId('GiftCardInputPin').fill('1234');
  await page.getByTestId('GiftCardApplyButton').tap();
  // A refused card never shows up as applied, so two seconds without it mean that another way is
  // needed.
  return succeeds(applied.waitFor({ timeout: 2000 }));
}
