import type { CartItem } from 'client-core';
import { appCopy } from '#/foundation/texts/copy';

/** A line without a quantity counts as one. */
export const getCartItemCount = (items: Pick<CartItem, 'quantity'>[]): number =>
  items.reduce((count, { quantity }) => count + (quantity || 1), 0);

export const itemNameWithLineup = (name: string, isLineup: boolean): string =>
  isLineup ? `${appCopy.menu.deals.lineup} - ${name}` : name;
