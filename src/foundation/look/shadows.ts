import type { ViewStyle } from 'react-native';

function shadow(
  shadowColor: string,
  height: number,
  shadowRadius: number,
  shadowOpacity: number,
  elevation: number,
) {
  return { shadowColor, shadowOffset: { width: 0, height }, shadowRadius, shadowOpacity, elevation };
}

/** Shadow styles, spread into the style of the view that casts them. */
export const shadows = {
  redShadow: shadow('#EF3E42', -3, 6, 0.6, 10),
  redGlow: shadow('#EF3E42', 0, 6, 0.6, 10),
  redGlowAndroidSmall: { elevation: 4 },
  redShadowSmall: shadow('#EF3E42', 4, 4, 0.6, 10),
  blackShadowSmall: shadow('#000000', 1, 1, 0.4, 2),
  blackShadowSmallLight: shadow('#000000', 1, 4, 0.12, 5),
  blackShadow: shadow('#000000', 4, 8, 0.12, 6),
  grayGlow: shadow('#F3F3F3', 0, 6, 0.6, 10),
  checkoutHeaderShadow: shadow('#000000', 8, 6, 0.1, 4),
  quantityPickerFooterShadow: shadow('#000000', -8, 6, 0.03, 10),
} satisfies Record<string, ViewStyle>;
