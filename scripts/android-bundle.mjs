/*
 * Exports the app with Expo, then inspects the result in two ways: the source map tells which
 * modules went in, and the byte code is searched for texts. The steps depend on their order, and
 * the first failed check ends the process.
 */
import { spawnSync } from 'node:child_process';
import { readFileSync, readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { ensurePackages, root } from './setup.mjs';

/**
 * Bundles the app for Android into Hermes byte code, as for production but with made-up settings. Fails if the bundle
 * contains development code or settings of other environments.
 */
const output = join(root, 'build', 'android');
const scripts = join(output, '_expo', 'static', 'js', 'android');
/**
 * Tested against the paths in the source map. The first two match only from the start of a path,
 * the third at any depth.
 */
const forbidden = [
  /^\/(mock-server|tests)\//,
  /^\/src\/.*\.(test|web)\.tsx?$/,
  /\/node_modules\/(miragejs|jest|playwright-core|@testing-library)\//,
];

/** The value of each setting is its own name in lower case. */
const names = readFileSync(join(root, '.env.example'), 'utf8').match(/^\w+(?==)/gm);
const settings = Object.fromEntries(names.map((name) => [name, name.toLowerCase()]));

ensurePackages();
// Without this, files of an earlier run could be checked instead of the new ones.
rmSync(output, { recursive: true, force: true });
const { status } = spawnSync(
  'npx',
  ['expo', 'export', '--platform', 'android', '--source-maps', '--output-dir', output],
  {
    cwd: root,
    stdio: ['ignore', 'ignore', 'inherit'],
    shell: process.platform === 'win32',
    env: {
      ...process.env,
      ...settings,
      ENV: 'production',
      GOOGLE_SERVICES_FILE: './config-plugins/google-services.development.json',
    },
  },
);
// The status is null if npx couldn't start or was killed, which fails here too.
if (status !== 0) fail('The app can’t be bundled for Android.');

const files = readdirSync(scripts);
const bundle = files.find((name) => name.endsWith('.hbc'));
const map = files.find((name) => name.endsWith('.map'));
if (!bundle || !map) fail('The bundle holds no Hermes byte code.');

const code = readFileSync(join(scripts, bundle));
const { sources } = JSON.parse(readFileSync(join(scripts, map), 'utf8'));
const strays = sources.filter((source) => forbidden.some((pattern) => pattern.test(source)));
if (strays.length > 0) fail(`The bundle holds development code:\n  ${strays.join('\n  ')}`);
if (!code.includes('_onFsPressForward')) {
  fail('The Babel plugin of session replay is off: typed text would be recorded.');
}
// Also shows that setting values can be found in the byte code, without which the next search
// would prove nothing.
if (!code.includes('expo_public_core_production_host')) fail('The bundle lacks the settings of production.');
/**
 * For example, a setting with _QA_ in its name must not have its lower-case name in the bundle.
 */
const foreign = names.filter(
  (name) => /_(DEV|DEVELOPMENT|QA|STAGING)_/.test(name) && code.includes(settings[name]),
);
if (foreign.length > 0) fail(`The bundle carries settings of other environments: ${foreign.join(', ')}`);
console.log(
  `Android bundle: ${(code.length / 2 ** 20).toFixed(1)} MB of byte code, ${sources.length} modules`,
);

function fail(message) {
  console.error(message);
  process.exit(1);
}
