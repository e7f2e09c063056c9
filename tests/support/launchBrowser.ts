import { rm } from 'node:fs/promises';
import { chromium, type BrowserServer } from 'playwright-core';
import { failuresFolder } from './RoadEnvironment';

declare global {
  var roadsBrowser: BrowserServer | undefined;
}

/** Starts a browser that all test files share. Each connects to it and opens its own contexts. */
export default async function launchBrowser() {
  await rm(failuresFolder, { recursive: true, force: true });
  globalThis.roadsBrowser = await chromium.launchServer({
    executablePath: process.env.CHROMIUM_PATH,
    args: ['--disable-background-networking', '--disable-component-update', '--disable-sync'],
  });
  process.env.ROADS_BROWSER = globalThis.roadsBrowser.wsEndpoint();
}
