import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { MenuHubSection } from '#/features/product-cards/menuHubRecords';

/** The sections that the menu screen shows. */
export type MenuState = { menuHub: { menuHubSections: MenuHubSection[] } };

const initialState: MenuState = { menuHub: { menuHubSections: [] } };

export const menuStateSlice = createSlice({
  name: 'menu',
  initialState,
  reducers: {
    setMenuHub: (_state, { payload }: PayloadAction<MenuState['menuHub']>) => ({ menuHub: payload }),
  },
});

export const { actions: MenuStateActions, reducer: MenuReducer } = menuStateSlice;
