import { useIsFocused } from '@react-navigation/native';
import { isPageLost, type SavedPaymentMethod } from 'payment-sdk';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { useRetries } from '#/navigation/useRetries';
import { recordError } from '#/platform/monitoring';
import { usePaymentSession } from '../usePaymentSession';

/** The customer's saved methods and the actions for them, which use a hidden payment session. */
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
    // Ignores outdated lists: those that arrive after a newer one, or were requested before a deletion.
    if (!methods || fetch !== latestFetch.current) return;
    setData(methods.filter(({ paymentMethodId }) => !deleted.current.has(paymentMethodId)));
  };

  /** The reloaded list shows whether it worked. */
  const setDefaultPaymentMethod = async (paymentMethodId: string) => {
    await session?.setDefaultSavedPaymentMethod?.(paymentMethodId).catch(() => undefined);
  };

  /** Returns whether the method was deleted. */
  const handleDelete = async (paymentMethodId: string): Promise<boolean> => {
    const reply = await session?.deleteSavedPaymentMethod?.(paymentMethodId).catch(() => undefined);
    if (!reply?.lastFour) {
      // If only the answer was lost, the method may still have been deleted.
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
  // The list only needs the payment session, not the card page.
  const refresh = useEffectEvent(load);
  useEffect(() => {
    if (isFocused) refresh();
  }, [isFocused, session]);

  // One method must always be the primary one. Only tried once per method, in case the service doesn't accept it.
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
    // The card page is hidden here, and the list doesn't need it.
    if (isPageLost(error)) return;
    fail(error);
    setHasFailed(true);
    recordError(error);
    recordAppError({ file: 'SavedPaymentMethodsScreen', location: 'handleError', message: error.message });
  };

  const reload = () => {
    setHasFailed(false);
    load();
  };
  useRetries(!data, () => {
    if (hasFailed) reload();
  });

  return {
    data: data ?? [],
    isLoading: !data && !hasFailed,
    /** Without a list, it is unknown whether there are methods. */
    isUnknown: !data,
    reload,
    fetchSavedPayments,
    setDefaultPaymentMethod,
    handleDelete,
    round,
    view: { onInit: begin, onError: handleError },
  };
}
