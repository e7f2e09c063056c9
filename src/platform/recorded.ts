import { buildKeys } from '#/platform/settings';

/** What an outside service or a phone facility was told in the browser. */
type Told = { service: string; call: string; args: unknown[] };

/** For tests, in a page as in Node.js. Absent from production builds. */
declare global {
  /** All that was told, oldest first. */
  var __recorded: Told[] | undefined;
  /** Answers to give in place of the harmless ones, by "service.call"; an Error makes the call fail. */
  var __answers: Record<string, unknown> | undefined;
  /** Sends an event as the phone or a service would, by "service.event". */
  var __send: ((event: string, value?: unknown) => void) | undefined;
}

const isTestable = buildKeys.ENV !== 'production';
const listeners = new Map<string, Set<(value: never) => void>>();

export const recorded: Told[] = [];

if (isTestable) {
  globalThis.__recorded = recorded;
  globalThis.__send = send;
}

export function record(service: string, call: string, ...args: unknown[]): void {
  if (isTestable) recorded.push({ service, call, args });
}

export function send(event: string, value?: unknown): void {
  listeners.get(event)?.forEach((listener) => listener(value as never));
}

/** Makes the browser's side of a function that listens to an event. */
export function hears<Value>(event: string) {
  return (listener: (value: Value) => void): (() => void) => {
    const all = listeners.get(event) ?? new Set();
    listeners.set(event, all.add(listener));
    return () => void all.delete(listener);
  };
}

/** Makes the browser's side of a service's functions: each keeps what it was told and gives a harmless answer. */
export function recorder<Service>(service: string) {
  return <Name extends keyof Service & string>(
    name: Name,
    ...[answer]: Answer<Service[Name]> extends void ? [] : [answer: () => Answer<Service[Name]>]
  ) =>
    ((...args: unknown[]) => {
      record(service, name, ...args);
      const preset = isTestable ? globalThis.__answers?.[`${service}.${name}`] : undefined;
      if (preset === undefined) return answer?.();
      return preset instanceof Error ? Promise.reject(preset) : Promise.resolve(preset);
    }) as Service[Name];
}

type Answer<Call> = Call extends (...args: never[]) => infer Result ? Result : never;
