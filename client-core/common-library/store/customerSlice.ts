import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Favorites } from '../model/customer';
import type { StoreSearchPayload } from '../model/store';

/** How the token is sent: a legacy service token, or a bearer token of the identity service. */
export type TokenType = 'brevaro' | 'korvu';

export type CustomerState = {
  /** Empty when nobody is signed in. */
  authToken: string;
  refreshToken?: string;
  tokenType: TokenType;
  isGuest: boolean;
  favorites: Favorites | null;
  searchAddress: StoreSearchPayload | null;
};

/** `expiresIn` (seconds) and `isGuest` are for the host's listeners; the slice doesn't keep them. */
export type AuthTokenPayload = {
  authToken: string;
  refreshToken?: string;
  tokenType: TokenType;
  expiresIn?: number;
  isGuest?: boolean;
};

const initialState: CustomerState = {
  authToken: '',
  tokenType: 'brevaro',
  isGuest: false,
  favorites: null,
  searchAddress: null,
};

export const customerSlice = createSlice({
  name: 'customer',
  initialState,
  reducers: {
    resetState: () => initialState,
    setAuthToken: (state, { payload }: PayloadAction<AuthTokenPayload>) => {
      state.authToken = payload.authToken;
      state.tokenType = payload.tokenType;
      if (payload.refreshToken) state.refreshToken = payload.refreshToken;
      else delete state.refreshToken;
    },
    setFavorites: (state, { payload }: PayloadAction<Favorites>) => {
      state.favorites = payload;
    },
    setIsGuest: (state, { payload }: PayloadAction<boolean>) => {
      state.isGuest = payload;
    },
    setSearchAddress: (state, { payload }: PayloadAction<StoreSearchPayload>) => {
      state.searchAddress = payload;
    },
  },
});

export const { actions: CustomerActions, reducer: CustomerReducer } = customerSlice;
