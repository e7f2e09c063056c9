/*
 * Serves a store's menu as JSON text, with the picture addresses pointed at the origin of the
 * request.
 */
import { findStore } from './stores';
import { Answer, type RouteTable } from '../http/routes';
import { storeMenu } from '../rules/storeMenu';

/**
 * Finished menu texts, so that a menu is serialized and rewritten once. Nothing is removed while
 * the process runs.
 */
const texts = new Map<string, string>();

export const menuRoutes: RouteTable = {
  'GET /content-gateway/stores/:store/menu': ({ origin, param }) => {
    const { document } = storeMenu(findStore(param('store')).store_id);
    // The origin is part of the key because it is written into the text: the same menu asked for
    // under two hosts needs two entries.
    const key = `${origin} ${document.menuId}`;
    let text = texts.get(key);
    if (!text) {
      // All pictures on the menu are drawn by these services.
      text = JSON.stringify(document).replace(/"url":"https?:\/\/[^/"]+/g, `"url":"${origin}`);
      texts.set(key, text);
    }
    return new Answer(text, { 'content-type': 'application/json' });
  },
};
