import { request as send, type IncomingMessage } from 'node:http';
import type { Services } from '../stand-in/startServices';

/** Lets the code under test, in the test renderer, talk to the stand-in services, whatever host it names. */
export function reachServices({ address }: Services): void {
  process.env.EXPO_PUBLIC_CORE_STAGING_HOST = address;
  process.env.EXPO_PUBLIC_CORE_STAGING_IDENTITY_HOST = address;
  // The renderer's own reaches no network.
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

/** The request caches take note half a second later of who has stopped using them; a test file ends after that. */
export const cachesToSettle = () => new Promise((resolve) => setTimeout(resolve, 600));
