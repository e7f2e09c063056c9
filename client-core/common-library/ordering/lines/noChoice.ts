import type { MenuModifier } from '../../model/menu';

/** Stands for a size, crust or sauce that the menu no longer has: a choice, but without any field. */
export const noChoice = {} as MenuModifier;
