import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';
import { FsClasses } from '#/foundation/reporting/fsClasses';
import { CloseIcon } from './icons/controlGlyphs';

type CloseButtonProps = {
  onPress: () => void;
  /** Called before `onPress`. */
  analyticsCall?: () => void;
  testID?: string;
  label?: string;
  hint?: string;
  backgroundColor?: string;
  backgroundColorPressed?: string;
  iconColor?: string;
  style?: StyleProp<ViewStyle>;
};

export function CloseButton({
  onPress,
  analyticsCall,
  testID,
  label,
  hint,
  backgroundColor = colors.neutralUtility.white,
  backgroundColorPressed = colors.primary.red800,
  iconColor = colors.primary.red700,
  style,
}: CloseButtonProps) {
  return (
    <View style={style} fsClass={FsClasses.unmask}>
      <Pressable
        onPress={() => {
          analyticsCall?.();
          onPress();
        }}
        hitSlop={spacing.spaceTwo}
        testID={testID}
        accessibilityRole="button"
        accessibilityLabel={label}
        accessibilityHint={hint}
        style={({ pressed }) => [
          styles.circle,
          { backgroundColor: pressed ? backgroundColorPressed : backgroundColor },
        ]}
      >
        {({ pressed }) => <CloseIcon color={pressed ? colors.neutralUtility.white : iconColor} />}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: spacing.spaceSix,
    height: spacing.spaceSix,
    borderRadius: spacing.spaceSix,
    alignSelf: 'flex-end',
    alignItems: 'center',
    justifyContent: 'center',
    ...shadows.redGlow,
  },
});
