/*
 * Builds the canned menu of store 311016 once, on import.
 */
import { buildMenu } from './buildMenu';

export const menuStore311016 = buildMenu('311016', {
  menuId: '6bce2132-80d7-4b9f-bee5-e31dd4b0c90b',
  updated: '2025-04-22 05:00:16.388166294 +0000 UTC',
});
