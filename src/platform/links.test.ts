import { Linking } from 'react-native';
// Tests the phone's module, because tests otherwise use the browser's.
import { getStartLink } from './links';

jest.mock('#/platform/settings', () => ({ buildKeys: { KORVU_AUTH_REDIRECT: 'brevaro://signed-in' } }));

test.each([
  ['brevaro://deals', 'brevaro://deals'],
  ['brevaro://signed-in?code=c0de&state=s', null],
  [null, null],
])('the app started by %s begins with %s', async (url, expected) => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(url);
  expect(await getStartLink()).toBe(expected);
});

test('a notification can start the app with its link', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(null);
  globalThis.__answers = { 'marketing.getStartPushLink': 'brevaro://deals' };
  expect(await getStartLink()).toBe('brevaro://deals');
});
