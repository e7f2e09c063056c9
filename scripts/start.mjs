import { spawn, spawnSync } from 'node:child_process';
import { createServer } from 'node:net';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { ensurePackages, root } from './setup.mjs';
import { webPageSettings } from './webPages.mjs';

/**
 * Runs the app with the stand-in services, in a browser or, with `--android`, on an attached phone or emulator. Both
 * pick up code changes automatically.
 */
const isForPhone = process.argv.includes('--android');
ensurePackages();

const servicesPort = await freePort(Number(process.env.SERVICES_PORT ?? 4010));
const appPort = await freePort(Number(process.env.PORT ?? 8081));
const services = `http://localhost:${servicesPort}`;

/** The settings that contain the address of a service. */
const hosts = [
  'EXPO_PUBLIC_CORE_DEVELOPMENT_HOST',
  'EXPO_PUBLIC_CORE_STAGING_HOST',
  'EXPO_PUBLIC_CORE_STAGING_IDENTITY_HOST',
  'EXPO_PUBLIC_CORE_ASSETS_HOST',
  'EXPO_PUBLIC_FILTER_LISTS_HOST',
  'EXPO_PUBLIC_PAYMENT_DEV_HOST',
  'KORVU_AUTH_URL',
  'BREVARO_V1_URL',
];
const children = [
  start('tsx', ['watch', '--clear-screen=false', 'tests/stand-in/main.ts'], {
    PORT: String(servicesPort),
  }),
  start('expo', [...(isForPhone ? ['run:android'] : ['start', '--web']), '--port', String(appPort)], {
    ENV: 'development',
    EXPO_NO_TELEMETRY: '1',
    EXPO_NO_DEPENDENCY_VALIDATION: '1',
    // Otherwise Expo exits when it can't open a browser.
    BROWSER: 'none',
    ...Object.fromEntries(hosts.map((name) => [name, services])),
    KORVU_ECOM_API_URL_OVERRIDE: `${services}/bv_us/storefront/graphql`,
    ...webPageSettings(services),
    ...(isForPhone && { KORVU_AUTH_REDIRECT: 'brevaro://signed-in' }),
  }),
];
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => stop(0));
for (const child of children) child.on('exit', (code) => stop(code ?? 0));

const app = `http://localhost:${appPort}`;
await untilAnswered(services);
if (isForPhone) await untilReachableFromPhone();
else await untilAnswered(app);
console.log(
  `\n  The app:      ${isForPhone ? 'on the phone' : app}\n  Its services: ${services}\n  Test data:    tests/stand-in/README.md\n`,
);

function start(command, args, env) {
  // Not started with npx, which doesn't forward the signal to stop.
  const child = spawn(join(root, 'node_modules', '.bin', command), args, {
    cwd: root,
    // Without a terminal, Expo doesn't offer to open the app in Expo Go, which lacks the app's native modules.
    stdio: ['ignore', 'pipe', 'inherit'],
    shell: process.platform === 'win32',
    env: { ...process.env, ...env },
  });
  child.stdout.pipe(process.stdout);
  return child;
}

function stop(code) {
  for (const child of children) child.kill('SIGTERM');
  process.exit(code);
}

async function untilAnswered(address) {
  while (!(await fetch(address).catch(() => undefined))) await setTimeout(200);
}

/** Makes the services' port available on the phone. An emulator may still have to start. */
async function untilReachableFromPhone() {
  const sdk = process.env.ANDROID_HOME;
  const adb = sdk ? join(sdk, 'platform-tools', 'adb') : 'adb';
  const port = `tcp:${servicesPort}`;
  while (spawnSync(adb, ['reverse', port, port], { stdio: 'ignore' }).status !== 0) await setTimeout(2000);
}

async function freePort(wanted) {
  for (let port = wanted; port < wanted + 50; port++) {
    const free = await new Promise((resolve) => {
      const probe = createServer()
        .once('error', () => resolve(false))
        .once('listening', () => probe.close(() => resolve(true)))
        .listen(port);
    });
    if (free) return port;
  }
  throw new Error(`No free port from ${wanted} on.`);
}
