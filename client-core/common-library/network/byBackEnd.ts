import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import { coreState } from './requestTypes';

type Operation<Argument, Send, Answer> = (
  argument: Argument,
  api: BaseQueryApi,
  options: unknown,
  send: Send,
) => Answer | Promise<Answer>;

/**
 * The `queryFn` of an endpoint for both back ends. If `platform` returns undefined, because the commerce platform can't
 * answer the request, the legacy service is asked.
 */
export function byBackEnd<Argument, Send, Answer, LegacyAnswer>(
  platform: Operation<Argument, Send, Answer | undefined>,
  legacy: Operation<Argument, Send, LegacyAnswer>,
) {
  return async (
    argument: Argument,
    api: BaseQueryApi,
    options: unknown,
    send: Send,
  ): Promise<Answer | LegacyAnswer> => {
    const { isKorvuEcomm } = coreState(api).coreConfig;
    const answer = isKorvuEcomm ? await platform(argument, api, options, send) : undefined;
    return answer ?? legacy(argument, api, options, send);
  };
}
