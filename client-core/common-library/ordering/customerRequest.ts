import { type Send } from './cartRequest';
import { removeNulls } from '../menu/recordConverters';
import { coreState, type RequestApi, type RequestDescription } from '../network/requestTypes';
import { snakeToCamel } from '../network/snakeToCamel';

/** The `queryFn` of an endpoint that the commerce platform and the legacy service both have. */
export function onEitherBackEnd<Argument, Result>(
  describe: (argument: Argument, isKorvu: boolean) => RequestDescription,
  read: (reply: unknown) => Result,
) {
  return async (argument: Argument, api: RequestApi, _options: unknown, send: Send) => {
    const isKorvu = coreState(api).coreConfig.isKorvuEcomm;
    const { data, error } = await send({ ...describe(argument, isKorvu), isKorvu });
    return error ? { error } : { data: read(data) };
  };
}

export function withoutNulls<Result>(reply: unknown): Result {
  return removeNulls(snakeToCamel<Result>(reply));
}

export const nothing = () => null;
