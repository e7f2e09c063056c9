/*
 * Checks the icon set as a whole, then the scaling rule of the card marks and the timing of the
 * unread dot. The first two tests work on the whole table, so a newly exported icon is covered at
 * once.
 */
import { act, render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { getAnimatedStyle } from 'react-native-reanimated';
import { testIds } from '#/foundation/texts/testIds';
import * as iconSet from './Icons';
import { NotificationDot } from './NotificationDot';
import { useViewScale } from './useViewScale';

const { default: defaultExport, Icons, RefreshIcon, ...named } = iconSet;

test('every icon is available in the table and as its own export', () => {
  expect(defaultExport).toBe(Icons);
  expect(named).toEqual(Icons);
  // The count is kept by hand and must change with each icon added or removed.
  expect(Object.keys(Icons)).toHaveLength(69);
  expect(Icons).not.toHaveProperty('RefreshIcon');
  expect(RefreshIcon).toBeDefined();
});

test('every icon renders with its default props', () => {
  const required: Record<string, object> = {
    VellLane: { source: { uri: 'https://example.com/lane.png' } },
    VellRewardsStars: { width: 14, height: 13 },
  };
  for (const [name, icon] of Object.entries(Icons)) {
    const Icon = icon as ComponentType<object>;
    const drawing = JSON.stringify(render(<Icon {...required[name]} />).toJSON());
    // The name travels with the drawing so that a failure tells which icon broke. An icon that
    // renders nothing becomes the text null and fails, as does a NaN inside a string.
    expect([name, drawing]).toEqual([name, expect.not.stringMatching(/NaN|^null$/)]);
  }
});

test.each([
  ['without a width', 32, undefined, 1],
  ['with width 0', 32, 0, 1],
  ['smaller', 40, 30, 0.75],
  ['larger', 32, 64, 2],
])('a card mark keeps its proportions %s', (_, viewWidth, width, finalScale) => {
  // Called outside a component, which works only while it uses no React hook. 30 / 40 gives 0.75,
  // and a width of 0 counts as absent.
  expect(useViewScale(viewWidth, 20, width)).toEqual({ viewWidth, viewHeight: 20, finalScale });
});

test('the unread dot flashes white once after three seconds', () => {
  jest.useFakeTimers();
  const { getByTestId, UNSAFE_root, rerender } = render(<NotificationDot x={-6} y={-1} />);
  expect(getByTestId(testIds.menuBanner.notificationDot)).toHaveStyle({ left: -6, top: -1 });
  // The dot is the first View and the flash the second; with no flash mounted the answer is 0.
  const whiteAfter = (ms: number) => {
    act(() => jest.advanceTimersByTime(ms));
    const [, flash] = UNSAFE_root.findAllByType(View);
    return flash ? getAnimatedStyle(flash).opacity : 0;
  };

  // The flash mounts at 3000 ms still clear, peaks at 3750 and is over at 4500. The rerender at
  // the peak must not start it again, so 4650 and 8400 both read 0.
  expect(whiteAfter(3000)).toBe(0);
  expect(whiteAfter(750)).toBeGreaterThan(0.9);
  rerender(<NotificationDot x={-8} y={-10} />);
  expect(whiteAfter(900)).toBe(0);
  expect(whiteAfter(3750)).toBe(0);
  jest.useRealTimers();
});
