import { StyleSheet } from 'react-native';
import { colors } from '#/foundation/look/colors';

/** The styles shared by the delivery and restaurant details. */
export const detailStyles = StyleSheet.create({
  block: { marginBottom: 24 },
  line: { marginBottom: 8 },
  muted: { color: colors.neutral.black800 },
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
});
