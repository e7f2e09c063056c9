import type { MenuModifier } from '../../model/menu';

/** Stands for a size, crust or sauce that is no longer on the menu. It counts as a choice, but has no fields. */
export const noChoice = {} as MenuModifier;
