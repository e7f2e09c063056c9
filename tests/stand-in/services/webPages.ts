/*
 * Serves the web pages that the app opens inside itself. The plain pages come from a table of
 * texts, and a route is generated for each entry; the two steps of the password reset are written
 * out, because they need a form and a script. All of them are rendered by `htmlPage`, and none
 * reads or changes the data of the services.
 */
import { escapeHtml, formField, htmlPage } from '../http/htmlPage';
import type { RouteTable } from '../http/routes';

/** The pages of the chain's web sites that the app shows inside itself, by path: a title, then paragraphs. */
const pages: Record<string, [title: string, ...paragraphs: string[]]> = {
  '/contact-us': [
    'Contact us',
    'Something wrong with an order? Call the restaurant: its number stands in your confirmation.',
    'For everything else write to hello@example.com. We answer within two days.',
  ],
  '/gluten-free-crust': [
    'Gluten-free crust',
    'This crust is made without gluten, in a kitchen that also works with wheat flour.',
    'We can’t promise a pizza free of gluten, and don’t recommend it to guests with celiac disease.',
  ],
  '/cauliflower-crust': [
    'Cauliflower crust',
    'Cauliflower, rice flour and cheese, baked thin. It is made without gluten, in a kitchen that also works with wheat flour.',
  ],
  '/privacy-policy': [
    'Privacy policy',
    'We keep what an order needs: your name, how to reach you, and where the pizza goes.',
    'You can ask us at any time what we know of you, and have it deleted.',
  ],
  '/terms-of-use': [
    'Terms of use',
    'Prices and offers differ from restaurant to restaurant, and hold while the restaurant is open.',
    'Once an order is in the oven, it can’t be cancelled.',
  ],
  '/terms/': [
    'Vell Rewards terms',
    'Every dollar spent on food earns two points. Points are yours for six months after your last order.',
  ],
  '/faq/': [
    'Vell Rewards: questions and answers',
    'When do my points arrive? As soon as the restaurant has your order.',
    'How do I use them? Choose a reward, and add what it is for to your cart.',
  ],
  '/do-not-sell': [
    'Do not sell my information',
    'Write to privacy@example.com from the address of your account, and we leave your data out of every sale.',
  ],
  '/close-account': [
    'Close your account',
    'Write to hello@example.com from the address of your account. Its points and saved addresses end with it.',
  ],
};

/**
 * The entry `/contact-us` becomes the route `GET /contact-us`, so a new page needs only a new
 * entry in `pages`. Its first string is the title, and each further one is escaped and put into
 * its own paragraph, so markup in the table would show as text. The reset form names no target, so
 * the browser posts it to the address it came from, which leads to the POST route of the same
 * path. That route doesn't look at the email sent.
 */
export const webPageRoutes: RouteTable = {
  ...Object.fromEntries(
    Object.entries(pages).map(([path, [title, ...paragraphs]]) => [
      `GET ${path}`,
      () => htmlPage(title, paragraphs.map((text) => `<p>${escapeHtml(text)}</p>`).join('\n')),
    ]),
  ),
  'GET /v1/idp/forgot_password': ({ query }) =>
    htmlPage(
      'Reset your password',
      `<form method="post">
  ${formField('email', 'Email address', 'email', query.get('prefill_email') ?? '')}
  <button>Send me a link</button>
</form>`,
    ),

  /** The last page. Its button tells the app to close it, both on a phone and in a browser's frame. */
  'POST /v1/idp/forgot_password': () =>
    htmlPage(
      'Check your email',
      `<p>The link in it lets you choose a new password.</p>
<button onclick="window.ReactNativeWebView ? ReactNativeWebView.postMessage('goBack') : parent.postMessage('goBack', '*')">Done</button>
<p class="hint">These are stand-in services: no email is sent, and the password stays as it is.</p>`,
    ),
};
