import { type CartFailedItems, CurrencyCode } from 'client-core';
import { z } from 'zod';

/** Whether a cart's failed items are lines that can't be ordered as things are. Most carts have none. */
export const isConflictCartItem = (
  failedItems: unknown,
): failedItems is Extract<CartFailedItems, { type: 'Conflict' }> =>
  failedItems !== undefined && conflicts().safeParse(failedItems).success;

/** Made when it is needed: the library would hold up every start. */
function conflicts() {
  const text = z.string().optional();
  const money = z.object({ amount: z.number(), currencyCode: z.enum(CurrencyCode) }).optional();
  return z.object({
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
}
