import { spawnSync } from 'node:child_process';
import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { join } from 'node:path';
import { type Browser, chromium } from 'playwright-core';
import { startServices } from '../../tests/stand-in/startServices';
import { ensureChromium } from '../setup.mjs';
import { median } from './median';

/*
 * The time until the app's first render on a slow processor, measured against a page that loads the same libraries
 * and nothing of the app but the picture that it shows first.
 */
const limit = 1.3;
const slowness = 4;
const rounds = 15;

const root = join(__dirname, '../..');
const output = join(root, 'build/bench');
const app = join(output, 'app');
const bare = join(output, 'bare');
const scripts = join(app, '_expo/static/js/web');

void main();

async function main() {
  rmSync(output, { recursive: true, force: true });
  expo('export', '--platform', 'web', '--source-maps', '--output-dir', app);
  const browser = await chromium.launch({ executablePath: ensureChromium() });
  try {
    const libraries = await librariesOfFirstRender(browser);
    buildBarePage(libraries);
    const times = { app: [] as number[], bare: [] as number[] };
    for (let round = 0; round < rounds; round += 1) {
      times.app.push((await open(browser, app)).firstRender);
      times.bare.push((await open(browser, bare)).firstRender);
    }
    report(median(times.app), median(times.bare), libraries.length);
  } finally {
    await browser.close();
  }
}

function report(own: number, least: number, libraries: number) {
  console.log(`\nFirst render in a browser, on a processor slowed down ${slowness} times`);
  console.log(`  ${own.toFixed(0).padStart(8)} ms  the app`);
  console.log(
    `  ${least.toFixed(0).padStart(8)} ms  the ${libraries} modules of libraries that it loads for this`,
  );
  console.log(`  ${(own / least).toFixed(2).padStart(8)} ×   ${limit} at most is the aim`);
  if (own > limit * least) process.exitCode = 1;
}

type Start = { firstRender: number; defined: number[]; loaded: [id: number, time: number][] };

/** Opens a page for the first time, and waits until it shows something. */
async function open(browser: Browser, webRoot: string, script = ''): Promise<Start> {
  const services = await startServices({ webRoot });
  const context = await browser.newContext({ viewport: { width: 412, height: 915 }, isMobile: true });
  try {
    const page = await context.newPage();
    await page.addInitScript({ content: script });
    const devTools = await context.newCDPSession(page);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowness });
    await page.goto(services.address);
    const painted = "performance.getEntriesByName('first-contentful-paint')[0]";
    await page.waitForFunction(painted);
    return await page.evaluate<Start>(
      `({ firstRender: ${painted}.startTime, defined: globalThis.defined, loaded: globalThis.loaded })`,
    );
  } finally {
    await context.close();
    await services.close();
  }
}

/** Notes the bundle's modules as they are defined, and when each is loaded. */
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

/** The files of libraries that the app loads until its first render, in their order. */
async function librariesOfFirstRender(browser: Browser): Promise<string[]> {
  const { firstRender, defined, loaded } = await open(browser, app, watchModules);
  const script = readdirSync(scripts).find((name) => /^index-.*\.js$/.test(name)) ?? '';
  const map = new SourceMap(JSON.parse(readFileSync(join(scripts, `${script}.map`), 'utf8')));
  const files = new Map<number | undefined, string>();
  // Each module's definition begins a line.
  const lines = readFileSync(join(scripts, script), 'utf8').split('\n');
  for (const [number, line] of lines.entries()) {
    if (!line.startsWith('__d(')) continue;
    const middle = map.findEntry(number, Math.floor(line.length / 2));
    files.set(defined[files.size], ('originalSource' in middle && middle.originalSource) || '');
  }
  const libraries = loaded
    .filter(([, time]) => time < firstRender)
    .map(([id]) => files.get(id) ?? '')
    .filter((file) => /^\/node_modules\/.*\.[cm]?[jt]sx?$/.test(file));
  if (libraries.length === 0) throw new Error('No library was found in the app’s script.');
  return [...new Set(libraries)];
}

function buildBarePage(libraries: string[]) {
  mkdirSync(bare);
  const entry = join(output, 'bare.js');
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
  const bundle = ['--entry-file', entry, '--bundle-output', join(bare, 'page.js'), '--assets-dest', bare];
  expo('export:embed', '--platform', 'web', '--dev', 'false', ...bundle);
  const page = readFileSync(join(app, 'index.html'), 'utf8');
  writeFileSync(join(bare, 'index.html'), page.replace(/src="[^"]+\.js"/, 'src="/page.js"'));
}

function expo(...args: string[]) {
  const { status, stderr } = spawnSync('npx', ['expo', ...args], {
    cwd: root,
    encoding: 'utf8',
    shell: process.platform === 'win32',
    env: { ...process.env, ENV: 'development' },
  });
  if (status !== 0) throw new Error(`expo ${args[0]} failed:\n${stderr}`);
}
