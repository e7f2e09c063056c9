import type { RootState } from './rootState';

export const CoreConfigSelectors = {
  menuConfigSelector: (state: RootState) => state.coreConfig.menuConfig,
};

export default CoreConfigSelectors;
