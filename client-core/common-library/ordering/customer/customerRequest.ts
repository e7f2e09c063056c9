import { removeNulls } from '../../menu/recordConverters';
import { coreState, type RequestApi, type RequestDescription, type Send } from '../../network/requestTypes';
import { snakeToCamel } from '../../network/snakeToCamel';

/**
 * The `queryFn` of an endpoint that the commerce platform and the legacy service both have. A reply of which `read` makes
 * nothing is a failed request.
 */
export function onEitherBackEnd<Argument, Result>(
  describe: (argument: Argument, isKorvu: boolean) => RequestDescription,
  read: (reply: unknown) => Result | undefined,
) {
  return async (argument: Argument, api: RequestApi, _options: unknown, send: Send) => {
    const isKorvu = coreState(api).coreConfig.isKorvuEcomm;
    const { data, error } = await send({ ...describe(argument, isKorvu), isKorvu });
    if (error) return { error };
    const result = read(data);
    return result === undefined ? { error: { message: 'The reply holds no record.' } } : { data: result };
  };
}

export function withoutNulls<Result>(reply: unknown): Result {
  return removeNulls(snakeToCamel<Result>(reply));
}

export const nothing = () => null;
