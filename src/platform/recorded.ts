import { buildKeys } from '#/platform/settings';

/** What an outside service or a phone facility was told in the browser. */
export type Told = { service: string; call: string; args: unknown[] };

declare global {
  /** The recorders' memory, oldest first; browser tests read it. */
  var __recorded: Told[] | undefined;
}

export const recorded: Told[] = [];
const isKept = buildKeys.ENV !== 'production';
if (isKept) globalThis.__recorded = recorded;

export function record(service: string, call: string, ...args: unknown[]): void {
  if (isKept) recorded.push({ service, call, args });
}

/**
 * Makes the functions of a service's browser side: each keeps what it was told and answers with the given value,
 * as a promise where the phone's function gives one.
 */
export function recorder<Service>(service: string) {
  return <Name extends keyof Service & string>(
    name: Name,
    ...[answer]: Answer<Service[Name]> extends void ? [] : [answer: () => Answer<Service[Name]>]
  ) =>
    ((...args: unknown[]) => {
      record(service, name, ...args);
      return answer?.();
    }) as Service[Name];
}

type Answer<Call> = Call extends (...args: never[]) => infer Result ? Result : never;
