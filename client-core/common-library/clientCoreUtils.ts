/* Transforms and helpers. */
export * from './network/snakeToCamel';
export * from './store/logError';
export * from './store/logout';
