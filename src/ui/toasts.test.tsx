import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { recorded } from '#/platform/browser/recorded';
import { hideError, showToast, ToastHost, type ToastType } from '#/platform/toast';
import { CustomToastConfig } from './CustomToastConfig';

const frame = {
  frame: { x: 0, y: 0, width: 400, height: 900 },
  insets: { top: 30, left: 0, right: 0, bottom: 0 },
};

function showCard(type: ToastType, props?: { dismissable: boolean }) {
  const request = { text1: 'Saved', text2: 'Your address was saved', props };
  render(<SafeAreaProvider initialMetrics={frame}>{CustomToastConfig[type](request)}</SafeAreaProvider>);
}

test.each<[ToastType, boolean]>([
  ['successToast', true],
  ['infoToast', false],
  ['infoTriangleToast', false],
  ['infoTrianglePressableToast', true],
  ['errorToast', true],
  ['errorPressableToast', false],
])('%s: can it be dismissed? %s', (type, canBeDismissed) => {
  const closeButton = () => screen.queryByLabelText(labels.toast.dismissPressable);
  showCard(type, { dismissable: true });
  expect(closeButton() !== null).toBe(canBeDismissed);
  showCard(type);
  expect(closeButton()).toBeNull();
});

test('the toast about the location permission has a fixed text and opens the settings', () => {
  showCard('errorPressableToast');
  expect(screen.queryByText('Saved')).toBeNull();
  expect(screen.getByText(/to change location permissions/)).toHaveTextContent(
    'Update your Phone Settings to change location permissions.',
  );
  fireEvent.press(screen.getByTestId(testIds.customToast.errorPressableButton));
  expect(recorded).toContainEqual({ service: 'links', call: 'openAppSettings', args: [] });
});

function openHost() {
  jest.useFakeTimers();
  render(
    <SafeAreaProvider initialMetrics={frame}>
      <ToastHost config={CustomToastConfig} />
    </SafeAreaProvider>,
  );
}

test('another try hides the error of the last one, but no other toast', async () => {
  openHost();
  const onHide = jest.fn();
  await act(() => showToast({ type: 'infoToast', text1: 'Your store closes soon', onHide }));
  await act(hideError);
  expect(onHide).not.toHaveBeenCalled();
  await act(() => showToast({ type: 'errorToast', text1: 'Not added', onHide }));
  await act(hideError);
  expect(onHide).toHaveBeenCalledTimes(1);
});

test('a toast that has just appeared lets taps through', async () => {
  openHost();
  const onHide = jest.fn();
  await act(() => showToast({ text1: 'Saved', props: { dismissable: true }, onHide }));
  const close = () => fireEvent.press(screen.getByLabelText(labels.toast.dismissPressable));
  close();
  expect(onHide).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  close();
  expect(onHide).toHaveBeenCalled();
});
