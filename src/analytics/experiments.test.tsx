/*
 * Checks version-limited flags and exposure reporting against the experiment client, with a fixed
 * app version and a flag file made up for the tests. The mocks are in place before the client is
 * loaded, so it decides from these flags. Both tests render a hook inside the same wrapper, wait
 * until the client is ready and then look at the outcome: the hook's decision in one, the recorded
 * analytics calls in the other.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { getOptimizelyInstance, optimizelyUser } from '#/foundation/settings/getOptimizelyInstance';
import { recorded } from '#/platform/browser/recorded';
import { ExperimentProvider } from '#/platform/experiments';
import { CustomStore } from '#/shell/store/store';
import { useDecisionWithVersion } from './useDecisionWithVersion';
import { useOptimizelyNotificationListener } from './useOptimizelyNotificationListener';

jest.mock('#/platform/settings', () => ({
  ...jest.requireActual('#/platform/settings'),
  appVersion: '6.0.17',
}));
// The real `flagFile` still builds the file; only its input is replaced by the flags below.
jest.mock('#/platform/browser/flagFile', () => {
  const { flagFile } = jest.requireActual('#/platform/browser/flagFile');
  const flag = (variables: object, enabled = true) => ({ enabled, variables });
  // "another version" also has a minimum that 6.0.17 meets, which shows that a target version
  // outranks a minimum.
  const flags = {
    'this version': flag({ target_version: '6.0.17' }),
    'another version': flag({ target_version: '6.0.16', minimum_version: '6.0.0' }),
    'this version, by its digits': flag({ target_version: 6017 }),
    'an earlier version on': flag({ minimum_version: '6.0.10' }),
    'a later version on': flag({ minimum_version: '6.1.0' }),
    'no readable version': flag({ target_version: 'soon', minimum_version: '6.x' }),
    'no version': flag({}),
    'this version, turned off': flag({ target_version: '6.0.17' }, false),
    'a-flag-of-many-words': flag({}),
  };
  return { flagFile: () => flagFile(flags) };
});

// The client is shared by the tests of this file, so it is closed only after the last one.
afterAll(() => getOptimizelyInstance.close());

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={CustomStore}>
    <ExperimentProvider optimizely={getOptimizelyInstance} user={optimizelyUser}>
      {children}
    </ExperimentProvider>
  </Provider>
);

// The digits 6017 match because 6.0.17 without its dots is 6017. Unreadable versions set no limit,
// so that flag stays on, while a matching version can't turn on a flag that is off.
test.each([
  ['this version', true],
  ['another version', false],
  ['this version, by its digits', true],
  ['an earlier version on', true],
  ['a later version on', false],
  ['no readable version', true],
  ['no version', true],
  ['this version, turned off', false],
])('a flag for %s: %s', async (flagKey, expected) => {
  const { result } = renderHook(() => useDecisionWithVersion(flagKey), { wrapper });
  await act(() => getOptimizelyInstance.onReady());
  expect(result.current[0].enabled).toBe(expected);
});

test('each distinct flag decision is reported once', async () => {
  renderHook(() => useOptimizelyNotificationListener(), { wrapper });
  await act(() => getOptimizelyInstance.onReady());
  recorded.splice(0);

  // The repeated key must not add an event. Hyphens become underscores but the space stays, and
  // the second name is exactly 40 characters long, so the cut at 40 removes nothing.
  for (const key of ['no version', 'no version', 'a-flag-of-many-words']) {
    await act(async () => void getOptimizelyInstance.decide(key));
  }
  const events = recorded.filter(({ service, call }) => service === 'analytics' && call === 'logEvent');
  expect(events.map(({ args }) => args)).toEqual([
    ['optimizely_exposure_no version', expect.objectContaining({ flagKey: 'no version', enabled: true })],
    ['optimizely_exposure_a_flag_of_many_words', expect.anything()],
  ]);
});
