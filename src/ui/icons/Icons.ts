import * as iconSet from './iconSet';

export { RefreshIcon } from './arrowsAndChevrons';
export * from './iconSet';

/** The same drawings by key. */
export const Icons = { ...iconSet };

export default Icons;
