import { setTimeout as pause } from 'node:timers/promises';
import { Refusal } from './refusal';

type Disturbance = {
  /** Milliseconds before the answer. */
  delay?: number;
  /** The answer waits for this, too. */
  until?: Promise<void>;
  refusal?: Refusal;
  drop?: boolean;
  /** The fault only affects the reply, after the services have processed the request. */
  isAfterwards?: boolean;
  /** The gateway gives up, but the services still process the request. */
  isGivenUp?: boolean;
  change?: (reply: unknown) => unknown;
};

/** The faults that a test has requested, by route: "POST /carts/items", "GET /stores/*", or "*" for every request. */
export class Disturbances {
  private entries: (Disturbance & { method: string; path: RegExp; left: number })[] = [];

  add(route: string, disturbance: Disturbance, times = Infinity) {
    const [method = '*', path = ''] = route.split(' ');
    const pattern = path.replace(/[.+?^${}()|[\]\\]/g, '\\$&').replace(/\*/g, '[^/]*');
    this.entries.push({ ...disturbance, method, path: new RegExp(`${pattern}$`), left: times });
  }

  clear() {
    this.entries = [];
  }

  /** Delays or refuses the request as configured. Returns true if the connection should be dropped. */
  async meet(method: string, path: string, isAfterwards = false): Promise<boolean> {
    const met = this.find(method, path).filter((entry) => !!entry.isAfterwards === isAfterwards);
    for (const entry of met) entry.left -= 1;
    const delay = Math.max(0, ...met.map((entry) => entry.delay ?? 0));
    // Doesn't keep the process running after the services have stopped.
    if (delay > 0) await pause(delay, undefined, { ref: false });
    await Promise.all(met.map(({ until }) => until));
    if (met.some((entry) => entry.drop)) return true;
    const refusal = met.find((entry) => entry.refusal)?.refusal;
    if (refusal) throw refusal;
    return false;
  }

  isGivenUp = (method: string, path: string) => this.find(method, path).some((entry) => entry.isGivenUp);

  change(method: string, path: string, reply: unknown): unknown {
    return this.find(method, path).reduce((answer, { change }) => (change ? change(answer) : answer), reply);
  }

  private find(method: string, path: string) {
    return this.entries.filter(
      (entry) => entry.left > 0 && (entry.method === '*' || entry.method === method) && entry.path.test(path),
    );
  }
}
