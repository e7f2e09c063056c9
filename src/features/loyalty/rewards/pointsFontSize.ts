export const PointsFontSize = {
  Default: 64,
  DefaultSmallScreen: 45,
  Medium: 52,
  Small: 42,
  Tiny: 30,
} as const;
export type PointsFontSize = (typeof PointsFontSize)[keyof typeof PointsFontSize];

/** Keeps a long number on one line, beside the inbox. */
export function pointsFontSize(points: number, screenWidth: number): PointsFontSize {
  const isSmallScreen = screenWidth <= 320;
  if (points <= 100_000) return isSmallScreen ? PointsFontSize.DefaultSmallScreen : PointsFontSize.Default;
  if (isSmallScreen) return PointsFontSize.Tiny;
  return points <= 1_000_000 ? PointsFontSize.Medium : PointsFontSize.Small;
}
