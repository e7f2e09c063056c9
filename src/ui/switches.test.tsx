/*
 * Checks two kinds of switch by where the knob comes to rest and how many ticks were recorded: one
 * moves on a press, the other on a change of `isOn`. The records are shared between tests, so they
 * are emptied before each one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { getAnimatedStyle } from 'react-native-reanimated';
import { recorded } from '#/platform/browser/recorded';
import { AsyncSwitch } from './CustomAsyncSwitch';
import { Switch, type SwitchProps } from './CustomSwitch';

beforeEach(() => {
  jest.useFakeTimers();
  recorded.length = 0;
});
afterEach(() => jest.useRealTimers());

/** The final position of the knob, and the number of haptic ticks so far. */
function rest() {
  act(() => jest.advanceTimersByTime(1000));
  // Finds the knob by its animated transform. Elements without an animated style fall back to an
  // empty object, since `in` throws on undefined.
  const [knob] = screen.root.findAll(({ props }) => 'transform' in (getAnimatedStyle({ props }) ?? {}));
  return [knob && getAnimatedStyle(knob).transform, recorded.length];
}

const holding = (Kind: ComponentType<SwitchProps>, isOn: boolean, onPress = () => {}) => (
  <Kind isOn={isOn} onPress={onPress} testID="switch" />
);

test('a switch moves when pressed, even if its value does not change', () => {
  const onPress = jest.fn();
  render(holding(Switch, false, onPress));
  expect(rest()).toEqual([[{ translateX: -1 }], 0]);
  fireEvent.press(screen.getByTestId('switch'));
  expect(rest()).toEqual([[{ translateX: 15 }], 1]);
  // `isOn` is still false, so this press asks for the on pose again: the knob stays at 15 and only
  // the tick is added.
  fireEvent.press(screen.getByTestId('switch'));
  expect(rest()).toEqual([[{ translateX: 15 }], 2]);
  screen.rerender(holding(Switch, true, onPress));
  fireEvent.press(screen.getByTestId('switch'));
  expect(rest()).toEqual([[{ translateX: 0 }], 3]);
  expect(onPress).toHaveBeenCalledTimes(3);
  screen.unmount();
  // Unmounting adds one record to the three from the presses.
  expect(recorded).toHaveLength(4);
});

test('an asynchronous switch moves when its value changes, not when pressed', () => {
  const onPress = jest.fn();
  render(holding(AsyncSwitch, false, onPress));
  fireEvent.press(screen.getByTestId('switch'));
  expect(onPress).toHaveBeenCalled();
  expect(rest()).toEqual([[{ translateX: -1 }], 0]);
  screen.rerender(holding(AsyncSwitch, true));
  // The first change of value brings the count from 0 to 2, and the next one adds a single tick.
  expect(rest()).toEqual([[{ translateX: 15 }], 2]);
  screen.rerender(holding(AsyncSwitch, false));
  expect(rest()).toEqual([[{ translateX: 0 }], 3]);
});
