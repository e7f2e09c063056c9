import type { Page } from 'playwright-core';
import type { Road } from './openApp';

/** Records the app's console output from now on. */
export function listenToConsole(page: Page): string[] {
  const lines: string[] = [];
  page.on('console', (message) => lines.push(message.text()));
  return lines;
}

/**
 * Finds secrets outside the routes that may contain them, and returns them with their place: "123 in the console". Only
 * matches whole words, because short secrets can occur inside other numbers.
 */
export async function findSecrets(
  { page, services }: Road,
  secrets: string[],
  routes: string[],
  consoleLines: string[],
): Promise<string[]> {
  const requests = services.requests();
  const others = requests.filter(({ path }) => !routes.some((route) => path.endsWith(route)));
  const places = {
    'the console': consoleLines,
    'what outside services were told': await page.evaluate(() => JSON.stringify(globalThis.__recorded)),
    'the saved state': await page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage })),
    'an address': requests.map(({ path, query }) => ({ path, query })),
    'another request': others,
  };
  return Object.entries(places).flatMap(([place, content]) =>
    secrets
      .filter((secret) => mentions(JSON.stringify(content), secret))
      .map((secret) => `${secret} in ${place}`),
  );
}

const mentions = (text: string, secret: string) =>
  new RegExp(`(?<![\\w.-])${secret.replace(/[^\w]/g, '\\$&')}(?![\\w.-])`).test(text);
