/*
 * Exports the app for the web once, then measures each entry of `starts` against a bare page built
 * for it. An extra load of the app records which modules run before it is ready; source maps turn
 * their ids into file names, and a generated entry file requires just the library ones. Both pages
 * are then loaded in turn on a throttled processor and their medians compared. The export has to
 * come first, because the module lookup reads its scripts and the bare page reuses its index.html.
 */
import { spawnSync } from 'node:child_process';
import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { join } from 'node:path';
import closeBrowser from '../../tests/support/closeBrowser';
import launchBrowser from '../../tests/support/launchBrowser';
import { openApp, type RoadOptions } from '../../tests/support/openApp';
import { openAtStore } from '../../tests/support/openAtStore';
import { ensureChromium } from '../setup.mjs';
import { median } from './median';

/*
 * Measures how long the app takes to start on a slow processor, compared to pages that only load the same libraries and
 * the app's first picture.
 */
type Start = {
  name: string;
  /**
   * Used only for the app itself; the bare page is opened with `openApp` in either case.
   */
  open: typeof openApp;
  /** A script that returns the time at which the customer sees what they are waiting for, and nothing before that. */
  isThere: string;
  /** How many times as long as the comparison page the app may take. */
  limit: number;
};

/**
 * Gives undefined until the browser has recorded the paint, which keeps `waitForFunction` polling.
 * The result is in milliseconds since navigation began, the same clock as `performance.now()`.
 */
const firstRender = "performance.getEntriesByName('first-contentful-paint')[0]?.startTime";
const starts: Start[] = [
  { name: 'First render for a new customer', open: openApp, isThere: firstRender, limit: 1.3 },
  {
    name: 'Menu for a customer who comes back to their store',
    open: openAtStore,
    isThere: `document.querySelector('[data-testid="MenuCategoryList"] [role="menuitem"]')?.checkVisibility() && performance.now()`,
    limit: 3.1,
  },
];
const slowness = 4;
const rounds = 15;

const root = join(__dirname, '../..');
const output = join(root, 'build/bench');
const app = join(output, 'app');
const scripts = join(app, '_expo/static/js/web');

void main();

async function main() {
  // Also clears the bare pages of an earlier run, whose folders would make `mkdirSync` in
  // `buildBarePage` throw.
  rmSync(output, { recursive: true, force: true });
  expo('export', '--platform', 'web', '--source-maps', '--output-dir', app);
  process.env.CHROMIUM_PATH = ensureChromium();
  await launchBrowser();
  try {
    for (const [index, start] of starts.entries()) await measure(start, join(output, `bare${index}`));
  } finally {
    await closeBrowser();
  }
}

async function measure({ name, open, isThere, limit }: Start, bare: string) {
  const libraries = await librariesOf(open, isThere);
  buildBarePage(bare, libraries);
  const times = { app: [] as number[], bare: [] as number[] };
  // Alternates between the two pages, so that a change in the machine's load during the run
  // affects both sets of times.
  for (let round = 0; round < rounds; round += 1) {
    times.app.push((await load(open, isThere, app)).time);
    times.bare.push((await load(openApp, firstRender, bare)).time);
  }
  const own = median(times.app);
  const least = median(times.bare);
  console.log(`\n${name}, in a browser on a processor slowed down ${slowness} times`);
  console.log(`  ${own.toFixed(0).padStart(8)} ms  the app`);
  console.log(
    `  ${least.toFixed(0).padStart(8)} ms  the ${libraries.length} modules of libraries that it loads for this`,
  );
  console.log(`  ${(own / least).toFixed(2).padStart(8)} ×   ${limit} at most is the aim`);
  // With a limit of 1.3 and a bare page at 1000 ms, 1300 ms still passes and 1301 ms doesn't.
  // Setting the exit code instead of throwing lets the remaining starts be measured.
  if (own > limit * least) process.exitCode = 1;
}

/**
 * `defined` holds module ids in the order of their definitions, `loaded` the ids with the time at
 * which each factory began to run. Both are undefined at runtime unless `watchModules` was passed
 * as the script.
 */
type Load = { time: number; defined: number[]; loaded: [id: number, time: number][] };

/** Opens a page with an empty cache and waits until it is ready. */
async function load(open: Start['open'], isThere: string, webRoot: string, script = ''): Promise<Load> {
  const prepare: RoadOptions['prepare'] = async ({ context, page }) => {
    // An init script runs before the page's own scripts, so `watchModules` is in place when the
    // bundle assigns `__d`.
    await page.addInitScript({ content: script });
    const devTools = await context.newCDPSession(page);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowness });
  };
  const { page, close } = await open({ services: { webRoot }, prepare });
  try {
    const found = await page.waitForFunction<number>(isThere, undefined, { timeout: 60_000 });
    const time = await found.jsonValue();
    const modules = await page.evaluate<Omit<Load, 'time'>>(
      '({ defined: globalThis.defined, loaded: globalThis.loaded })',
    );
    return { time, ...modules };
  } finally {
    await close();
  }
}

