import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { CustomerActions } from 'client-core';
import { Provider } from 'react-redux';
import { recorded } from '#/platform/browser/recorded';
import { CustomStore } from '#/shell/store/store';
import { setIsMedalliaInitialized, setShouldShowPostCheckoutPrompt } from '#/state/appStateSlice';
import { useMedallia } from './useMedallia';
import { Stack } from '../../../tests/support/runInMenu';

const navigation = createNavigationContainerRef<Record<string, undefined>>();

function Menu() {
  useMedallia();
  return null;
}

const told = () =>
  recorded.filter(({ call }) => call === 'setSurveyParameters').map(({ args: [parameters] }) => parameters);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('surveys are told the current screen, and about an order after three seconds', async () => {
  const { dispatch } = CustomStore;
  render(
    <Provider store={CustomStore}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name="Menu" component={Menu} />
          <Stack.Screen name="PizzaBuilder">{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  expect(told()).toEqual([]);

  act(() => void dispatch(setIsMedalliaInitialized(true)));
  expect(told()).toEqual([
    {
      cartValue: 0,
      isVellRewardMember: true,
      isProd: false,
      previousScreenName: '',
      screenName: 'Menu',
      shouldShowPostCheckoutPrompt: false,
    },
  ]);

  act(() => void dispatch(CustomerActions.setIsGuest(true)));
  act(() => navigation.navigate('PizzaBuilder'));
  expect(told().at(-1)).toMatchObject({
    isVellRewardMember: false,
    previousScreenName: 'Menu',
    screenName: 'PizzaBuilder',
  });

  const before = told().length;
  act(() => void dispatch(setShouldShowPostCheckoutPrompt(true)));
  act(() => void jest.advanceTimersByTime(2900));
  expect(told()).toHaveLength(before);
  act(() => void jest.advanceTimersByTime(200));
  expect(told().slice(before)).toMatchObject([
    { shouldShowPostCheckoutPrompt: true },
    { shouldShowPostCheckoutPrompt: false },
  ]);
});
