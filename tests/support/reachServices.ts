import { request as send, type IncomingMessage } from 'node:http';
import type { Services } from '../stand-in/startServices';

/** Sends all requests of the code under test to the stand-in services, whatever their host. */
export function reachServices({ address }: Services): void {
  hideRefusals();
  process.env.EXPO_PUBLIC_CORE_STAGING_HOST = address;
  process.env.EXPO_PUBLIC_CORE_STAGING_IDENTITY_HOST = address;
  // The test renderer's own `fetch` has no network access.
  globalThis.fetch = async (input, options) => {
    const request = new Request(input, options);
    const { pathname, search } = new URL(request.url);
    const { method, headers } = request;
    const body = await request.text();
    const answer = await new Promise<IncomingMessage>((resolve, reject) => {
      send(new URL(pathname + search, address), { method, headers: Object.fromEntries(headers) }, resolve)
        .on('error', reject)
        .end(body);
    });
    let text = '';
    for await (const part of answer) text += part;
    return new Response(text, { status: answer.statusCode });
  };
}

const { warn } = console;

/** Tests have requests refused on purpose, and the core warns of each. All other warnings are still printed. */
function hideRefusals(): void {
  jest.spyOn(console, 'warn').mockImplementation((subject: unknown, ...details: unknown[]) => {
    if (!String(subject).endsWith('/rejected')) warn(subject, ...details);
  });
}

/**
 * The request caches notice unused results with a delay of half a second. Waits for that, so that it doesn't happen
 * after the test file has ended.
 */
export const cachesToSettle = () => new Promise((resolve) => setTimeout(resolve, 600));
