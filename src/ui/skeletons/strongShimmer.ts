import { colors } from '#/foundation/look/colors';

/** A slower and darker band than usual. */
export const strongShimmer = {
  backgroundColor: colors.neutral.black100,
  foregroundColor: colors.neutral.black300,
  speed: 2,
} as const;
