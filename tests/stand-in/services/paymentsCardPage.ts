/*
 * Plays the card processor whose fields sit in a frame inside the app's page. The app loads the
 * capture script, which opens the card page in an iframe and, on the save action, posts it the
 * session's access token. The page sends the typed card with that token to the tokens route, which
 * remembers the card under a new id. The reply travels back through the frame's message to the
 * script's callback as JSON text. `readMeans` later finds the card by that id, in the `typedCards`
 * map that both services share.
 */
import { randomUUID } from 'node:crypto';
import { z } from 'zod';
import type { PaymentSession } from './paymentsMemory';
import { expectBody } from '../http/readBody';
import { Refusal } from '../http/refusal';
import { Answer, type Call, type RouteTable } from '../http/routes';

/**
 * Used for the routes, the addresses in the settings and the page's own `fetch`, so that the three
 * stay in step.
 */
const base = '/card-capture';

/** The processor refuses one of these cards, and the bank declines the other. All other valid numbers work. */
const refusedNumber = '4000000000000127';
/**
 * Both special numbers are accepted by the tokens route, which only marks the card. The refusal
 * shows up when a payment token is made, the decline when a payment is charged.
 */
const declinedNumber = '4000000000000002';

/**
 * The number must be digits only, so the page removes its spaces before posting. The defaults
 * cover what a post may leave out: the page has a nickname field only when asked for one, and has
 * no field for `isSaveCard`.
 */
const typedCard = z.object({
  accessToken: z.string(),
  number: z.string().regex(/^\d{15,16}$/),
  expiry: z.string().regex(/^\d\d\/\d\d$/),
  securityCode: z.string().regex(/^\d{3,4}$/),
  postalCode: z.string(),
  nickName: z.string().default(''),
  isSaveCard: z.boolean().default(false),
});

/** The payment service's settings for the processor's card page. */
export const cardPageSettings = ({ origin }: Call, { captureToken, customerId }: PaymentSession) => ({
  processorType: 'FD',
  scriptSource: `${origin}${base}/capture.js`,
  bankCard: {
    accessToken: captureToken,
    apiKey: 'card-capture',
    processorCustomerId: customerId,
    encryptionKey: captureToken.slice(0, 8),
    hostedPages: {
      GUEST_CHECKOUT: `${origin}${base}/page`,
      USER_CHECKOUT: `${origin}${base}/page`,
      USER_SAVE_NEW_CARD: `${origin}${base}/page?nickname=true`,
    },
  },
});

/** The card processor: its script, the page with the card's fields, and the exchange of a card for a token. */
export const cardPageRoutes: RouteTable = {
  // The script and the page are constants defined further down. Reading them inside the handlers
  // puts that off until a request comes, when the whole module has loaded.
  [`GET ${base}/capture.js`]: () => new Answer(captureScript, { 'content-type': 'text/javascript' }),
  // Only the presence of the parameter counts, not its value. The settings add it to the address
  // for saving a new card, so the checkout pages show no nickname field.
  [`GET ${base}/page`]: ({ query }) =>
    new Answer(cardPage(query.has('nickname')), { 'content-type': 'text/html; charset=utf-8' }),

  // Stores the card only after both the body and the access token have been accepted, so a failed
  // request leaves nothing behind.
  [`POST ${base}/tokens`]: ({ world, body }) => {
    const { accessToken, number, expiry, postalCode, nickName, isSaveCard } = expectBody(typedCard, body);
    // The map is keyed by session id, but the page knows just the capture token, so the sessions
    // have to be searched by value.
    const sessions = [...world.payments.sessions.values()];
    // A refresh replaces the capture token, so a page that still holds the earlier one ends up
    // here and gets a 401, although its session lives on.
    if (!sessions.some(({ captureToken }) => captureToken === accessToken)) {
      throw new Refusal(401, 'Unauthorized', 'The card-capture session is over.');
    }
    // The schema has ensured two digits on each side of the slash, so `09/29` gives `09` and `29`.
    // The empty defaults are there for the type checker.
    const [expiryMonth = '', expiryYear = ''] = expiry.split('/');
    const cardType = brandOf(number);
    const lastFour = number.slice(-4);
    const tokenId = randomUUID();
    // The full number isn't kept, so all that depends on it is worked out now. For
    // 4000000000000127 that is VISA, last four 0127 and `isRefused` true.
    world.payments.typedCards.set(tokenId, {
      cardType,
      lastFour,
      expiryMonth,
      expiryYear,
      postalCode,
      nickName,
      isRefused: number === refusedNumber,
      isDeclined: number === declinedNumber,
    });
    // `tokenId` is what a tender must carry as its `token_value` for `readMeans` to find the card.
    // `isSaveCard` is only handed back; saving is a separate call to the payment service.
    return {
      type: 'CREDIT',
      nickName,
      isSaveCard,
      token: { tokenId, tokenProvider: 'UCOM', tokenType: 'CLAIM_CHECK_NONCE' },
      credit: { cardType, alias: lastFour },
    };
  },
};

