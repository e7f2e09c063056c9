/*
 * Plays the second card processor, whose script adds a pay button and card fields to a form in the
 * app's page. Paying submits a hidden transaction token with the form, and the echo route files a
 * fixed card under it in `typedCards`, where `readMeans` looks it up. The echo page then posts the
 * form's body and the query to the parent window, which is how the app learns the token.
 */
import { randomUUID } from 'node:crypto';
import { z } from 'zod';
import { expectBody } from '../http/readBody';
import { Answer, type Call, type RouteTable } from '../http/routes';

/**
 * The echo address in the settings is relative, with `baseUrl` beside it, while the script's
 * address is complete.
 */
const base = '/card-checkout';
const html = { 'content-type': 'text/html; charset=utf-8' };

/** The payment service's settings for the second processor's page. */
export const checkoutPageSettings = ({ origin, world }: Call) => ({
  processorType: 'NIUBIZ',
  baseUrl: origin,
  echoUrl: `${base}/echo`,
  script: `${origin}${base}/checkout.js`,
  bankCard: {
    hostedPage: {
      amount: 25,
      keyExpirationTime: world.now().getTime() + 15 * 60_000,
      merchantId: '456879852',
      purchaseNumber: randomUUID().slice(0, 8),
      sessionKey: randomUUID(),
      echoToken: 'echo+1&2',
    },
  },
});

/** The second card processor's checkout, and the page of the payment service that passes on what it posts. */
export const checkoutPageRoutes: RouteTable = {
  [`GET ${base}/checkout.js`]: () => new Answer(checkoutScript, { 'content-type': 'text/javascript' }),
  [`POST ${base}/echo`]: (call) => {
    const { transactionToken } = expectBody(postedPurchase, call.body);
    // The script builds the token from the purchase number: `1a2b3c4d` gives
    // `transaction-1a2b3c4d`. The card must be stored before the page goes out, since the app may
    // use the token as soon as it arrives.
    call.world.payments.typedCards.set(transactionToken, checkoutCard);
    return new Answer(echoPage(call), html);
  },
  // Stores no card, so a visit by GET passes on the query without making a token usable.
  [`GET ${base}/echo`]: (call) => new Answer(echoPage(call), html),
};

const postedPurchase = z.object({ transactionToken: z.string() });

/** Always the same card, because the contents of the checkout's fields are never posted. */
const checkoutCard = {
  cardType: 'VISA',
  lastFour: '0008',
  expiryMonth: '09',
  expiryYear: '29',
  postalCode: '75024',
  isRefused: false,
  isDeclined: false,
};

function echoPage({ body, query }: Call): string {
  // The token contains `&`, so it matches only if the app encoded it when building the address.
  // Sent raw, the value would end at the `&`, and the error would be posted instead.
  const echo =
    query.get('echoToken') === 'echo+1&2'
      ? { body, queryString: Object.fromEntries(query) }
      : { error: 'The echo token is unknown' };
  return `<script>parent.postMessage(${JSON.stringify(echo).replace(/</g, '\\u003c')}, '*')</script>`;
}

/** Runs inside a form. Its button opens the card's fields, which have no names, so that they aren't posted. */
const checkoutScript = `
(function () {
  var script = document.currentScript;
  var form = script.closest('form');
  var settings = script.dataset;
  var button = document.createElement('button');
  button.type = 'button';
  button.className = 'start-js-btn';
  button.textContent = 'Pay';
  form.append(button);

  button.addEventListener('click', function () {
    var entry = document.createElement('div');
    entry.innerHTML =
      '<p>Purchase ' + settings.purchasenumber + ': ' + settings.amount + '</p>' +
      '<label>Card Number <input inputmode="numeric"></label><br>' +
      '<label>CVV <input inputmode="numeric"></label><br>' +
      '<button type="button">Pay now</button> <button type="button">Let it expire</button>';
    form.append(entry);
    var buttons = entry.querySelectorAll('button');
    buttons[0].addEventListener('click', function () {
      var token = document.createElement('input');
      token.type = 'hidden';
      token.name = 'transactionToken';
      token.value = 'transaction-' + settings.purchasenumber;
      form.append(token);
      form.submit();
    });
    buttons[1].addEventListener('click', function () {
      location.href = settings.timeouturl;
    });
  });
})();
`;
