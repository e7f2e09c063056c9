import {
  StyleSheet,
  TouchableOpacity,
  type GestureResponderEvent,
  type StyleProp,
  type TouchableOpacityProps,
  type ViewStyle,
} from 'react-native';
import { colors } from '#/foundation/look/colors';
import { Typography } from './Typography';

type InlineTextButtonProps = {
  title: string;
  onPress?: (event: GestureResponderEvent) => void;
  large?: boolean;
  testID?: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  style?: StyleProp<ViewStyle>;
  hitSlop?: TouchableOpacityProps['hitSlop'];
};

export function InlineTextButton({
  title,
  large = false,
  style,
  hitSlop = 12,
  ...props
}: InlineTextButtonProps) {
  return (
    <TouchableOpacity
      {...props}
      accessibilityRole="button"
      activeOpacity={0.5}
      hitSlop={hitSlop}
      style={[styles.row, style]}
    >
      {large ? (
        <Typography.LargeParagraphBold style={styles.text}>{title}</Typography.LargeParagraphBold>
      ) : (
        <Typography.SmallParagraphSemiBold style={[styles.text, styles.small]}>
          {title}
        </Typography.SmallParagraphSemiBold>
      )}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { color: colors.primary.red700 },
  small: { fontWeight: '700' },
});
