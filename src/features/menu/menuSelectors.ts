import type { RootState } from '#/shell/store/rootState';

export const menuSelectors = {
  menuHubSections: (state: RootState) => state.menu.menuHub.menuHubSections,
};
