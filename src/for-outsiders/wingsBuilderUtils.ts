/** The rules of the wings builder, gathered. */
export { removeSizeFromWingName } from '#/features/builder-parts/removeSizeFromWingName';
export { getWingsDipsPrice } from '#/features/wings/getWingsDipsPrice';
export { getWingsSizeUpcharge } from '#/features/builder-parts/getWingsSizeUpcharge';
export { transformWingBuilderToSections } from '#/features/wings/wingSections';
export {
  removeTextOutsideOfNumberFromWingSizeName,
  transformWingsBuilderSliceToUpdateDefaultSelections,
} from '#/features/wings/wingSizes';
