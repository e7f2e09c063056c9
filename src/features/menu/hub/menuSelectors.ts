import type { RootState } from '#/state/rootState';

export const menuSelectors = {
  menuHubSections: (state: RootState) => state.menu.menuHub.menuHubSections,
};
