import { useNavigation } from '@react-navigation/native';
import { OrderActions, useCustomerInfoQuery } from 'client-core';
import { useEffect } from 'react';
import { useNetStorageAccessList } from '#/analytics/useNetStorageAccessList';
import { useSavedPaymentsEnabled } from '#/features/payments/useSavedPaymentsEnabled';
import { osType } from '#/foundation/osType';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { medalliaSurveyIds } from '#/foundation/settings/medalliaSurveyIds';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { closeScreensBelow } from '#/navigation/closeScreensBelow';
import { openScreen } from '#/navigation/navigationRef';
import { useQueryRetries } from '#/navigation/useRetries';
import { useDecision } from '#/platform/experiments';
import { requestPushPermission } from '#/platform/marketing';
import { showSurvey } from '#/platform/surveys';
import { setDeepLinkLoading } from '#/state/appStateSlice';
import customerSelectors from '#/state/customerSelectors';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
import { useOneAtATime } from '#/state/useOneAtATime';
import { useKorvuAuth } from '../session/useKorvuAuth';

/** The state of the profile screen, and the actions of its rows that do more than open a screen. */
export function useProfileScreen() {
  const dispatch = useCustomDispatch();
  const navigation = useNavigation();
  const { signIn, createAccount, logOut, signInGuest } = useKorvuAuth();
  const hasToken = useAppSelector(customerSelectors.hasTokenSelector);
  const isGuest = useAppSelector(customerSelectors.isGuestSelector) || !hasToken;
  const query = useCustomerInfoQuery(undefined, { skip: !hasToken });
  useQueryRetries(query);
  const customer = query.currentData;
  const isPaymentsEnabled = useSavedPaymentsEnabled();
  const [orderHistory] = useDecision(featureFlags.showOrderHistory);
  const { run } = useOneAtATime();
  usePushPrompt(customer?.customerId);

  /** Opens the identity service's pages. Ignores further taps meanwhile. */
  const enterBy = async (way: typeof signIn) => {
    const hasEntered = await run(async () => !(await way()).error);
    // Taking over the cart takes a while, so only goes on if the customer is still on this screen.
    if (hasEntered && navigation.isFocused()) openScreen(Navigators.MenuNavigator, ScreenNames.VellRewards);
  };

  const handleProfilePress = () => {
    if (isGuest) void enterBy(signIn);
    else openScreen(Navigators.AccountNavigator, ScreenNames.EditProfile);
  };

  /** Replaces the member's session with a guest's. An overlay blocks touches meanwhile. */
  const swapSession = async () => {
    dispatch(setDeepLinkLoading(true));
    try {
      await logOut();
      const { error } = await signInGuest();
      dispatch(OrderActions.clearCart());
      openScreen(Navigators.LandingNavigator, error ? ScreenNames.SignIn : ScreenNames.Home);
      closeScreensBelow();
    } catch (error) {
      report('handleAuthHotSwap', error);
    } finally {
      dispatch(setDeepLinkLoading(false));
    }
  };

  return {
    customer,
    isGuest,
    showsPayments: !isGuest && isPaymentsEnabled,
    showsOrderHistory: !isGuest && orderHistory.enabled,
    handleProfilePress,
    handleSignUp: () => void enterBy(createAccount),
    handleAuthHotSwap: () => void run(swapSession),
    handleRateApp,
  };
}

/** Customers on the list are asked whether they want notifications. */
function usePushPrompt(customerId?: string): void {
  const { getAccessList, userHasAccess } = useNetStorageAccessList('showPushPrompt');
  const isOnList = userHasAccess(customerId);
  useEffect(() => void getAccessList(), [getAccessList]);
  useEffect(() => {
    if (isOnList) requestPushPermission();
  }, [isOnList]);
}

function handleRateApp(): void {
  const { ios, android } = medalliaSurveyIds.rateApp;
  showSurvey(osType.isIos() ? ios : android).catch((error: unknown) => report('rateUs onPress', error));
}

function report(location: string, message: unknown): void {
  recordAppError({ file: 'ProfileScreen', location, message });
}
