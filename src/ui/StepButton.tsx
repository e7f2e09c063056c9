import { Pressable, StyleSheet } from 'react-native';
import { Path } from 'react-native-svg';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { hasAccessibilityActions } from './AdjustableView';
import { Canvas } from './icons/Canvas';
import { rounded } from './icons/lines';

const ink = '#424242';

export function PickerPlus({ color = ink }: { color?: string }) {
  return (
    <Canvas width={18} height={18}>
      <Path d="M9 2.813v12.374M2.813 9h12.374" stroke={color} strokeWidth={1.25} {...rounded} />
    </Canvas>
  );
}

export function PickerMinus({ color = ink }: { color?: string }) {
  return (
    <Canvas width={14} height={2}>
      <Path d="M.5 0h13v1.25H.5Z" fill={color} />
    </Canvas>
  );
}

type StepButtonProps = { step: 'plus' | 'minus'; onPress?: () => void; testID: string };

/** One of a quantity picker's two buttons. Screen readers on phones use the picker's own actions instead. */
export function StepButton({ step, onPress, testID }: StepButtonProps) {
  const Glyph = step === 'plus' ? PickerPlus : PickerMinus;
  return (
    <Pressable
      onPress={onPress && (() => onPress())}
      hitSlop={8}
      testID={testID}
      role="button"
      aria-label={step === 'plus' ? 'Increase quantity' : 'Decrease quantity'}
      aria-hidden={hasAccessibilityActions}
      style={({ pressed }) => [styles.circle, pressed && styles.pressed]}
    >
      {({ pressed }) => <Glyph color={pressed ? colors.neutralUtility.white : ink} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: 33,
    height: 33,
    borderRadius: 17,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.neutralUtility.white,
    ...shadows.blackShadowSmallLight,
  },
  pressed: { backgroundColor: colors.primary.red800 },
});
