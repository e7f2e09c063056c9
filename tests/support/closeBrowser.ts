/**
 * Closes the browser that launchBrowser started, or does nothing without one.
 */
export default async function closeBrowser() {
  await globalThis.roadsBrowser?.close();
}
