import { chromium, type BrowserServer } from 'playwright-core';

declare global {
  var roadsBrowser: BrowserServer | undefined;
}

/** Starts a browser that all test files share. Each connects to it and opens its own contexts. */
export default async function launchBrowser() {
  globalThis.roadsBrowser = await chromium.launchServer({
    executablePath: process.env.CHROMIUM_PATH,
    args: ['--disable-background-networking', '--disable-component-update', '--disable-sync'],
  });
  process.env.ROADS_BROWSER = globalThis.roadsBrowser.wsEndpoint();
}
