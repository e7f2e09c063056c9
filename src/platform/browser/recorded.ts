import { buildKeys } from '#/platform/settings';

/** A call to an outside service or phone feature, recorded in the browser. */
type Told = { service: string; call: string; args: unknown[] };

/** For tests, in a page as in Node.js. Absent from production builds. */
declare global {
  /** All recorded calls, oldest first. */
  var __recorded: Told[] | undefined;
  /** Return values that replace the default ones, by "service.call". An Error makes the call reject. */
  var __answers: Record<string, unknown> | undefined;
  /** Triggers an event that a phone or service would send, by "service.event". */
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

/** Creates the browser's version of a function that listens to an event. */
export function hears<Value>(event: string) {
  return (listener: (value: Value) => void): (() => void) => {
    const all = listeners.get(event) ?? new Set();
    listeners.set(event, all.add(listener));
    return () => void all.delete(listener);
  };
}

/** Creates the browser's version of a service's functions, which record their calls and return a harmless value. */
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
