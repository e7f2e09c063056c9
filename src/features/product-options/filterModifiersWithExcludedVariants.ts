import type { MenuModifier } from 'client-core';

/** Removes options that the chosen variant excludes in all their weights. */
export function filterModifiersWithExcludedVariants(
  modifiers: readonly MenuModifier[] | undefined,
  variantCode: string,
): MenuModifier[] {
  return (modifiers ?? []).filter(
    ({ excludedVariants, weights }) =>
      !excludedVariants || !weights?.every((weight) => excludedVariants[weight]?.includes(variantCode)),
  );
}
