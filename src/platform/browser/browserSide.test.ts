/*
 * Runs the platform's storage, link, token and notification modules and checks what their callers
 * see. Recorded calls and link listeners live in module state that nothing here resets, so they
 * last from one test to the next.
 */
import { appStorage } from '#/platform/appStorage';
import { recorded } from '#/platform/browser/recorded';
import { onLink, openLink } from '#/platform/links';
import { getPushToken } from '#/platform/notifications';
import { readTokens, writeTokens } from '#/platform/secureStore';

test('clearing the app’s storage removes every text and leaves the tokens', async () => {
  await writeTokens({ authToken: 'access', refreshToken: 'refresh' });
  for (const key of ['a', 'b', 'c']) await appStorage.setItem(key, key);
  await appStorage.clear();

  expect(await Promise.all(['a', 'b', 'c'].map(appStorage.getItem))).toEqual([null, null, null]);
  expect(await readTokens()).toEqual({ authToken: 'access', refreshToken: 'refresh' });
});

test('a link of the app’s own scheme is passed to the current listeners', async () => {
  const heard: string[] = [];
  const end = onLink((url) => heard.push(`gone ${url}`));
  // Ends the first listener before any link is opened. If it stayed registered, heard would also
  // hold a text starting with "gone".
  end();
  const arrived = new Promise((resolve) => onLink((url) => resolve(heard.push(url))));
  await openLink('brevaro://menu');
  await arrived;
  expect(heard).toEqual(['brevaro://menu']);
});

test('a test can set the answers of a service, and read its recorded calls', async () => {
  globalThis.__answers = { 'notifications.getPushToken': new Error('no service') };
  await expect(getPushToken()).rejects.toThrow('no service');
  // Without this, the next call would still reject with the preset error.
  globalThis.__answers = undefined;
  await expect(getPushToken()).resolves.not.toBe('');
  // The rejected call counts too, so two calls give two records.
  expect(recorded.filter(({ service }) => service === 'notifications')).toHaveLength(2);
});
