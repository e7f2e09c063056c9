import { useCustomerInfoQuery } from 'client-core';
import { useEffect } from 'react';
import { recordEvent } from '#/platform/monitoring';
import customerSelectors from './customerSelectors';
import { useAppSelector } from './storeHooks';

/** The record of a signed-in member. For guests, and without a session, nothing is requested. */
export function useGetCustomerInfo() {
  const isGuest = useAppSelector(customerSelectors.isGuestSelector);
  const hasToken = useAppSelector(customerSelectors.hasTokenSelector);
  const isGuestSession = useAppSelector(({ appState }) => appState.korvuAuth?.isGuest === true);

  useEffect(() => recordEvent('debug', 'useGetCustomerInfo', { isGuest }), [isGuest]);

  const query = useCustomerInfoQuery(undefined, { skip: !hasToken || isGuest || isGuestSession });
  // `data` would keep the record of a customer who has signed out.
  return { ...query, data: query.currentData };
}
