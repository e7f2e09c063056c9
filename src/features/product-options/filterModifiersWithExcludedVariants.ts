import type { MenuModifier } from 'client-core';

/** Leaves out what the chosen variant excludes in every weight that it comes in. */
export function filterModifiersWithExcludedVariants(
  modifiers: readonly MenuModifier[] | undefined,
  variantCode: string,
): MenuModifier[] {
  return (modifiers ?? []).filter(
    ({ excludedVariants, weights }) =>
      !excludedVariants || !weights?.every((weight) => excludedVariants[weight]?.includes(variantCode)),
  );
}
