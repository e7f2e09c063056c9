import { StyleSheet } from 'react-native';
import { Typography, type TypographyProps } from '#/ui/Typography';

export function Description({ style, ...props }: TypographyProps) {
  return <Typography.CardBodyText {...props} style={[styles.description, style]} />;
}

/** One nutrition line. */
export function Nutrition(props: TypographyProps) {
  return <Typography.CardBodyText {...props} />;
}

const styles = StyleSheet.create({ description: { width: '90%' } });
