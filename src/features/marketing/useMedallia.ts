import { useNavigationState } from '@react-navigation/native';
import { useOrderStatusQuery } from 'client-core';
import { useEffect, useEffectEvent, useState } from 'react';
import { buildKeys } from '#/platform/settings';
import { setSurveyParameters } from '#/platform/surveys';
import appStateSelectors from '#/state/appStateSelectors';
import { setShouldShowPostCheckoutPrompt } from '#/state/appStateSlice';
import customerSelectors from '#/state/customerSelectors';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';

/** Milliseconds between an order and the survey about it. */
const promptDelay = 3000;

/** Keeps the in-app surveys informed about the customer and the current screen, while the menu screen is mounted. */
export function useMedallia(): void {
  const dispatch = useCustomDispatch();
  const isInitialized = useAppSelector(appStateSelectors.isMedalliaInitializedSelector);
  const isPromptDue = useAppSelector(appStateSelectors.shouldShowPostCheckoutPromptSelector);
  const isGuest = useAppSelector(customerSelectors.isGuestSelector);
  const cartValue = useLastOrderTotal();
  const { screenName, previousScreenName } = useTopScreens();

  const send = useEffectEvent(() => {
    if (!isInitialized) return;
    setSurveyParameters({
      cartValue,
      isVellRewardMember: !isGuest,
      isProd: buildKeys.ENV === 'production',
      previousScreenName,
      screenName,
      shouldShowPostCheckoutPrompt: isPromptDue,
    });
  });

  useEffect(() => {
    if (!isPromptDue) send();
  }, [isInitialized, isPromptDue, isGuest, cartValue, screenName, previousScreenName]);

  useEffect(() => {
    if (!isPromptDue) return;
    const timer = setTimeout(() => {
      send();
      dispatch(setShouldShowPostCheckoutPrompt(false));
    }, promptDelay);
    return () => clearTimeout(timer);
  }, [dispatch, isPromptDue]);
}

/** Cents; 0 without an order. */
function useLastOrderTotal(): number {
  const orderId = useAppSelector(appStateSelectors.mostRecentOrderSelector)?.orderId;
  const { data } = useOrderStatusQuery(orderId, { skip: !orderId });
  return data?.orderTotal ?? 0;
}

function useTopScreens() {
  const top = useNavigationState(({ routes }) => routes.at(-1)?.name ?? '');
  const [screens, setScreens] = useState({ screenName: '', previousScreenName: '' });
  if (top !== screens.screenName) {
    setScreens({ screenName: top, previousScreenName: screens.screenName });
  }
  return screens;
}
