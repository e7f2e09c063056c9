import { useIsFocused } from '@react-navigation/native';
import { isPageLost, type SavedPaymentMethod } from 'payment-sdk';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { recordError } from '#/platform/monitoring';
import { usePaymentSession } from '../usePaymentSession';

/** The customer's saved methods, and what can be done with them through a payment session out of sight. */
export function useSavedPaymentMethods() {
  const { round, session, progress, begin, fail, restart } = usePaymentSession();
  const [data, setData] = useState<SavedPaymentMethod[]>();
  const [hasFailed, setHasFailed] = useState(false);
  const latestFetch = useRef(0);
  const deleted = useRef(new Set<string>());
  const madePrimary = useRef(new Set<string>());
  const isFocused = useIsFocused();

  const fetchSavedPayments = async () => {
    latestFetch.current += 1;
    const fetch = latestFetch.current;
    const wanted = { includeExpirationDate: true, includePostalCode: true };
    const methods = await session?.getSavedPaymentMethods?.(wanted);
    // An answer that a newer one has overtaken no longer counts, nor does one that is older than a deletion.
    if (!methods || fetch !== latestFetch.current) return;
    setData(methods.filter(({ paymentMethodId }) => !deleted.current.has(paymentMethodId)));
  };

  /** Whatever comes of it, the list that follows shows. */
  const setDefaultPaymentMethod = async (paymentMethodId: string) => {
    await session?.setDefaultSavedPaymentMethod?.(paymentMethodId).catch(() => undefined);
  };

  /** Tells whether the method is gone. */
  const handleDelete = async (paymentMethodId: string): Promise<boolean> => {
    const reply = await session?.deleteSavedPaymentMethod?.(paymentMethodId).catch(() => undefined);
    if (!reply?.lastFour) {
      // It may be gone all the same, if only the answer was lost.
      await fetchSavedPayments();
      return false;
    }
    deleted.current.add(paymentMethodId);
    setData((methods) => methods?.filter((method) => method.paymentMethodId !== paymentMethodId));
    return true;
  };

  const load = () => {
    if (session) void fetchSavedPayments();
    else if (progress === 'failed') restart();
  };
  // The list needs the session alone, not the card page that loads in it.
  const refresh = useEffectEvent(load);
  useEffect(() => {
    if (isFocused) refresh();
  }, [isFocused, session]);

  // One method is always the primary one. A service that doesn't take the choice is asked once for each.
  const choosePrimary = useEffectEvent(async (methods: SavedPaymentMethod[]) => {
    const [first] = methods;
    if (!first || methods.some((method) => method.default)) return;
    if (madePrimary.current.has(first.paymentMethodId)) return;
    madePrimary.current.add(first.paymentMethodId);
    await setDefaultPaymentMethod(first.paymentMethodId);
    await fetchSavedPayments();
  });
  useEffect(() => {
    if (data) void choosePrimary(data);
  }, [data]);

  const handleError = (error: Error) => {
    // The card page stays out of sight here, and the list doesn't need it.
    if (isPageLost(error)) return;
    fail(error);
    setHasFailed(true);
    recordError(error);
    recordAppError({ file: 'SavedPaymentMethodsScreen', location: 'handleError', message: error.message });
  };

  return {
    data: data ?? [],
    isLoading: !data && !hasFailed,
    /** Without a list nobody knows whether there are methods. */
    isUnknown: !data,
    reload: () => {
      setHasFailed(false);
      load();
    },
    fetchSavedPayments,
    setDefaultPaymentMethod,
    handleDelete,
    round,
    view: { onInit: begin, onError: handleError },
  };
}
