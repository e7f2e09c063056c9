/*
 * Builds the canned menu of store 317022 once, on import.
 */
import { buildMenu } from './buildMenu';

export const menuStore317022 = buildMenu('317022', {
  menuId: '21452fb7-3d1b-40ae-9486-b312ecf97c33',
  updated: '2025-04-18 14:55:35.305744091 +0000 UTC',
});
