import { createStackNavigator } from '@react-navigation/stack';
import { ScreenNames } from '#/foundation/settings/screenNames';
import type { Routes } from '#/navigation/routes';
import { buildKeys } from '#/platform/settings';
import { fullScreen } from './fullScreen';
import { inBoundary } from './ScreenBoundary';
import { headerButtonFunction } from '../components/HeaderDoneButton';

const Stack = createStackNavigator<Routes['AccountNavigator']>();

/** The profile and what belongs to the account. */
export function AccountNavigator() {
  return (
    <Stack.Navigator
      initialRouteName={ScreenNames.ProfileScreen}
      screenOptions={fullScreen}
      screenLayout={inBoundary}
    >
      <Stack.Group>
        <Stack.Screen
          name={ScreenNames.ProfileScreen}
          getComponent={() => require('#/features/account/profile/ProfileScreen').ProfileScreen}
        />
        <Stack.Screen
          name={ScreenNames.OrderHistory}
          getComponent={() =>
            require('#/features/account/order-history/OrderHistoryScreen').OrderHistoryScreen
          }
        />
        <Stack.Screen
          name={ScreenNames.OrderHistoryDetails}
          getComponent={() =>
            require('#/features/account/order-history/OrderHistoryDetailsScreen').OrderHistoryDetailsScreen
          }
        />
        <Stack.Screen
          name={ScreenNames.EditProfile}
          getComponent={() => require('#/features/account/profile/EditProfileScreen').EditProfileScreen}
        />
        <Stack.Screen
          name={ScreenNames.LegalInfo}
          getComponent={() => require('#/features/account/web-pages/LegalInfoScreen').LegalInfoScreen}
        />
        <Stack.Screen
          name={ScreenNames.AccountWebView}
          getComponent={() =>
            require('#/features/account/web-pages/AccountWebViewScreen').AccountWebViewScreen
          }
        />
        <Stack.Screen
          name={ScreenNames.Preferences}
          getComponent={() => require('#/features/account/preferences/PreferencesScreen').PreferencesScreen}
        />
        <Stack.Screen
          name={ScreenNames.SavedPaymentMethods}
          getComponent={() =>
            require('#/features/payments/saved-methods/SavedPaymentMethodsScreen').SavedPaymentMethodsScreen
          }
        />
        <Stack.Screen
          name={ScreenNames.AddCard}
          getComponent={() => require('#/features/payments/add-card/AddCardScreen').AddCardScreen}
        />
      </Stack.Group>
      <Stack.Group screenOptions={{ presentation: 'modal' }}>
        <Stack.Screen
          name={ScreenNames.CloseAccount}
          getComponent={() => require('#/features/account/web-pages/CloseAccountModal').CloseAccountModal}
        />
        <Stack.Screen
          name={ScreenNames.EditPaymentMethod}
          getComponent={() =>
            require('#/features/payments/add-card/EditPaymentMethodModal').EditPaymentMethodModal
          }
        />
        <Stack.Screen
          name={ScreenNames.ChangePassword}
          getComponent={() => require('#/features/account/web-pages/ChangePasswordModal').ChangePasswordModal}
          options={{ headerShown: true, title: websiteDomain, headerLeft: headerButtonFunction() }}
        />
      </Stack.Group>
    </Stack.Navigator>
  );
}

const websiteDomain = buildKeys.WEBSITE_URL.replace(/^https?:\/\/(www[.])?|\/.*$/g, '');
