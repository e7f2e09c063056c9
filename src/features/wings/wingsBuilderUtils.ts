/** The rules of the wings builder, as other areas know them. */
export { removeSizeFromWingName } from '#/features/builder-parts/removeSizeFromWingName';
export { getWingsDipsPrice } from './getWingsDipsPrice';
export { getWingsSizeUpcharge } from '#/features/builder-parts/getWingsSizeUpcharge';
export { transformWingBuilderToSections } from './wingSections';
export { transformWingsBuilderSliceToUpdateDefaultSelections } from './wingSizes';

/** "8 Piece" gives "8". */
export const removeTextOutsideOfNumberFromWingSizeName = (name?: string | null): string =>
  /^\s*(\d+)/.exec(name ?? '')?.[1] ?? '';
