import { appPrefix } from './linkRoutes';

/** Whether a link of the app's own scheme applies a promo code. What follows "?" doesn't count. */
export const isPromoLink = (link: string): boolean =>
  link.startsWith(appPrefix) && pathOf(link).includes('promo');

export const pathOf = (link: string): string => link.split('?')[0] ?? '';
