import { StyleSheet } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { Typography, type TypographyProps } from '#/ui/Typography';

/** A note below a gift card's fields about other kinds of cards. */
export const WarningText = ({ style, ...props }: TypographyProps) => (
  <Typography.HintText {...props} style={[styles.text, style]} />
);

const styles = StyleSheet.create({
  text: { marginTop: spacing.spaceFour, color: colors.neutral.black700 },
});
