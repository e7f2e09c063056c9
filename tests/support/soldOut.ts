/*
 * Builds options whose route handler fetches the service's real menu and rewrites its blackout
 * flags before the app receives it.
 */
import type { KorvuMenu } from 'client-core';
import type { RoadOptions } from './openApp';

/** Marks crusts and sauces as sold out, given by the end of their codes. */
export const soldOut = (endings: string[]): RoadOptions => ({
  prepare: ({ context }) =>
    context.route('**/stores/*/menu*', async (route) => {
      const response = await route.fetch();
      const menu = (await response.json()) as KorvuMenu;
      const isSoldOut = (code: string) => endings.some((ending) => code.endsWith(ending));
      // Every flag is overwritten, so a modifier that the service itself had blacked out becomes
      // available unless its code matches.
      for (const modifier of menu.modifiers) modifier.blackout = isSoldOut(modifier.modifierCode);
      for (const variant of menu.products.flatMap(({ variants }) => variants)) {
        variant.blackout = isSoldOut(variant.variantCode);
      }
      await route.fulfill({ response, json: menu });
    }),
});
