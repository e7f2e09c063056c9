import { StyleSheet } from 'react-native';
import { spacing } from '#/foundation/look/spacing';
import { Typography, type TypographyProps } from '#/ui/Typography';

/** Text about a product, centred in its popup. */
export const DescriptionText = ({ style, ...props }: TypographyProps) => (
  <Typography.SmallParagraph {...props} style={[styles.text, style]} />
);

const styles = StyleSheet.create({
  text: { textAlign: 'center', marginHorizontal: spacing.spaceSeven, marginBottom: spacing.spaceThree },
});
