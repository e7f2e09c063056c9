/*
 * Keeps an entry for each request and turns the entries into text on demand. An entry refers to
 * the request object itself, so a status that is set later still appears.
 */
import type { ServerResponse } from 'node:http';
import type { SentRequest } from '../startServices';

type Entry = { request: SentRequest; start: number; end?: number };

/** Lists all requests with their times, so that a failed test can be understood. */
export class RequestLog {
  private entries: Entry[] = [];

  add(request: SentRequest, response: ServerResponse) {
    const entry: Entry = { request, start: Date.now() };
    this.entries.push(entry);
    // Unlike 'finish', 'close' also comes when the connection breaks, which then reads "no
    // answer".
    response.once('close', () => (entry.end = Date.now()));
  }

  toString = () => this.entries.map(describe).join('\n');
}

/** "12:30:05.123 POST /carts/items: 200 after 35 ms {…}" */
function describe({ request, start, end }: Entry): string {
  const { method, path, query, body, status } = request;
  // Cuts off the date and the final Z, so the times are in UTC.
  const time = new Date(start).toISOString().slice(11, -1);
  const search = new URLSearchParams(query).toString();
  const address = search ? `${path}?${search}` : path;
  const outcome = end ? `${status ?? 'no answer'} after ${end - start} ms` : 'still waiting';
  return `${time} ${method} ${address}: ${outcome} ${JSON.stringify(body) ?? ''}`.trimEnd();
}
