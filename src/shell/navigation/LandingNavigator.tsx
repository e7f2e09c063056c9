import { createStackNavigator } from '@react-navigation/stack';
import { ScreenNames } from '#/foundation/settings/screenNames';
import type { Routes } from '#/navigation/routes';
import { fullScreen } from './fullScreen';
import { inBoundary } from './ScreenBoundary';

const Stack = createStackNavigator<Routes['LandingNavigator']>();

/** Sign-in, the landing home and the delivery addresses. */
export function LandingNavigator() {
  return (
    <Stack.Navigator
      initialRouteName={ScreenNames.SignIn}
      screenOptions={fullScreen}
      screenLayout={inBoundary}
    >
      <Stack.Screen
        name={ScreenNames.SignIn}
        getComponent={() => require('#/features/account/sign-in/SignInScreen').SignInScreen}
      />
      <Stack.Screen
        name={ScreenNames.Home}
        getComponent={() => require('#/features/localization/HomeScreen').HomeScreen}
      />
      <Stack.Screen
        name={ScreenNames.DeliveryAddressForm}
        getComponent={() =>
          require('#/features/localization/address-form/DeliveryAddressFormScreen').DeliveryAddressFormScreen
        }
      />
      <Stack.Screen
        name={ScreenNames.AddDeliveryAddress}
        getComponent={() =>
          require('#/features/localization/address-form/AddDeliveryAddressScreen').AddDeliveryAddressScreen
        }
      />
    </Stack.Navigator>
  );
}
