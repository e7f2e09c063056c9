import { renderHook } from '@testing-library/react-native';
import { appStorage } from '#/platform/appStorage';
import { recorded } from '#/platform/browser/recorded';
import { useLegacyAppStorage } from './useLegacyAppStorage';

const entry = 'oauthCredentials';
const credentials = {
  accessToken: 'access',
  refreshToken: 'refresh',
  accessTokenExpirationDate: '2040-01-01T00:00:00.000Z',
  isGuest: false,
};
const { getLegacyAuthData, deleteLegacyAuthData } = renderHook(() => useLegacyAppStorage()).result.current;
const reports = () =>
  recorded.filter(({ service, call }) => service === 'monitoring' && call === 'recordError');

beforeEach(() => {
  recorded.splice(0);
  return appStorage.clear();
});

test('the session of the old app is available until it is deleted', async () => {
  await appStorage.setItem(entry, JSON.stringify(credentials));
  const session = {
    authToken: 'access',
    refreshToken: 'refresh',
    authTokenExpirationDate: credentials.accessTokenExpirationDate,
    isGuest: false,
  };
  expect(await getLegacyAuthData()).toEqual(session);
  expect(await getLegacyAuthData()).toEqual(session);

  await deleteLegacyAuthData();
  expect(await getLegacyAuthData()).toBeUndefined();
  expect(reports()).toEqual([]);
});

test.each([
  ['null', 'null'],
  ['a list', '[]'],
  ['a guest flag in words', JSON.stringify({ ...credentials, isGuest: 'true' })],
  ['a missing token', JSON.stringify({ ...credentials, refreshToken: undefined })],
  ['something else than JSON', 'access'],
])('%s is not accepted as a session, and is reported without its text', async (_name, text) => {
  await appStorage.setItem(entry, text);
  expect(await getLegacyAuthData()).toBeUndefined();
  expect(reports()).toHaveLength(1);
  expect(String(reports()[0]?.args)).not.toContain('access');
});
