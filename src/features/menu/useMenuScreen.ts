import { useEffect, useRef, useState } from 'react';
import { useScheduleAheadWarningToast } from '#/features/cart/schedule/useScheduleAheadWarningToast';
import { loadContentCards } from '#/features/marketing/brazeApi';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { openScreen } from '#/navigation/navigationRef';
import { useDisableBackGesture } from '#/navigation/useDisableBackGesture';
import { useStatusBar } from '#/navigation/useStatusBar';
import { recordEvent } from '#/platform/marketing';
import { showToast } from '#/platform/toast';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
import { useAppsFlyerDefferedLink } from './deferred-link/useAppsFlyerDefferedLink';
import { useHandleDeferredLink } from './deferred-link/useHandleDeferredLink';
import { menuSelectors } from './hub/menuSelectors';
import { useFreshMenu } from './useFreshMenu';
import { useFreshStore } from './useFreshStore';
import { useMenuDataLean } from './useMenuDataLean';
import { useWaitForCards } from './useWaitForCards';

/** Everything that the menu screen does besides showing the menu. */
export function useMenuScreen() {
  const menu = useMenuDataLean();
  useFreshMenu();
  useFreshStore();
  const hasSections = useAppSelector((state) => menuSelectors.menuHubSections(state).length > 0);
  const isMenuReady = !menu.isLoading && !menu.isFetching;
  const isWaitingForCards = useWaitForCards(isMenuReady);
  const isFetching = !isMenuReady || isWaitingForCards;

  // Renders the list in the background during the screen's transition.
  const [hasShownList, setHasShownList] = useState(false);
  if (!isFetching && !hasShownList) setHasShownList(true);
  const hasList = !isFetching || (hasSections && !hasShownList);

  useStatusBar({ mode: 'light' });
  useDisableBackGesture();
  useAppsFlyerDefferedLink();
  useHandleDeferredLink(!isFetching && hasSections);
  useScheduleAheadWarningToast(menu.isFetching, menu.error);
  useFreshContentCards();
  useWayBackAfterError(menu);

  const hasReported = useRef(false);
  const reportLoaded = () => {
    if (hasReported.current) return;
    hasReported.current = true;
    recordEvent('menu screen loaded');
  };

  return { isFetching, hasList, error: menu.error, hasFocus: menu.hasComeIn, reportLoaded };
}

/** Refreshes the featured card and the unread mark. */
function useFreshContentCards() {
  const dispatch = useCustomDispatch();
  useEffect(() => {
    void dispatch(loadContentCards({ supressLoading: false }));
  }, [dispatch]);
}

/** Returns to the choice of a store when the menu fails to load. */
function useWayBackAfterError({ isFetching, error }: { isFetching: boolean; error?: unknown }) {
  useEffect(() => {
    if (!error || isFetching) return;
    showToast({ type: 'errorToast', text1: appCopy.menu.loadingMenuError });
    openScreen(Navigators.LandingNavigator, ScreenNames.Home);
  }, [error, isFetching]);
}
