import type { ExpoConfig } from 'expo/config';
import { existsSync, readdirSync } from 'node:fs';
import { join, relative, resolve } from 'node:path';
import { version } from './package.json';

export type BuildEnvironment = 'development' | 'staging' | 'production';

/** Build-time keys that the app reads. `.env.example` says what each is for. */
const appKeys = [
  'KORVU_CLIENT_ID',
  'KORVU_AUTH_URL',
  'KORVU_AUTH_REDIRECT',
  'KORVU_ECOM_API_URL_OVERRIDE',
  'BREVARO_V1_URL',
  'BREVARO_V1_KEY',
  'GOOGLE_PLACES',
  'OPTIMIZELY_SDK_KEY',
  'OPTIMIZELY_ENVIRONMENT_KEY',
  'SPLUNK_ACCESS_TOKEN',
  'NEWRELIC_ANDROID',
  'APP_ID_ANDROID',
  'APPS_FLYER_DEV_KEY',
  'BRAZE_KEY',
  'BRAZE_ENDPOINT',
  'MEDALLIA_ANDROID',
  'ROKT_TAG_ID',
  'WEBSITE_URL',
  'REWARDS_WEBSITE_URL',
  'DO_NOT_SELL_URL',
  'CLOSE_ACCOUNT_URL',
] as const;

/** The same, read on iOS alone. */
const iosKeys = ['NEWRELIC_IOS', 'MEDALLIA_IOS', 'APPLE_PAY_MERCHANT_ID', 'APP_STORE_ID'] as const;

/** Settings that only the native project gets. */
const nativeSettings = [
  'GOOGLE_MAPS_ANDROID',
  'GOOGLE_SERVICES_FILE',
  'FULLSTORY_ORG',
  'UPDATES_URL',
  'UPDATES_CERTIFICATE',
];

/** Settings of the ordering services, which reads them itself. */
const serviceSettings = (environment: string) => [
  `EXPO_PUBLIC_CORE_${environment.toUpperCase()}_HOST`,
  `EXPO_PUBLIC_CORE_${environment.toUpperCase()}_IDENTITY_HOST`,
  `EXPO_PUBLIC_CORE_${environment.toUpperCase()}_KEYS`,
  'EXPO_PUBLIC_CORE_ASSETS_HOST',
  'EXPO_PUBLIC_CORE_CHANNEL_KEYS',
  'EXPO_PUBLIC_FILTER_LISTS_HOST',
  // In production the payment service has an address of its own.
  ...(environment === 'staging' ? ['EXPO_PUBLIC_PAYMENT_STAGING_HOST'] : []),
];

export type BuildKeys = { ENV: BuildEnvironment } & Record<
  (typeof appKeys)[number] | (typeof iosKeys)[number],
  string
>;

export default (): ExpoConfig => {
  readSettingsFiles();
  const ENV = buildEnvironment();
  if (ENV !== 'development') requireSettings(ENV);
  return {
    name: 'Brevaro',
    slug: 'brevaro',
    version,
    scheme: schemes(),
    orientation: 'portrait',
    userInterfaceStyle: 'light',
    icon: './assets/icon.png',
    runtimeVersion: { policy: 'appVersion' },
    updates: updates(),
    android: {
      package: 'com.brevaro.ordering',
      versionCode: Number(process.env.BUILD_NUMBER || 1),
      adaptiveIcon: { foregroundImage: './assets/icon-foreground.png', backgroundColor: '#E21216' },
      googleServicesFile:
        process.env.GOOGLE_SERVICES_FILE || './config-plugins/google-services.development.json',
      permissions: ['android.permission.POST_NOTIFICATIONS'],
      // Expo's template requests these; the app needs none of them.
      blockedPermissions: [
        'android.permission.SYSTEM_ALERT_WINDOW',
        'android.permission.READ_EXTERNAL_STORAGE',
        'android.permission.WRITE_EXTERNAL_STORAGE',
      ],
    },
    ios: { bundleIdentifier: 'com.brevaro.ordering' },
    web: { bundler: 'metro', output: 'single', favicon: './assets/icon.png' },
    experiments: { reactCompiler: true },
    plugins: plugins(),
    extra: buildKeys(ENV),
  };
};

/**
 * `expo export` evaluates this file before it loads the .env files itself. Variables that are already set keep their
 * value.
 */
function readSettingsFiles() {
  for (const file of ['.env.local', '.env'].map((name) => join(__dirname, name))) {
    if (existsSync(file)) process.loadEnvFile(file);
  }
}

