import type { StorePaymentType } from 'client-core';
import { z } from 'zod';
import { PaymentMethods } from '#/foundation/paymentMethods';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { useDecision } from '#/platform/experiments';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';

export type AllowedPaymentMethods = Record<PaymentMethods, boolean>;

/** Payment methods by store id that override what the store accepts. */
const overrides = z.object({
  stores: z.record(z.string(), z.partialRecord(z.enum(PaymentMethods), z.boolean())),
});

/** The payment methods that the checkout offers for this order. */
export function useAllowedPaymentMethods(choices: {
  applePayEnabled: boolean;
  isContactlessChecked: boolean;
  paymentTypes?: StorePaymentType[] | null;
}): AllowedPaymentMethods {
  const [{ enabled: legacyGiftCards }] = useDecision(featureFlags.processOrderWithLegacyGiftCards);
  const [{ variables }] = useDecision(featureFlags.paymentTypesOverride);
  const storeId = useAppSelector(orderSelectors.storeIdSelector) ?? '';
  const allowed = useAppSelector((state) =>
    orderSelectors.allowedPaymentMethodsSelector(
      state,
      choices.applePayEnabled,
      choices.isContactlessChecked,
      choices.paymentTypes,
      legacyGiftCards,
    ),
  );
  return { ...allowed, ...overrides.safeParse(variables).data?.stores[storeId] };
}
