import { orderSessionApi } from '../../network/orderSessionApi';

export const orderApiSession = orderSessionApi.injectEndpoints({
  endpoints: (builder) => ({
    /** Ends the legacy ordering service's session, so that the next order starts from scratch. */
    clearSession: builder.mutation<unknown, void>({
      query: () => ({ url: '/session/clear', method: 'delete' }),
    }),
  }),
});

export const { useClearSessionMutation } = orderApiSession;
