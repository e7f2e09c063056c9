import { type CartFailedItems, CurrencyCode } from 'client-core';
import { z } from 'zod';

const text = z.string().optional();
const money = z.object({ amount: z.number(), currencyCode: z.enum(CurrencyCode) }).optional();

const conflicts = z.object({
  type: z.literal('Conflict'),
  data: z.array(
    z.object({
      message: z.string(),
      bundleCode: text,
      choiceCode: text,
      feeType: text,
      lineItemId: text,
      modifierCode: text,
      modifierWeightCode: text,
      optionValueCode: text,
      productCode: text,
      reason: text,
      slotCode: text,
      storeId: text,
      variantCode: text,
      maximum: money,
      minimum: money,
    }),
  ),
});

/** Whether a cart's failed items are lines that can't be ordered as things are. */
export const isConflictCartItem = (
  failedItems: unknown,
): failedItems is Extract<CartFailedItems, { type: 'Conflict' }> => conflicts.safeParse(failedItems).success;
