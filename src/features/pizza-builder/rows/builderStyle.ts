import type { PressableStateCallbackType, StyleProp, ViewStyle } from 'react-native';

/* Measures that the builder's pictures and pressable areas share. */

export const phi = 1.61803;
export const phiInverse = 0.618;

const pressed = 0.62;
const opaque = 1;

export const Opacity = {
  pressed,
  opaque,
  /** For the style of a pressable, which dims under the finger. */
  onPressDim: (style: StyleProp<ViewStyle>) => (state: PressableStateCallbackType) => [
    style,
    { opacity: state.pressed ? pressed : opaque },
  ],
};

/** A small round picture. */
const BuilderItemImageStyle = { height: 48, width: 48, borderRadius: 50 };

export default { Opacity, BuilderItemImageStyle };
