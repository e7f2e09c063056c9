import { render } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';
import { WebPage } from './webPage';

// The renderer has no web view.
jest.mock('react-native-webview', () => ({ WebView: () => null }));

const inApp = { html: '<p>Pay</p>', baseUrl: 'https://www.brevaro.test/pay' };

test.each([
  ['its own page', inApp, 'https://www.brevaro.test', true],
  ['a frame in its own page', inApp, 'https://cards.test', false],
  ['a page from an address', { uri: 'https://cards.test' }, 'https://www.cards.test', true],
])('of what %s posts, the right things are heard', (_sender, source, url, isHeard) => {
  const onMessage = jest.fn();
  const view = render(<WebPage source={source} onMessage={onMessage} />);
  view.UNSAFE_getByType(WebView).props.onMessage({ nativeEvent: { data: 'hello', url } });
  expect(onMessage.mock.calls).toEqual(isHeard ? [['hello']] : []);
});