/**
 * Keyed by the first digit of the card number. The names are the same as in the session config's
 * `allowedCardTypes`.
 */
const brands: Record<string, string> = { 3: 'AMEX', 4: 'VISA', 5: 'MASTERCARD', 6: 'DISCOVER' };

/**
 * A number starting with 5 gives MASTERCARD. One with a first digit outside the table, such as 9,
 * counts as VISA.
 */
const brandOf = (number: string) => brands[number.charAt(0)] ?? 'VISA';

/** Runs in the app's card page. It shows the processor's own page in a frame, and passes on its messages. */
const captureScript = `
window.ucomSDK = (function () {
  var options, answer, frame;
  var handlers = {};

  window.addEventListener('message', function (event) {
    if (!frame || event.source !== frame.contentWindow) return;
    if (event.data.token) answer(JSON.stringify(event.data.token));
    else if (handlers[event.data.type]) handlers[event.data.type](event.data);
  });

  return {
    init: function (given, onToken) {
      options = given;
      answer = onToken;
    },
    start: function () {
      frame = document.createElement('iframe');
      frame.title = 'Card details';
      frame.src = options.pageUrl;
      frame.style.cssText = 'position: fixed; inset: 0; width: 100%; height: 100%; border: 0';
      document.getElementById(options.mountId).appendChild(frame);
    },
    stop: function () {
      if (frame) frame.remove();
    },
    triggerSaveAction: function () {
      frame.contentWindow.postMessage({ save: true, accessToken: options.accessToken }, '*');
    },
    updateSession: function (values) {
      Object.assign(options, values);
    },
    on: function (name, handler) {
      handlers[name] = handler;
    },
  };
})();
`;

/** The fields belong to the processor, so the app's page can't read them. */
const cardPage = (takesNickname: boolean) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Card details</title>
<style>
  * { box-sizing: border-box }
  body { margin: 0; padding: 16px 24px; font: 14px/1.4 'Open Sans', system-ui, sans-serif; color: #222 }
  form { display: grid; grid-template-columns: 2fr 1fr; gap: 14px 16px }
  label { display: block; font-weight: 600 }
  .wide { grid-column: 1 / -1 }
  input:not([type=checkbox]) { display: block; width: 100%; height: 44px; margin-top: 4px; padding: 0 12px; font: 16px 'Open Sans', system-ui, sans-serif; border: 1px solid #767676; border-radius: 6px }
  input:user-invalid { border-color: #b00020 }
</style>
<form novalidate>
  <label class="wide">Card Number<input name="number" inputmode="numeric" autocomplete="cc-number" maxlength="19" pattern="(\\d ?){15,16}" required></label>
  <label>Expiration<input name="expiry" placeholder="MM/YY" inputmode="numeric" autocomplete="cc-exp" maxlength="5" pattern="(0[1-9]|1[0-2])/\\d\\d" required></label>
  <label>CVV<input name="securityCode" inputmode="numeric" autocomplete="cc-csc" maxlength="4" pattern="\\d{3,4}" required></label>
  <label>ZIP Code<input name="postalCode" inputmode="numeric" autocomplete="postal-code" maxlength="5" pattern="\\d{5}" required></label>
  ${takesNickname ? '<label class="wide">Nickname (optional)<input name="nickName" maxlength="30"></label>' : ''}
</form>
<script>
  var form = document.querySelector('form');

  function tell(message) {
    parent.postMessage(message, '*');
  }

  form.addEventListener('input', function (event) {
    if (event.target.name === 'expiry') event.target.value = event.target.value.replace(/^(\\d\\d)(\\d)/, '$1/$2');
    tell({ type: 'change', formValid: form.checkValidity() });
  });
  form.addEventListener('submit', function (event) {
    event.preventDefault();
  });

  window.addEventListener('message', function (event) {
    if (event.source !== parent || !event.data.save) return;
    var card = Object.fromEntries(new FormData(form));
    card.number = card.number.replace(/ /g, '');
    card.accessToken = event.data.accessToken;
    fetch('${base}/tokens', {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(card),
    })
      .then(function (reply) { return reply.json(); })
      .then(function (token) { tell({ token: token }); });
  });

  tell({ type: 'ready' });
</script>
</html>`;
