/*
 * Covers pictures that fail to load and the copying of a product's id. Calls to platform services
 * are read from the shared `recorded` list, which is emptied before each test so that counts start
 * at zero. The picture tests push the component along its chain of sources by firing error events.
 * The copy test mounts the wrapper together with the toast host, so it runs the whole path from
 * the touch to the visible message.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { testIds } from '#/foundation/texts/testIds';
import { recorded } from '#/platform/browser/recorded';
import { ToastHost } from '#/platform/toast';
import { CopyIDWrapper } from './CopyIDWrapper';
import { CustomToastConfig } from './CustomToastConfig';
import { ImageWithFallback, placeholderHash } from './ImageWithFallback';
import { Typography } from './Typography';

const preferred = { uri: 'https://pictures.test/first.png' };
const fallback = { uri: 'https://pictures.test/second.png' };
/**
 * Must belong to the same context as the `renderContext` passed below.
 */
const placeholder = placeholderHash.LargeCard;

const told = (call: string) => recorded.filter((record) => record.call === call);

beforeEach(() => {
  recorded.length = 0;
});

// The list holds the source expected after each failure, and the number is the count of error
// reports. In the first row the first failure leads to the other address and the second to the
// placeholder, with one report in all. The last row stops at the other address and reports
// nothing. The copied object in the third row has the same address but another identity, so
// sources must be compared by address.
test.each([
  ['an address and another one', preferred, fallback, [fallback, placeholder], 1],
  ['an address alone', preferred, undefined, [placeholder], 1],
  ['the same address twice', preferred, { ...preferred }, [placeholder], 1],
  ['a built-in picture', 7, fallback, [placeholder], 1],
  ['an address whose other one loads', preferred, fallback, [fallback], 0],
])('pictures that fail: %s', (_, preferredImage, fallbackImage, shownAfterFailures, reports) => {
  render(
    <ImageWithFallback
      preferredImage={preferredImage}
      fallbackImage={fallbackImage}
      renderContext="LargeCard"
    />,
  );
  const image = () => screen.getByTestId(testIds.menu.menuCards.menuCardImage);
  for (const source of shownAfterFailures) {
    fireEvent(image(), 'error', { nativeEvent: { error: 'not found' } });
    // The image receives a list with one entry. For a source given as a number, only its presence
    // is checked.
    expect(image().props.source).toEqual([typeof source === 'number' ? expect.anything() : source]);
  }
  expect(told('recordError').filter(({ service }) => service === 'monitoring')).toHaveLength(reports);
});

test('another picture is shown even if the one before could not be loaded', () => {
  const { rerender } = render(<ImageWithFallback preferredImage={preferred} />);
  const image = () => screen.getByTestId(testIds.menu.menuCards.menuCardImage);
  fireEvent(image(), 'error', { nativeEvent: { error: 'not found' } });
  // The failure must count for the first picture only. If it were kept, the new one would never be
  // tried.
  rerender(<ImageWithFallback preferredImage={fallback} />);
  expect(image().props.source).toEqual([fallback]);
});

test('only a long press copies the id of a product, with a message', async () => {
  jest.useFakeTimers();
  const insets = { top: 0, left: 0, right: 0, bottom: 0 };
  render(
    <SafeAreaProvider initialMetrics={{ frame: { x: 0, y: 0, width: 400, height: 900 }, insets }}>
      <CopyIDWrapper itemID={29374}>
        <Typography.SmallParagraph>Garlic Knots</Typography.SmallParagraph>
      </CopyIDWrapper>
      <ToastHost config={CustomToastConfig} />
    </SafeAreaProvider>,
  );
  const product = screen.getByText('Garlic Knots');
  fireEvent.press(product);
  expect(told('copyText')).toEqual([]);
  fireEvent(product, 'longPress');
  // The asynchronous variant also lets promises settle. This matters because the message is shown
  // only after the copying has been awaited.
  await act(() => jest.advanceTimersByTimeAsync(500));
  // The id is passed as a number and must reach the clipboard as a string.
  expect(told('copyText')).toMatchObject([{ args: ['29374'] }]);
  expect(screen.getByText('Copied product id: 29374')).toBeTruthy();
});