/** Records the bundle's modules and when each one is loaded. */
const watchModules = `
  const defined = (globalThis.defined = []);
  const loaded = (globalThis.loaded = []);
  let define;
  Object.defineProperty(globalThis, '__d', {
    set: (value) => (define = value),
    get: () => (factory, id, dependencies) => {
      defined.push(id);
      const load = (...parts) => (loaded.push([id, performance.now()]), factory(...parts));
      define(load, id, dependencies);
    },
  });`;

/** The library files that the app loads until it is ready, in loading order. */
async function librariesOf(open: Start['open'], isThere: string): Promise<string[]> {
  // The script wraps whatever the bundle assigns to `__d`, so each definition is noted and its
  // factory reports when it runs.
  const { time, defined, loaded } = await load(open, isThere, app, watchModules);
  const files = new Map<number | undefined, string>();
  // The scripts are loaded in this order, and each module's definition starts on a new line.
  for (const name of ['index', 'App']) {
    // The prefix leaves the rest of the file name open, and the ending keeps out the `.js.map`
    // file beside it.
    const script = readdirSync(scripts).find((file) => file.startsWith(`${name}-`) && file.endsWith('.js'));
    if (!script) throw new Error(`The app has no script "${name}".`);
    const map = new SourceMap(JSON.parse(readFileSync(join(scripts, `${script}.map`), 'utf8')));
    for (const [number, line] of readFileSync(join(scripts, script), 'utf8').split('\n').entries()) {
      if (!line.startsWith('__d(')) continue;
      // Line and column are zero-based here. The middle is looked up because a line begins with
      // the `__d(` wrapper, not with the module's own code.
      const middle = map.findEntry(number, Math.floor(line.length / 2));
      // The map's size is the index of the next definition: with two entries stored, the third
      // `__d(` line gets the id `defined[2]`. A module without a source is stored as '' so that
      // the count stays in step.
      files.set(defined[files.size], ('originalSource' in middle && middle.originalSource) || '');
    }
  }
  // Keeps what began loading before the app was ready. `/node_modules/react/index.js` passes the
  // pattern; the app's own files, JSON, pictures and '' don't.
  const libraries = loaded
    .filter(([, loadedAt]) => loadedAt < time)
    .map(([id]) => files.get(id) ?? '')
    .filter((file) => /^\/node_modules\/.*\.[cm]?[jt]sx?$/.test(file));
  if (libraries.length === 0) throw new Error('No library was found in the app’s scripts.');
  // A set keeps the first occurrence of each file, so the loading order survives.
  return [...new Set(libraries)];
}

function buildBarePage(folder: string, libraries: string[]) {
  mkdirSync(folder);
  // Lies beside the folder, directly in build/bench, so `../..` in the generated requires leads to
  // the project's root: `/node_modules/react/index.js` becomes
  // `../../node_modules/react/index.js`.
  const entry = `${folder}.js`;
  const picture = 'require("../../assets/gifs/Neon_splash.gif")';
  writeFileSync(
    entry,
    `${libraries.map((file) => `require(${JSON.stringify(`../..${file}`)});`).join('\n')}
    const { registerRootComponent } = require('expo');
    const { createElement } = require('react');
    const { Image, View } = require('react-native');
    const picture = { source: ${picture}, defaultSource: ${picture}, style: { width: 253, height: 253 } };
    registerRootComponent(() => createElement(View, { style: { flex: 1 } }, createElement(Image, picture)));`,
  );
  const bundle = ['--entry-file', entry, '--bundle-output', join(folder, 'page.js'), '--assets-dest', folder];
  expo('export:embed', '--platform', 'web', '--dev', 'false', ...bundle);
  // Keeps the app's HTML and only points its first matching script at the bare bundle.
  const page = readFileSync(join(app, 'index.html'), 'utf8');
  writeFileSync(join(folder, 'index.html'), page.replace(/src="[^"]+\.js"/, 'src="/page.js"'));
}

function expo(...args: string[]) {
  const { status, stderr } = spawnSync('npx', ['expo', ...args], {
    cwd: root,
    encoding: 'utf8',
    shell: process.platform === 'win32',
    env: { ...process.env, ENV: 'development' },
  });
  // The output is captured, so a failure has to carry stderr in its message to be explained.
  if (status !== 0) throw new Error(`expo ${args[0]} failed:\n${stderr}`);
}
