/*
 * Tests the shared alert through `customAlertShow` and `customAlertHide`. The component is mounted
 * with `customAlertRef` before each test, because both functions do nothing while that ref is
 * null. The tests then follow what may and may not pass from one alert to the next: content,
 * handlers, the busy state and the right to close it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { testIds } from '#/foundation/texts/testIds';
import { CustomAlert } from './CustomAlert';
import { customAlertHide, customAlertRef, customAlertShow, type CustomAlertOptions } from './customAlert';
import { AlertTriangle } from './icons/alertMarks';

const ids = testIds.customAlert;
/**
 * With initial metrics the provider renders its children at once. Otherwise it would wait for a
 * native measurement, which does not arrive in a test.
 */
const frame = {
  frame: { x: 0, y: 0, width: 400, height: 900 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

beforeEach(() => {
  // The component for web pages listens for messages.
  Object.assign(window, { addEventListener: () => {}, removeEventListener: () => {} });
  render(
    <SafeAreaProvider initialMetrics={frame}>
      <CustomAlert ref={customAlertRef} />
    </SafeAreaProvider>,
  );
});

/**
 * The call changes state from outside React's events, so `act` is needed to have the result
 * rendered before the next line.
 */
const show = (options: CustomAlertOptions) => act(() => customAlertShow(options));
const isShown = () => screen.queryByTestId(ids.container) !== null;
const press = (id: string) => fireEvent.press(screen.getByTestId(id));

test('each alert starts with the defaults, whatever the previous one showed', () => {
  show({
    title: 'First',
    subTitle: 'About the first',
    alertIconColor: 'black',
    webViewLink: 'https://example.com/',
    shouldShowRedButton: false,
    shouldShowTransparentButton: false,
  });
  expect(screen.queryByTestId(ids.redButton)).toBeNull();
  expect(screen.queryByTestId(ids.transparentButton)).toBeNull();

  // Shown without hiding the first alert, so a value that the component merged instead of
  // replacing would still be visible here.
  show({ title: 'Second' });
  expect(screen.getByTestId(ids.title)).toHaveTextContent('Second');
  expect(screen.getByTestId(ids.subTitle)).toHaveTextContent('');
  expect(screen.queryByText('More details')).toBeNull();
  expect(screen.UNSAFE_getByType(AlertTriangle).props).toMatchObject({ color: colors.primary.red700 });
  // No handler was given, and the button must close the alert all the same.
  press(ids.transparentButton);
  expect(isShown()).toBe(false);
});

test('the main button calls its handler and closes the alert', () => {
  const wasShownWhilePressed: boolean[] = [];
  // The handler notes whether the alert is still on screen while it runs; the expected `[true]`
  // means that closing comes afterwards.
  show({ redButtonText: 'Sign In', onRedButtonPress: () => wasShownWhilePressed.push(isShown()) });
  press(ids.redButton);
  expect(wasShownWhilePressed).toEqual([true]);
  expect(isShown()).toBe(false);
});

test('a text button can keep the alert open with a spinner until it is hidden', () => {
  const work = jest.fn();
  const options = { onTransparentButtonPress: work, suppressHideOnTransparentButtonPress: true };
  show(options);
  press(ids.transparentButton);
  // The second press falls in the time of the spinner and must not start the work again.
  press(ids.transparentButton);
  expect(work).toHaveBeenCalledTimes(1);
  expect(screen.getByTestId(ids.redButton)).toBeDisabled();

  act(customAlertHide);
  expect(isShown()).toBe(false);
  // The same options are shown again, and the busy state of the previous showing must be gone.
  show(options);
  expect(screen.getByTestId(ids.redButton)).toBeEnabled();
});

test('an alert that has taken the place of another is not closed with it', () => {
  let closeFirst = () => {};
  act(() => {
    // The returned function hides only the alert that has these options. Once the second alert has
    // replaced them, it must have no effect.
    closeFirst = customAlertShow({ suppressHideOnTransparentButtonPress: true });
  });
  // Makes the first alert busy, so that the last check also proves that a replacement starts with
  // enabled buttons.
  press(ids.transparentButton);
  show({ title: 'Please sign in again' });
  act(closeFirst);
  expect(isShown()).toBe(true);
  expect(screen.getByTestId(ids.redButton)).toBeEnabled();
});

test('closing the page behind "More details" returns to the same alert', () => {
  const onRedButtonPress = jest.fn();
  show({ title: 'Rewards', webViewLink: 'https://example.com/rules', onRedButtonPress });
  fireEvent.press(screen.getByText('More details'));
  // The alert leaves the screen while the page is open, so its title and handler have to be kept
  // for the return.
  expect(isShown()).toBe(false);

  press(testIds.webview.closeButton);
  expect(screen.getByTestId(ids.title)).toHaveTextContent('Rewards');
  press(ids.redButton);
  expect(onRedButtonPress).toHaveBeenCalled();
});
