import type { ExpoConfig } from 'expo/config';

/** Which build needs a key: every staging and production build, only one for iOS, or none. */
type Need = 'always' | 'ios' | 'optional';

/** The build-time keys that the app reads. `.env.example` says what each is for. */
const keyNeeds = {
  KORVU_CLIENT_ID: 'always',
  KORVU_AUTH_URL: 'always',
  KORVU_AUTH_REDIRECT: 'always',
  KORVU_ECOM_API_URL_OVERRIDE: 'always',
  BREVARO_V1_URL: 'always',
  BREVARO_V1_KEY: 'always',
  GOOGLE_PLACES: 'always',
  APPLE_PAY_MERCHANT_ID: 'ios',
  OPTIMIZELY_SDK_KEY: 'always',
  OPTIMIZELY_ENVIRONMENT_KEY: 'always',
  SPLUNK_ACCESS_TOKEN: 'always',
  NEWRELIC_ANDROID: 'always',
  NEWRELIC_IOS: 'ios',
  APP_ID_ANDROID: 'always',
  APPS_FLYER_DEV_KEY: 'always',
  BRAZE_KEY: 'always',
  BRAZE_ENDPOINT: 'always',
  MEDALLIA_ANDROID: 'always',
  MEDALLIA_IOS: 'ios',
  WEBSITE_URL: 'always',
  REWARDS_WEBSITE_URL: 'always',
  DO_NOT_SELL_URL: 'always',
  CLOSE_ACCOUNT_URL: 'always',
  APP_STORE_ID: 'ios',
} satisfies Record<string, Need>;

export type BuildEnvironment = 'development' | 'staging' | 'production';
export type BuildKeys = { ENV: BuildEnvironment } & Record<keyof typeof keyNeeds, string>;

export default (): ExpoConfig => ({
  name: 'Brevaro',
  slug: 'brevaro',
  version: '6.0.17',
  scheme: 'brevaro',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  runtimeVersion: { policy: 'appVersion' },
  android: { package: 'com.brevaro.ordering', versionCode: Number(process.env.BUILD_NUMBER || 1) },
  ios: { bundleIdentifier: 'com.brevaro.ordering' },
  web: { bundler: 'metro', output: 'single' },
  plugins: [['expo-font', fonts()]],
  experiments: { reactCompiler: true },
  extra: buildKeys(),
});

/** The typefaces, under the family names that text styles ask for. */
function fonts() {
  const path = (face: string) => `./assets/fonts/${face}.ttf`;
  const family = (fontFamily: string, ...faces: [string, number, 'italic'?][]) => ({
    fontFamily,
    fontDefinitions: faces.map(([face, weight, style]) => ({ path: path(face), weight, style })),
  });
  const openSans = ['Light', 'Regular', 'SemiBold', 'Bold', 'ExtraBold', 'Italic'];
  return {
    android: {
      fonts: [
        family('BrevaroFont-Regular', ['BrevaroFont-Regular', 400]),
        family('OpenSans-Light', ['OpenSans-Light', 300]),
        family('OpenSans-Regular', ['OpenSans-Regular', 400], ['OpenSans-Italic', 400, 'italic']),
        family('OpenSans-SemiBold', ['OpenSans-SemiBold', 600]),
        family('OpenSans-Bold', ['OpenSans-Bold', 700]),
        family('OpenSans-ExtraBold', ['OpenSans-ExtraBold', 800]),
        family('Open Sans', ['OpenSans-Light', 300], ['OpenSans-SemiBold', 600]),
      ],
    },
    ios: { fonts: ['BrevaroFont-Regular', ...openSans.map((face) => `OpenSans-${face}`)].map(path) },
  };
}

/** Development builds run without keys; any other build stops here when one is missing. */
function buildKeys(): BuildKeys {
  const ENV = buildEnvironment();
  const names = Object.keys(keyNeeds) as (keyof typeof keyNeeds)[];
  const missing = names.filter((name) => !process.env[name] && isNeeded(keyNeeds[name]));
  if (ENV !== 'development' && missing.length > 0) {
    throw new Error(
      `The ${ENV} build lacks these settings: ${missing.join(', ')}. Set them in the environment or in .env; .env.example explains each.`,
    );
  }
  const values = Object.fromEntries(names.map((name) => [name, process.env[name] ?? '']));
  return { ENV, ...values } as BuildKeys;
}

function isNeeded(need: Need) {
  return need === 'always' || (need === 'ios' && process.env.EAS_BUILD_PLATFORM === 'ios');
}

function buildEnvironment(): BuildEnvironment {
  const name = process.env.ENV || 'development';
  if (name === 'development' || name === 'staging' || name === 'production') return name;
  throw new Error(`ENV is "${name}"; it must be "development", "staging" or "production".`);
}
