import { Key } from '#/foundation/settings/storageKeys';
import { storage } from '#/foundation/storage';
import { send } from '#/platform/browser/recorded';
import { startAttribution } from './startAttribution';

const data = { deep_link_value: 'deals' };

test.each([
  ['brought the customer to the store', { deepLinkStatus: 'FOUND', isDeferred: true, data }, 'deals'],
  ['opened the app, and reaches it by itself', { deepLinkStatus: 'FOUND', isDeferred: false, data }, null],
  ['is unknown', { deepLinkStatus: 'NOT_FOUND', isDeferred: false, data: 'deep link not found' }, null],
])('stores the link of the attribution service when it %s', async (_what, link, kept) => {
  await storage.removeData(Key.deferredDeepLink);
  await startAttribution();
  send('attribution.deepLink', link);
  expect(await storage.getData(Key.deferredDeepLink)).toBe(kept);
});
