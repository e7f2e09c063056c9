import { act } from '@testing-library/react-native';
import { getOptimizelyInstance } from '#/foundation/settings/getOptimizelyInstance';
import { useForceUpdate } from './useForceUpdate';
import { runInMenu } from '../../../tests/support/runInMenu';

// Sets the version, which the test renderer doesn't have.
jest.mock('#/foundation/texts/versionString', () => ({ versionString: '6.0.17+1' }));

test.each([
  ['6.0.18', 0],
  ['6.0.17', 1],
])('version 6.0.17 waits for the flags, and with a minimum of %s', async (android, continued) => {
  let tellReady = () => {};
  const ready = new Promise<void>((resolve) => (tellReady = resolve));
  let hasFlags = false;
  jest.spyOn(getOptimizelyInstance, 'onReady').mockReturnValue(ready);
  jest.spyOn(getOptimizelyInstance, 'isFeatureEnabled').mockImplementation(() => hasFlags);
  jest
    .spyOn(getOptimizelyInstance, 'getFeatureVariables')
    .mockImplementation(() => ({ minimumVersions: { android } }));
  const goOn = jest.fn();
  const { checkVersion } = runInMenu(() => useForceUpdate(goOn)).current;

  const checked = checkVersion();
  await Promise.resolve();
  expect(goOn).not.toHaveBeenCalled();
  hasFlags = true;
  tellReady();
  await act(() => checked);
  expect(goOn).toHaveBeenCalledTimes(continued);
});
