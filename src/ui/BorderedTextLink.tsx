import type { ReactNode } from 'react';
import {
  Pressable,
  StyleSheet,
  View,
  type GestureResponderEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { colors } from '#/foundation/look/colors';
import { Typography } from './Typography';
import { usePressableDownState } from './usePressableDownState';

export type BorderedTextLinkProps = {
  text: string;
  onPress?: (event: GestureResponderEvent) => void;
  bold?: boolean;
  /** Style of the row that holds icon and text. */
  style?: StyleProp<ViewStyle>;
  color?: string;
  icon?: ReactNode;
  testId?: string;
};

/** A row of a link list, as wide as its parent. */
export function BorderedTextLink({
  text,
  onPress,
  bold = false,
  style,
  color = colors.neutral.black700,
  icon,
  testId = '',
}: BorderedTextLinkProps) {
  const { pressableStyle } = usePressableDownState(colors.neutral.black100, colors.neutralUtility.white);
  const Text = bold ? Typography.LargeParagraphSemiBold : Typography.LargeParagraph;

  return (
    <Pressable
      onPress={onPress}
      accessibilityRole="button"
      testID={testId}
      style={(state) => [styles.link, pressableStyle(state)]}
    >
      <View style={[styles.row, style]}>
        {icon && <View style={styles.icon}>{icon}</View>}
        <Text style={{ color }}>{text}</Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: {
    paddingTop: 25,
    paddingBottom: 26,
    paddingLeft: 19,
    borderBottomWidth: 1,
    borderBottomColor: colors.neutral.black200,
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  icon: { marginRight: 12 },
});
