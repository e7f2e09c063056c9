import { appPrefix } from './linkRoutes';

/** What comes before the link's first "?". */
export const pathOf = (link: string): string => link.split('?')[0] ?? '';

export const queryOf = (link: string): URLSearchParams =>
  new URLSearchParams(link.slice(pathOf(link).length + 1));

/** Whether the link comes from the attribution service, which names the screen in the query. */
export const isAttributionLink = (link: string): boolean => queryOf(link).get('af_deeplink') === 'true';

/** Whether a link of the app's own scheme names a screen. One that doesn't only brings the app to the front. */
export const leadsSomewhere = (link: string): boolean =>
  link.startsWith(appPrefix) && (pathOf(link) !== appPrefix || isAttributionLink(link));

const promoPrefix = `${appPrefix}promo/`;

/** Whether a link of the app's own scheme applies a promo code. */
export const isPromoLink = (link: string): boolean =>
  link.startsWith(promoPrefix) && pathOf(link) !== promoPrefix;

/** Decodes a percent-encoded part of a link. Text that can't be decoded is returned unchanged. */
export function decodePart(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
