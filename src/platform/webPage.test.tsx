/*
 * Calls the handlers that the page gives to its web view, with made-up events, and checks what
 * reaches the app or the browser.
 */
import { render } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';
import { openLink } from '#/platform/links';
import { WebPage } from './webPage';

// The test renderer has no web view.
jest.mock('react-native-webview', () => ({ WebView: () => null }));
jest.mock('#/platform/links', () => ({ openLink: jest.fn() }));

// The cases share one `openLink` mock, so calls from an earlier case would count in the next.
beforeEach(() => jest.clearAllMocks());

const inApp = { html: '<p>Pay</p>', baseUrl: 'https://www.brevaro.test/pay' };

test.each([
  ['its own page', inApp, 'https://www.brevaro.test', true],
  ['a frame in its own page', inApp, 'https://cards.test', false],
  ['a page from an address', { uri: 'https://cards.test' }, 'https://www.cards.test', true],
])('only the right messages of %s are passed on', (_sender, source, url, isHeard) => {
  const onMessage = jest.fn();
  const view = render(<WebPage source={source} onMessage={onMessage} />);
  view.UNSAFE_getByType(WebView).props.onMessage({ nativeEvent: { data: 'hello', url } });
  expect(onMessage.mock.calls).toEqual(isHeard ? [['hello']] : []);
});

const terms = 'https://cards.test/terms';

// The trailing slash of `/pay/` is dropped before comparing, so it equals the base address `/pay`.
test.each([
  ['its own address', inApp, { url: 'https://www.brevaro.test/pay/' }, true],
  ['a link', inApp, { url: terms }, false],
  ['a link in a frame', inApp, { url: terms, isTopFrame: false }, true],
  ['a link on a page from an address', { uri: 'https://cards.test' }, { url: terms }, true],
])('a page follows or keeps out %s', (_what, source, request, isFollowed) => {
  const view = render(<WebPage source={source} />);
  expect(view.UNSAFE_getByType(WebView).props.onShouldStartLoadWithRequest(request)).toBe(isFollowed);
  // A refused link has to open in the browser exactly once.
  expect(jest.mocked(openLink).mock.calls).toEqual(isFollowed ? [] : [[terms]]);
});
