/*
 * Renders the scrolling header components inside a real stack navigator and checks what they show
 * at given scroll offsets and loading states. `renderScreen` puts the component on top of another
 * route, `scrollTo` sends a made-up scroll event and lets fake time pass, and the tests then read
 * test ids, texts or animated styles. `scrollTo` needs the fake timers that `beforeEach` turns on.
 */
import 'react-native-gesture-handler/jestSetup';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState, type ComponentType } from 'react';
import { Text } from 'react-native';
import { getAnimatedStyle } from 'react-native-reanimated';
import { Provider } from 'react-redux';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { AnimatedHeaderScreen } from './AnimatedHeaderScreen';
import { AnimatedHeaderScreenFlat } from './AnimatedHeaderScreenFlat';
import { OverflowHeaderMenuList, type OverflowHeaderMenuListProps } from './OverflowHeaderMenuList';

const Stack = createStackNavigator();
const store = configureStore({ reducer: { appState: () => ({ statusBarColor: 'dark' }) } });

/** Renders a screen above another one, so that it can go back. */
function renderScreen(Screen: ComponentType) {
  render(
    <Provider store={store}>
      <NavigationContainer initialState={{ routes: [{ name: 'Below' }, { name: 'Shown' }] }}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Below">{() => <Text>The screen below</Text>}</Stack.Screen>
          <Stack.Screen name="Shown" component={Screen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
}

/**
 * The event climbs from the text to the nearest parent that handles scrolling, so `inside` can be
 * any text within the list. The viewport is 800 high: a content height of 3000 leaves 2200 to
 * scroll, and 900 leaves just 100.
 */
async function scrollTo(y: number, inside: string, contentHeight = 3000) {
  fireEvent.scroll(screen.getByText(inside), {
    nativeEvent: {
      contentOffset: { x: 0, y },
      contentSize: { width: 400, height: contentHeight },
      layoutMeasurement: { width: 400, height: 800 },
    },
  });
  await act(() => jest.advanceTimersByTimeAsync(1100));
}

beforeEach(() => jest.useFakeTimers());

/**
 * A count instead of a yes or no, so that a doubled bar or button fails a test too.
 */
const visible = (testID: string) => screen.queryAllByTestId(testID).length;

// An offset of 1 still counts as the top; the bar must be there from 1.5.
test.each([
  [1, 0],
  [1.5, 1],
  [400, 1],
])('content scrolled by %d px has %d bars above it and one back button', async (y, bars) => {
  renderScreen(() => (
    <AnimatedHeaderScreen title="Payments">
      <Text>Cards</Text>
    </AnimatedHeaderScreen>
  ));
  await scrollTo(y, 'Cards');
  expect(visible(testIds.menu.overFlowMenuHeaderTitle)).toBe(bars);
  expect(visible(testIds.menu.overflowHeaderContainer)).toBe(1);
  await scrollTo(0, 'Cards');
  expect(visible(testIds.menu.overFlowMenuHeaderTitle)).toBe(0);

  fireEvent.press(screen.getByTestId(testIds.menu.overflowHeaderContainer));
  expect(screen.getByText('The screen below')).toBeVisible();
  expect(screen.queryByText('Cards')).toBeNull();
});

// Both titles are invisible at 51, but only the one with 2200 to scroll also shrinks its font to
// 1. With 100 to scroll the font stays at 40.
test.each([
  ['gives its room to a long list', 3000, 1],
  ['stays where the room would throw a short list back', 900, 40],
])('the title of a scrolled list %s', async (_, contentHeight, fontSize) => {
  renderScreen(() => (
    <AnimatedHeaderScreenFlat title="Orders" data={['One']} renderItem={() => <Text>One</Text>} />
  ));
  const title = screen.getByText('Orders');
  await scrollTo(51, 'One', contentHeight);
  expect(getAnimatedStyle(title)).toMatchObject({ opacity: 0, fontSize });
  await scrollTo(25, 'One', contentHeight);
  expect(getAnimatedStyle(title)).toMatchObject({ opacity: 0.5, fontSize: 40 });
});

const entries = [{ id: '1', name: 'Brownie' }];
const category = {
  title: 'Desserts',
  data: entries,
  listId: 'list',
  renderItem: ({ item }) => <Text>{item.name}</Text>,
  initialItem: <Text>Something new</Text>,
} satisfies OverflowHeaderMenuListProps<(typeof entries)[number]>;

// Empty data and undefined data differ: the first shows the skeleton, the second nothing. The
// title of an unknown category wins over both empty data and loading.
test.each<[string, Partial<typeof category> & { isLoading?: boolean }, string[]]>([
  ['entries', {}, ['Something new', 'Brownie']],
  ['entries that load again', { isLoading: true }, ['skeleton']],
  ['no entries', { data: [] }, ['skeleton']],
  ['entries not known yet', { data: undefined }, []],
  ['an unknown category', { title: appCopy.menu.categoryNotFound, data: [], isLoading: true }, []],
])('a menu category with %s', (_, props, expected) => {
  renderScreen(() => <OverflowHeaderMenuList {...category} {...props} />);
  const shown = ['Something new', 'Brownie'].filter((text) => screen.queryByText(text));
  // The skeleton goes in last because `toEqual` also compares the order.
  if (screen.queryByTestId(testIds.menu.skeletonLoaders.menuCards)) shown.push('skeleton');
  expect(shown).toEqual(expected);
});

test('a category that reloads while scrolled starts at the top', async () => {
  // Each render of `Category` puts its own state setter in here, so the test can start a reload
  // from outside.
  let reload = () => {};
  renderScreen(function Category() {
    const [isLoading, setIsLoading] = useState(false);
    reload = () => setIsLoading(true);
    return <OverflowHeaderMenuList {...category} isLoading={isLoading} />;
  });
  await scrollTo(61, 'Brownie');
  expect(visible('Desserts-back-button')).toBe(1);
  await act(async () => reload());
  await act(() => jest.advanceTimersByTimeAsync(1100));
  expect(visible('Desserts-back-button')).toBe(0);
});
