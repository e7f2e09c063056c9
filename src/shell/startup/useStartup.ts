import { orderApi } from 'client-core';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { newProductsAPI } from '#/features/product-cards/newProductsAPI';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { closeScreensBelow } from '#/navigation/closeScreensBelow';
import { openScreen } from '#/navigation/navigationRef';
import { isSplashScreenOpen } from '#/navigation/splashRoute';
import { useAppStore } from '#/state/storeHooks';
import { type LandingScreen, useAutoAuth } from './useAutoAuth';
import { useAutoLocalize } from './useAutoLocalize';
import { useForceUpdate } from './useForceUpdate';

const { getNewProducts, getQuickAddDeals } = newProductsAPI.endpoints;

/** In milliseconds: the longest the app may take to start, and how long the splash screen stays after that. */
export const startTimes = { longestWait: 8000, hold: 2000 };

/**
 * Runs while the splash screen shows: checks the version, loads lists, restores the session and reopens the last store.
 * Returns the screen to open next, or nothing when a menu opens by itself or the app must be updated first.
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
    // They would delay the store that the customer chooses now.
    for (const change of dispatch(orderApi.util.getRunningMutationsThunk())) change.abort();
  };

  /** For a session that is refused when the choice of a store is already open, where nothing works without one. */
  const askToSignIn = () => {
    if (isSplashScreenOpen() || getState().customer.authToken) return;
    openScreen(Navigators.LandingNavigator, ScreenNames.SignIn);
    closeScreensBelow();
  };

  const { checkTokens } = useAutoAuth();
  const enter = async () => {
    const { screen, success } = await checkTokens();
    if (hasGivenUp.current && screen === ScreenNames.SignIn) return askToSignIn();
    // The menu's sections are built from these lists.
    await lists.current;
    if (hasGivenUp.current) return;
    if (!success && screen === ScreenNames.Home) return leaveWithoutStore();
    const next = success ? await handleAutoLocalization() : screen;
    if (!next) return;
    clearTimeout(limit.current);
    setNextScreen(next);
  };

  const { checkVersion } = useForceUpdate(() => {
    // The version check counts towards the limit.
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

/** A list that fails to load is reported, but doesn't stop the start. */
const reportAs =
  (location: string) =>
  ({ error }: { error?: unknown }): void => {
    if (error) recordAppError({ file: 'useStartup', location, message: error });
  };
