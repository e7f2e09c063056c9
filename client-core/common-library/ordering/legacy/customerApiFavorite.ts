/*
 * Reads and changes the favorites on the server and mirrors the list into the customer state. The
 * query provides the Favorites tag and the mutations invalidate it, so a change makes a list in
 * use load again, and that reload refreshes the mirrored copy. makeFavoritePrimary depends on this
 * copy, because it builds the new order from the customer state and not from the query cache.
 */
import type { Favorite, Favorites } from '../../model/customer';
import { customerApi } from '../../network/customerApi';
import { camelToSnake, snakeToCamel } from '../../network/keyCase';
import { coreState } from '../../network/requestTypes';
import { CustomerActions } from '../../store/customerSlice';

/** Saved favorite orders, which only the legacy service has. */
export const customerApiFavorite = customerApi.injectEndpoints({
  endpoints: (builder) => ({
    favorites: builder.query<Favorites, void>({
      query: () => ({ url: '/favorites', method: 'get' }),
      transformResponse: (reply) => snakeToCamel<Favorites>(reply),
      providesTags: ['Favorites'],
      // Runs on reloads too. After a failure nothing is dispatched, so the previous copy stays in
      // the state.
      async onQueryStarted(_argument, { dispatch, queryFulfilled }) {
        try {
          const { data } = await queryFulfilled;
          dispatch(CustomerActions.setFavorites(data));
        } catch (failure) {
          console.warn('favorites', (failure as { error?: unknown }).error);
        }
      },
    }),

    addFavorite: builder.mutation<unknown, object>({
      query: (favorite) => ({ url: '/favorites', method: 'post', data: camelToSnake(favorite) }),
      transformResponse: (reply) => snakeToCamel(reply),
      invalidatesTags: ['Favorites'],
    }),

    editFavorite: builder.mutation<unknown, Pick<Favorite, 'favoriteId' | 'name'>>({
      // The id goes into the path and just the new name into the body.
      query: ({ favoriteId, name }) => ({
        url: `/favorites/name/${encodeURIComponent(favoriteId)}`,
        method: 'put',
        data: { name },
      }),
      invalidatesTags: ['Favorites'],
    }),

    deleteFavorite: builder.mutation<unknown, string>({
      query: (id) => ({ url: `/favorites/${encodeURIComponent(id)}`, method: 'delete' }),
      invalidatesTags: ['Favorites'],
    }),

    /** The service expects the complete order of the favorites, with the primary one first. */
    makeFavoritePrimary: builder.mutation<null, string>({
      queryFn: async (id, api, _options, send) => {
        const held = coreState(api).customer.favorites?.favorites ?? [];
        // Taking the id out first keeps it from appearing twice. With a, b and c held, choosing c
        // sends c, a, b; with nothing held, the rank has just the chosen id.
        const others = held.map(({ favoriteId }) => favoriteId).filter((favoriteId) => favoriteId !== id);
        const rank = [id, ...others].map((favoriteId) => ({ favorite_id: favoriteId }));
        const { error } = await send({ url: '/favorites/rank', method: 'put', data: { rank } });
        return error ? { error } : { data: null };
      },
      invalidatesTags: ['Favorites'],
    }),
  }),
});

export const {
  useAddFavoriteMutation,
  useDeleteFavoriteMutation,
  useEditFavoriteMutation,
  useFavoritesQuery,
  useMakeFavoritePrimaryMutation,
} = customerApiFavorite;
