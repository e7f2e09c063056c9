import 'react-native-gesture-handler/jestSetup';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import { PanGestureHandler } from 'react-native-gesture-handler';
import { navigationRef } from './navigationRef';
import { useDisableBackGesture } from './useDisableBackGesture';

const Root = createStackNavigator();
const Stack = createStackNavigator();

const Home = () => null;
const Fixed = () => {
  useDisableBackGesture();
  return null;
};
const MenuNavigator = () => (
  <Stack.Navigator screenOptions={{ animation: 'none' }}>
    <Stack.Screen name="Menu" component={Fixed} />
    <Stack.Screen name="Cart" component={Fixed} />
  </Stack.Navigator>
);

test('no swipe leaves the menu, even after the cart above it has closed', () => {
  const { UNSAFE_getAllByType } = render(
    <NavigationContainer ref={navigationRef}>
      <Root.Navigator>
        <Root.Screen name="Home" component={Home} />
        <Root.Screen name="MenuNavigator" component={MenuNavigator} />
      </Root.Navigator>
    </NavigationContainer>,
  );
  act(() => navigationRef.navigate('MenuNavigator'));
  act(() => navigationRef.navigate('Cart'));
  act(() => navigationRef.goBack());
  expect(navigationRef.getCurrentRoute()?.name).toBe('Menu');
  expect(UNSAFE_getAllByType(PanGestureHandler).some(({ props }) => props.enabled)).toBe(false);
});
