/*
 * Checks the small controls: price chips, round buttons, the category pill and the heart. The
 * tests render a control, fire events at it and read its text, its style or the order of its
 * calls. The heart also needs fake timers and the shared `recorded` list, where its haptic calls
 * appear.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { recorded } from '#/platform/browser/recorded';
import { BackButton } from './BackButton';
import { CategoryButton } from './CategoryButton';
import { CloseButton } from './CloseButton';
import { HeartButton } from './HeartButton';
import { HeartFilled, HeartOutline } from './icons/hearts';
import { PriceTextWithBorder } from './PriceTextWithBorder';
import { UpchargeView } from './UpchargeView';

// Numbers are cents, so 1299 becomes $12.99, while a string such as "Free" is shown as it is. The
// elements are rendered one at a time, so their equal keys do not clash.
test.each<[string, ReactElement]>([
  ['$0.00', <PriceTextWithBorder key="" price={0} />],
  ['Free', <PriceTextWithBorder key="" price="Free" />],
  ['Starting At $12.99', <PriceTextWithBorder key="" price={1299} useStartingAtPricePrefix />],
  ['+$1,234.56', <UpchargeView key="" upchargePrice={123456} />],
  ['+$10', <UpchargeView key="" upchargePrice={1050} removeDecimal />],
])('a price is shown as %s', (text, chip) => {
  render(chip);
  expect(screen.getByText(text)).toBeTruthy();
});

test('a round button calls the analytics callback first, which is optional', () => {
  // Both callbacks write to one list, which therefore also proves their order.
  const calls: string[] = [];
  const onPress = () => calls.push('act');
  render(
    <View>
      <CloseButton testID="close" onPress={onPress} analyticsCall={() => calls.push('tell')} />
      <CloseButton testID="plain" onPress={onPress} />
      <BackButton testID="back" onPress={onPress} disabled />
    </View>,
  );
  // The first button adds "tell" and "act", the second only "act", and the disabled third nothing,
  // which makes three entries.
  for (const id of ['close', 'plain', 'back']) fireEvent.press(screen.getByTestId(id));
  expect(calls).toEqual(['tell', 'act', 'act']);
});

test('a category pill only uses the caller’s style at rest', () => {
  const pill = (isSelected: boolean) => (
    <CategoryButton title="PIZZA OF THE DAY" isSelected={isSelected} style={{ borderColor: 'blue' }} />
  );
  render(pill(false));
  // The test id is built from the title as passed, although the text on the pill is recased.
  const button = screen.getByTestId('PIZZA OF THE DAYButton');
  expect(button).toHaveTextContent('Pizza of The Day');
  expect(button).toHaveStyle({ borderColor: 'blue' });
  fireEvent(button, 'pressIn');
  // The caller's blue border must give way while the pill is pressed, and again below when it is
  // selected.
  expect(button).toHaveStyle({
    borderColor: colors.neutral.black100,
    backgroundColor: colors.primary.red700,
  });
  // Released before the next render, so that the selected look is not mixed with the pressed one.
  fireEvent(button, 'pressOut');

  screen.rerender(pill(true));
  expect(button).toBeChecked();
  expect(button).toHaveStyle({ borderColor: colors.primary.red700, elevation: 4 });
});

test('a heart beats once for each change after the first layout, and ends in the last state', () => {
  jest.useFakeTimers();
  // The list is shared, so entries from earlier tests would spoil the count of beats.
  recorded.length = 0;
  const heart = (selected: boolean) => <HeartButton selected={selected} testID="heart" />;
  const isFilled = () => screen.UNSAFE_queryAllByType(HeartFilled).length === 1;
  const beats = () => recorded.filter(({ service }) => service === 'haptics').length;

  render(heart(false));
  screen.rerender(heart(true));
  // Before the first layout event a change shows at once and without a beat.
  expect([isFilled(), beats()]).toEqual([true, 0]);

  fireEvent(screen.getByTestId('heart'), 'layout');
  screen.rerender(heart(false));
  // The beat comes at once, but the old icon is still shown. It has been swapped by the time 260
  // ms have passed.
  expect([isFilled(), beats()]).toEqual([true, 1]);
  act(() => jest.advanceTimersByTime(260));
  expect(screen.UNSAFE_queryAllByType(HeartOutline)).toHaveLength(1);

  screen.rerender(heart(true));
  act(() => jest.advanceTimersByTime(100));
  // Reverses the change after only 100 ms. Both changes count, so the total is 1 + 2 = 3, and the
  // heart must settle on the outline.
  screen.rerender(heart(false));
  act(() => jest.advanceTimersByTime(1000));
  expect([isFilled(), beats()]).toEqual([false, 3]);
  jest.useRealTimers();
});
