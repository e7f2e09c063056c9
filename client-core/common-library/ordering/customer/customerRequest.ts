import { byBackEnd } from '../../network/byBackEnd';
import { snakeToCamel } from '../../network/keyCase';
import { removeNulls } from '../../network/removeNulls';
import type { RequestDescription, Send } from '../../network/requestTypes';

type Describe<Argument> = (argument: Argument) => RequestDescription;
/** Returns undefined for an unusable reply, so that the request fails. */
type Read<Result> = (reply: unknown) => Result | undefined;

/**
 * The `queryFn` of an endpoint whose replies are alike on both back ends. `describeLegacy` allows for a different
 * request.
 */
export function onEitherBackEnd<Argument, Result>(
  describe: Describe<Argument>,
  read: Read<Result>,
  describeLegacy = describe,
) {
  return byBackEnd(
    ask((argument: Argument) => ({ ...describe(argument), isKorvu: true }), read),
    ask(describeLegacy, read),
  );
}

function ask<Argument, Result>(describe: Describe<Argument>, read: Read<Result>) {
  return async (argument: Argument, _api: unknown, _options: unknown, send: Send) => {
    const { data, error } = await send(describe(argument));
    if (error) return { error };
    const result = read(data);
    return result === undefined ? { error: { message: 'The reply holds no record.' } } : { data: result };
  };
}

export function withoutNulls<Result>(reply: unknown): Result {
  return removeNulls(snakeToCamel<Result>(reply));
}

export const nothing = () => null;
