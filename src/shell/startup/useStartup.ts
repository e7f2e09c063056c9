import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { newProductsAPI } from '#/features/menu/hub/newProductsAPI';
import { recordAppError } from '#/foundation/errorReporting';
import { useCustomDispatch } from '#/state/storeHooks';
import { type AuthOutcome, type LandingScreen, useAutoAuth } from './useAutoAuth';
import { useAutoLocalize } from './useAutoLocalize';
import { useForceUpdate } from './useForceUpdate';

const { getNewProducts, getQuickAddDeals } = newProductsAPI.endpoints;

/**
 * What happens under the splash screen: version check, lists, session, store of the last run. Gives the screen that
 * follows; none when a menu opens by itself or the app must be updated first.
 */
export function useStartup(): LandingScreen | undefined {
  const dispatch = useCustomDispatch();
  const [nextScreen, setNextScreen] = useState<LandingScreen>();
  const { fetchMenuAhead, handleAutoLocalization } = useAutoLocalize();
  const lists = useRef<Promise<unknown>>(undefined);

  const { checkTokens } = useAutoAuth(async ({ screen, success }: AuthOutcome) => {
    // The menu is built with them.
    await lists.current;
    const next = success ? await handleAutoLocalization() : screen;
    if (next) setNextScreen(next);
  });

  const { checkVersion } = useForceUpdate(() => {
    lists.current = Promise.all([
      dispatch(getNewProducts.initiate()).then(reportAs('downloadNewProductsList')),
      dispatch(getQuickAddDeals.initiate()).then(reportAs('downloadQuickAddDeals')),
    ]);
    fetchMenuAhead();
    void checkTokens();
  });

  const start = useEffectEvent(checkVersion);
  useEffect(() => start(), []);

  return nextScreen;
}

/** A list that can't be had holds nothing up. */
const reportAs =
  (location: string) =>
  ({ error }: { error?: unknown }): void => {
    if (error) recordAppError({ file: 'useStartup', location, message: error });
  };
