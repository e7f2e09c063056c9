import { orderApi } from 'client-core';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { newProductsAPI } from '#/features/product-cards/newProductsAPI';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { ScreenNames } from '#/foundation/settings/screenNames';
import { useAppStore } from '#/state/storeHooks';
import { type LandingScreen, useAutoAuth } from './useAutoAuth';
import { useAutoLocalize } from './useAutoLocalize';
import { useForceUpdate } from './useForceUpdate';

const { getNewProducts, getQuickAddDeals } = newProductsAPI.endpoints;

/** Milliseconds for all that a start waits for, and for which the splash stays once it is known what follows. */
export const startTimes = { longestWait: 8000, hold: 2000 };

/**
 * What happens under the splash screen: version check, lists, session, store of the last run. Gives the screen that
 * follows; none when a menu opens by itself or the app must be updated first.
 */
export function useStartup(): LandingScreen | undefined {
  const { dispatch, getState } = useAppStore();
  const [nextScreen, setNextScreen] = useState<LandingScreen>();
  const [startedAt] = useState(Date.now);
  const { handleAutoLocalization, leaveWithoutStore } = useAutoLocalize();
  const lists = useRef<Promise<unknown>>(undefined);
  const limit = useRef<ReturnType<typeof setTimeout>>(undefined);
  const hasGivenUp = useRef(false);

  const giveUp = () => {
    hasGivenUp.current = true;
    if (getState().customer.authToken) leaveWithoutStore();
    else setNextScreen(ScreenNames.SignIn);
    // The customer's own choice of a store would have to wait for them.
    for (const change of dispatch(orderApi.util.getRunningMutationsThunk())) change.abort();
  };

  const { checkTokens } = useAutoAuth();
  const enter = async () => {
    const { screen, success } = await checkTokens();
    // The menu is built with them.
    await lists.current;
    if (hasGivenUp.current) return;
    if (!success && screen === ScreenNames.Home) return leaveWithoutStore();
    const next = success ? await handleAutoLocalization() : screen;
    if (!next) return;
    clearTimeout(limit.current);
    setNextScreen(next);
  };

  const { checkVersion } = useForceUpdate(() => {
    // The version check has had its share.
    limit.current = setTimeout(giveUp, startedAt + startTimes.longestWait - Date.now());
    lists.current = Promise.all([
      dispatch(getNewProducts.initiate()).then(reportAs('downloadNewProductsList')),
      dispatch(getQuickAddDeals.initiate()).then(reportAs('downloadQuickAddDeals')),
    ]);
    void enter();
  });

  const start = useEffectEvent(() => void checkVersion());
  useEffect(() => {
    start();
    return () => clearTimeout(limit.current);
  }, []);

  return nextScreen;
}

/** A list that can't be had holds nothing up. */
const reportAs =
  (location: string) =>
  ({ error }: { error?: unknown }): void => {
    if (error) recordAppError({ file: 'useStartup', location, message: error });
  };
