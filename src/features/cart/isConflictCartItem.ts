import { type CartFailedItems, CurrencyCode } from 'client-core';
import { isRecord } from '#/foundation/isRecord';

const texts = [
  'bundleCode',
  'choiceCode',
  'feeType',
  'lineItemId',
  'modifierCode',
  'modifierWeightCode',
  'optionValueCode',
  'productCode',
  'reason',
  'slotCode',
  'storeId',
  'variantCode',
] as const;

/**
 * Whether a cart's failed items are lines that currently can't be ordered. Checked by hand, because loading the schema
 * library would slow down every start.
 */
export const isConflictCartItem = (
  failedItems: unknown,
): failedItems is Extract<CartFailedItems, { type: 'Conflict' }> =>
  isRecord(failedItems) &&
  failedItems.type === 'Conflict' &&
  Array.isArray(failedItems.data) &&
  failedItems.data.every(isConflict);

const isConflict = (value: unknown): boolean =>
  isRecord(value) &&
  typeof value.message === 'string' &&
  texts.every((name) => value[name] === undefined || typeof value[name] === 'string') &&
  [value.maximum, value.minimum].every((money) => money === undefined || isMoney(money));

const isMoney = (value: unknown): boolean =>
  isRecord(value) &&
  typeof value.amount === 'number' &&
  Object.values(CurrencyCode).some((code) => code === value.currencyCode);
