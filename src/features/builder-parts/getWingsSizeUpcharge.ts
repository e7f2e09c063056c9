import type { MenuModifier } from 'client-core';

/** What a size of wings adds to the price of a deal, in cents. All flavors of a size have the same upcharge. */
export const getWingsSizeUpcharge = (size?: MenuModifier | null): number =>
  size?.modifiers?.[0]?.upcharge ?? 0;
