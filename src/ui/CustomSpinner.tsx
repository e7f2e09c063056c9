import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { testIds } from '#/foundation/texts/testIds';

type CustomSpinnerProps = {
  color?: string;
  /** A number is the size in layout units. */
  size?: 'small' | 'large' | number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** Shown in place of content that is loading. */
export function CustomSpinner({
  color = colors.primary.red700,
  size = 'small',
  style,
  testID = testIds.customSpinner,
}: CustomSpinnerProps) {
  return (
    <ActivityIndicator color={color} size={size} style={[{ pointerEvents: 'none' }, style]} testID={testID} />
  );
}
