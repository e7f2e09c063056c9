import type { MenuModifier } from 'client-core';

/** What a size of wings adds to the price of its deal, in cents: its flavors all add the same. */
export const getWingsSizeUpcharge = (size?: MenuModifier | null): number =>
  size?.modifiers?.[0]?.upcharge ?? 0;
