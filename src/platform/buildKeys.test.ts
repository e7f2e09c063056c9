/*
 * Evaluates the app's configuration under different environment variables. A case with a pattern
 * must throw a matching error, and one without must give the development build.
 */
import { version } from '../../package.json';

const environment = process.env;
afterEach(() => {
  process.env = environment;
});

test.each<[string, Partial<NodeJS.ProcessEnv>, RegExp?]>([
  ['development needs no key', { ENV: '' }, undefined],
  [
    'staging names every missing key',
    { ENV: 'staging', KORVU_AUTH_URL: 'https://id.test' },
    /staging.*KORVU_CLIENT_ID.*GOOGLE_PLACES/,
  ],
  ['updates without a signature are refused', { UPDATES_URL: 'https://updates.test' }, /CERTIFICATE/],
  ['a release names its environment', { ENV: '', NODE_ENV: 'production' }, /needs ENV/],
  ['an unknown environment is refused', { ENV: 'prod' }, /"prod"/],
])('%s', (_name, settings, failure) => {
  // Assigns a merged copy, so the original object stays unchanged and afterEach can put it back.
  process.env = { ...environment, ...settings };
  // Loads the configuration inside the function, so that toThrow also catches an error thrown
  // while loading.
  const build = () => jest.requireActual('../../app.config').default();

  if (failure) expect(build).toThrow(failure);
  else expect(build()).toMatchObject({ version, scheme: 'brevaro', extra: { ENV: 'development' } });
});
