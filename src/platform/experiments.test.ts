/*
 * Creates a client and checks its decisions for flags from the file and for two that the test
 * sets.
 */
import { createExperimentClient } from '#/platform/experiments';

test('the client decides by the flag file, and a test can change the flags', async () => {
  // Must be set before the client is created.
  globalThis.__flags = {
    fr_ma_5025_hide_curbside_feature: { enabled: true },
    'new-flag': { enabled: true, variables: { target_version: '6.0.17', limit: 3, deals: { deals: ['A'] } } },
  };
  const client = createExperimentClient({ sdkKey: '' });
  await client.setUser({ id: 'customer' });
  await client.onReady();

  expect(client.isFeatureEnabled('fr_ma_5025_hide_curbside_feature')).toBe(true);
  expect(client.isFeatureEnabled('ops_ma_5027_schedule_ahead')).toBe(false);
  expect(client.getFeatureVariableJSON('ops_ma_5177_force_update_versions', 'minimumVersions')).toMatchObject(
    {
      android: '6.0.0',
    },
  );
  // The flag file holds these values as text, so this checks that "3" comes back as a number and
  // the JSON as an object.
  expect(client.decide('new-flag').variables).toEqual({
    target_version: '6.0.17',
    limit: 3,
    deals: { deals: ['A'] },
  });
});
