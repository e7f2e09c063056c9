import { menuApiContentGateway, menuApiContentGatewayHub, menuApiHub } from 'client-core';
import { useEffect } from 'react';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector, useAppStore } from '#/state/storeHooks';
import { useAppState } from '#/state/useAppState';

const { getMenu } = menuApiContentGatewayHub.endpoints;

/**
 * Milliseconds until the next try. A phone that wakes up may have no connection yet. Each further pause is twice as
 * long, to spare a service that is down.
 */
export const retry = { pause: 10_000 };

const hourOf = (milliseconds: number) => Math.floor(milliseconds / 3_600_000);

/**
 * Reads the menu anew when the customer returns to the app or to an earlier store in another hour, since prices, stock
 * and the deals for a time of day change. Until that succeeds, the old one stays.
 */
export function useFreshMenu(): void {
  const { appState } = useAppState();
  const { dispatch, getState } = useAppStore();
  const storeNumber = useAppSelector(orderSelectors.storeNumberSelector) ?? '';

  useEffect(() => {
    if (appState !== 'active') return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;
    const renew = async (pause: number) => {
      const { fulfilledTimeStamp } = getMenu.select(storeNumber)(getState());
      if (!fulfilledTimeStamp || hourOf(fulfilledTimeStamp) === hourOf(Date.now())) return;
      const { isSuccess } = await dispatch(
        getMenu.initiate(storeNumber, { forceRefetch: true, subscribe: false }),
      );
      if (!isSuccess) {
        if (!isOver) timer = setTimeout(() => void renew(pause * 2), pause);
        return;
      }
      dispatch(menuApiContentGateway.util.invalidateTags(['Menu']));
      dispatch(menuApiHub.util.invalidateTags(['Menu']));
    };
    void renew(retry.pause);
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [appState, storeNumber, dispatch, getState]);
}
