import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { ensurePackages, root } from './setup.mjs';

/** Generates the native Android project, and checks that the plugins took effect and every native module is linked. */
ensurePackages();
npx('expo', 'prebuild', '--platform', 'android', '--clean', '--no-install');

const faults = [...missingMarks(), ...fontsWithoutFamily(), ...unlinkedModules(), ...unsignedUpdates()];
if (faults.length > 0) {
  console.error(faults.join('\n'));
  process.exit(1);
}
console.log('Android project: every plugin applied, every native module linked');

/** Checks that each plugin has changed the project. A plugin that can't apply its change doesn't report it. */
function missingMarks() {
  const manifest = 'app/src/main/AndroidManifest.xml';
  const marks = [
    ['the link scheme', manifest, 'android:scheme="brevaro"'],
    ['the kinds of links that the app opens', manifest, 'android:scheme="geo"'],
    ['one receiver of push messages', manifest, 'ReactNativeFirebaseMessagingService" tools:node="remove"'],
    ['the notification permission', manifest, 'POST_NOTIFICATIONS'],
    ['the location permission', manifest, 'ACCESS_FINE_LOCATION'],
    ['the map key', manifest, 'com.google.android.geo.API_KEY'],
    ['the rules that keep tokens out of backups', manifest, 'secure_store_backup_rules'],
    [
      'one set of backup rules',
      manifest,
      'tools:replace="android:fullBackupContent,android:dataExtractionRules"',
    ],
    ...['SYSTEM_ALERT_WINDOW', 'READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE'].map((permission) => [
      `the refusal of ${permission}`,
      manifest,
      `android:name="android.permission.${permission}" tools:node="remove"`,
    ]),
    [
      'the rule that keeps only the newest link',
      'app/src/main/java/com/brevaro/ordering/MainActivity.kt',
      'setIntent(intent)',
    ],
    ['the push project', 'app/google-services.json', 'project_info'],
    ['the push plugin', 'app/build.gradle', 'com.google.gms.google-services'],
    ['the crash-report plugin', 'app/build.gradle', 'com.google.firebase.crashlytics'],
    ['the monitoring plugin', 'app/build.gradle', "apply plugin: 'newrelic'"],
    ['the session-replay plugin', 'app/build.gradle', "apply plugin: 'fullstory'"],
    [
      'the marketing settings',
      'app/src/main/res/values/braze.xml',
      'com_braze_handle_push_deep_links_automatically',
    ],
    [
      'the icon of notifications',
      'app/src/main/res/values/braze.xml',
      '"com_braze_push_small_notification_icon">@drawable/notification_icon<',
    ],
    ['the picture of that icon', 'app/src/main/res/drawable/notification_icon.xml', 'pathData'],
    ['the notices of the libraries', 'app/src/main/assets/open-source-notices.txt', 'react-native 0.'],
    ['the fonts', 'app/src/main/assets/fonts/OpenSans-Regular.ttf', ''],
  ];
  return marks
    .filter(([, file, text]) => {
      const path = join(root, 'android', file);
      return !existsSync(path) || !readFileSync(path, 'utf8').includes(text);
    })
    .map(([name, file]) => `The project lacks ${name} (${file}).`);
}

/**
 * Checks that each font file is registered as a font family. Otherwise Android would use the system's font for bold
 * text.
 */
function fontsWithoutFamily() {
  const application = readFileSync(
    join(root, 'android/app/src/main/java/com/brevaro/ordering/MainApplication.kt'),
    'utf8',
  );
  return readdirSync(join(root, 'assets/fonts'))
    .filter((file) => file.endsWith('.ttf') && !application.includes(`"${file.replace('.ttf', '')}"`))
    .map((file) => `The font ${file} is registered as no family.`);
}

/** Checks that every package with Android code is linked by one of the build's two mechanisms. */
function unlinkedModules() {
  const { dependencies } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8'));
  const search = (command) =>
    JSON.parse(npx('expo-modules-autolinking', command, '--platform', 'android', '--json'));
  const linked = new Set([
    ...search('resolve').modules.map(({ packageName }) => packageName),
    ...Object.keys(search('react-native-config').dependencies),
  ]);
  return Object.keys(dependencies)
    .filter((name) => existsSync(join(root, 'node_modules', name, 'android')) && !linked.has(name))
    .map((name) => `The native module ${name} is not linked.`);
}

/** Checks that a build with over-the-air updates verifies their signature. */
function unsignedUpdates() {
  // Any file works as a certificate here, since this only checks that it ends up in the manifest.
  const certificate = join(root, 'package.json');
  Object.assign(process.env, { UPDATES_URL: 'https://updates.test', UPDATES_CERTIFICATE: certificate });
  const project = npx('expo', 'config', '--type', 'introspect', '--json');
  return project.includes('updates.CODE_SIGNING_CERTIFICATE') ? [] : ['Updates run without a signature.'];
}

function npx(...command) {
  const { status, stdout, stderr } = spawnSync('npx', command, {
    cwd: root,
    encoding: 'utf8',
    maxBuffer: 2 ** 28,
    shell: process.platform === 'win32',
    env: { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1' },
  });
  if (status === 0) return stdout;
  console.error(`"${command.join(' ')}" failed:\n${stdout}${stderr}`);
  process.exit(1);
}
