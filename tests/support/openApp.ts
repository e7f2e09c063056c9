import { join } from 'node:path';
import { type BrowserContext, type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import { type Services, type ServicesOptions, startServices } from '../stand-in/startServices';

export type Road = {
  page: Page;
  context: BrowserContext;
  /** The stand-in services of this test. */
  services: Services;
  /** What the app has thrown and nothing has caught. */
  uncaught: Error[];
  /** Fails if there is something uncaught. */
  close: () => Promise<void>;
};

declare global {
  /** The road of the current test, which `RoadEnvironment` records if the test fails. */
  var openRoad: Road | undefined;
}

export type RoadOptions = BrowserContextOptions & {
  services?: ServicesOptions;
  /** Runs before the app is loaded, for example to prepare storage or faults. */
  prepare?: (road: Road) => Promise<unknown> | unknown;
  path?: string;
};

const phone = { viewport: { width: 412, height: 915 }, deviceScaleFactor: 2, hasTouch: true, isMobile: true };

/** Opens the built app in the shared browser at the size of a phone, with its own stand-in services. */
export async function openApp({
  services: servicesOptions,
  prepare,
  path = '/',
  ...options
}: RoadOptions = {}) {
  const services = await startServices({ webRoot: join(__dirname, '../../build/web'), ...servicesOptions });
  const browser = await chromium.connect(process.env.ROADS_BROWSER ?? '');
  const context = await browser.newContext({ ...phone, ...options });
  context.setDefaultTimeout(15_000);
  const page = await context.newPage();
  const uncaught: Error[] = [];
  page.on('pageerror', (error) => {
    // Scripts that a test adds also run on pages outside the app.
    if (page.url().startsWith(services.address)) uncaught.push(error);
  });
  const close = async () => {
    globalThis.openRoad = undefined;
    await context.close();
    await browser.close();
    await services.close();
    // The benchmarks close their roads, too, so this can't be an assertion of the test runner.
    if (uncaught.length > 0) throw new AggregateError(uncaught, `Uncaught: ${uncaught.join(', ')}`);
  };
  const road: Road = { page, context, services, uncaught, close };
  globalThis.openRoad = road;
  await prepare?.(road);
  await page.goto(services.address + path);
  return road;
}
