import { createStackNavigator } from '@react-navigation/stack';
import { ScreenNames } from '#/foundation/screenNames';
import type { Routes } from '#/navigation/routes';
import { buildKeys } from '#/platform/settings';
import { headerButtonFunction } from '#/shell/components/HeaderDoneButton';
import { fullScreen } from './fullScreen';
import { StandInScreen } from './StandInScreen';

const Stack = createStackNavigator<Routes['AccountNavigator']>();

/** The profile and what belongs to the account. */
export function AccountNavigator() {
  return (
    <Stack.Navigator initialRouteName={ScreenNames.ProfileScreen} screenOptions={fullScreen}>
      <Stack.Group>
        <Stack.Screen name={ScreenNames.ProfileScreen} component={StandInScreen} />
        <Stack.Screen name={ScreenNames.OrderHistory} component={StandInScreen} />
        <Stack.Screen name={ScreenNames.OrderHistoryDetails} component={StandInScreen} />
        <Stack.Screen name={ScreenNames.EditProfile} component={StandInScreen} />
        <Stack.Screen name={ScreenNames.LegalInfo} component={StandInScreen} />
        <Stack.Screen name={ScreenNames.AccountWebView} component={StandInScreen} />
        <Stack.Screen name={ScreenNames.Preferences} component={StandInScreen} />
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
        <Stack.Screen name={ScreenNames.CloseAccount} component={StandInScreen} />
        <Stack.Screen
          name={ScreenNames.EditPaymentMethod}
          getComponent={() =>
            require('#/features/payments/add-card/EditPaymentMethodModal').EditPaymentMethodModal
          }
        />
        <Stack.Screen
          name={ScreenNames.ChangePassword}
          component={StandInScreen}
          options={{ headerShown: true, title: websiteDomain, headerLeft: headerButtonFunction() }}
        />
      </Stack.Group>
    </Stack.Navigator>
  );
}

const websiteDomain = buildKeys.WEBSITE_URL.replace(/^https?:\/\/(www[.])?|\/.*$/g, '');