function plugins(): ExpoConfig['plugins'] {
  const replayOrganisation = process.env.FULLSTORY_ORG;
  return [
    [
      'expo-splash-screen',
      { backgroundColor: '#000000', image: './assets/icon-foreground.png', imageWidth: 200 },
    ],
    ['expo-location', { locationWhenInUsePermission: 'Your position shows you the stores near you.' }],
    ['expo-font', { fonts: fontFiles(), android: { fonts: fontFamilies } }],
    'expo-secure-store',
    'expo-video',
    '@react-native-firebase/app',
    '@react-native-firebase/crashlytics',
    ['react-native-maps', { androidGoogleMapsApiKey: process.env.GOOGLE_MAPS_ANDROID || 'development' }],
    'newrelic-react-native-agent',
    ['react-native-appsflyer', {}],
    // Without an organisation nothing is recorded.
    [
      '@fullstory/react-native',
      {
        version: '1.28.0',
        org: replayOrganisation || 'development',
        recordOnStart: Boolean(replayOrganisation),
      },
    ],
    [
      '@braze/expo-plugin',
      {
        androidHandlePushDeepLinksAutomatically: true,
        androidNotificationSmallIcon: '@drawable/notification_icon',
        androidNotificationAccentColor: '#E21216',
        enableFirebaseCloudMessaging: false,
      },
    ],
    './config-plugins/withNotificationIcon',
    './config-plugins/withAndroidManners',
    './config-plugins/withLibraryNotices',
  ];
}

/** Installed apps run newer scripts only when the certificate's key has signed them. */
function updates(): ExpoConfig['updates'] {
  const url = process.env.UPDATES_URL;
  const certificate = process.env.UPDATES_CERTIFICATE;
  if (!url) return { enabled: false };
  if (!certificate) throw new Error('A build with UPDATES_URL needs UPDATES_CERTIFICATE too.');
  return {
    url,
    checkAutomatically: 'NEVER',
    // Expo looks for it below the project's folder, whatever the path begins with.
    codeSigningCertificate: relative(__dirname, resolve(__dirname, certificate)),
    codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
  };
}

/** Each font's family is the name of its file. */
function fontFiles() {
  const folder = './assets/fonts';
  return readdirSync(folder)
    .filter((file) => file.endsWith('.ttf'))
    .map((file) => `${folder}/${file}`);
}

/** Every file: Android draws bold or slanted text in its own typeface when the family is a file alone. */
const fontFamilies = [
  fontFamily('BrevaroFont-Regular', ['BrevaroFont-Regular', 400]),
  fontFamily('OpenSans-Light', ['OpenSans-Light', 300]),
  fontFamily('OpenSans-Regular', ['OpenSans-Regular', 400], ['OpenSans-Italic', 400, 'italic']),
  fontFamily('OpenSans-Italic', ['OpenSans-Italic', 400, 'italic']),
  fontFamily('OpenSans-SemiBold', ['OpenSans-SemiBold', 600]),
  fontFamily('OpenSans-Bold', ['OpenSans-Bold', 700]),
  fontFamily('OpenSans-ExtraBold', ['OpenSans-ExtraBold', 800]),
  fontFamily('Open Sans', ['OpenSans-Light', 300], ['OpenSans-SemiBold', 600]),
];

function fontFamily(name: string, ...faces: [file: string, weight: number, style?: 'italic'][]) {
  return {
    fontFamily: name,
    fontDefinitions: faces.map(([file, weight, style]) => ({
      path: `./assets/fonts/${file}.ttf`,
      weight,
      style,
    })),
  };
}

/** The sign-in pages may return to the app by a scheme of their own. */
function schemes() {
  const returning = /^([a-z][a-z\d+.-]*):/i.exec(process.env.KORVU_AUTH_REDIRECT ?? '')?.[1];
  return returning && !['brevaro', 'http', 'https'].includes(returning) ? ['brevaro', returning] : 'brevaro';
}

function buildKeys(ENV: BuildEnvironment): BuildKeys {
  const values = [...appKeys, ...iosKeys].map((name) => [name, process.env[name] ?? '']);
  return { ENV, ...Object.fromEntries(values) };
}

function requireSettings(environment: BuildEnvironment): void {
  const needed = [
    ...appKeys,
    ...(process.env.EAS_BUILD_PLATFORM === 'ios' ? iosKeys : []),
    ...nativeSettings,
    ...serviceSettings(environment),
  ];
  const missing = needed.filter((name) => !process.env[name]);
  if (missing.length === 0) return;
  throw new Error(
    `The ${environment} build lacks these settings: ${missing.join(', ')}. ` +
      'Set them in the environment or in .env; .env.example explains each.',
  );
}

function buildEnvironment(): BuildEnvironment {
  // Without this check, a release that forgot ENV would silently be a development build.
  if (!process.env.ENV && process.env.NODE_ENV === 'production') {
    throw new Error('A release build needs ENV: "development", "staging" or "production".');
  }
  const name = process.env.ENV || 'development';
  if (name === 'development' || name === 'staging' || name === 'production') return name;
  throw new Error(`ENV is "${name}"; it must be "development", "staging" or "production".`);
}
