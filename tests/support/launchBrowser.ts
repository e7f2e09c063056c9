import { chromium, type BrowserServer } from 'playwright-core';

declare global {
  var roadsBrowser: BrowserServer | undefined;
}

/** Starts the one browser; each test file connects to it and opens contexts of its own. */
export default async function launchBrowser() {
  globalThis.roadsBrowser = await chromium.launchServer({
    executablePath: process.env.CHROMIUM_PATH,
    args: ['--disable-background-networking', '--disable-component-update', '--disable-sync'],
  });
  process.env.ROADS_BROWSER = globalThis.roadsBrowser.wsEndpoint();
}
