import { StyleSheet } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';

export const ROW_HEIGHT = 64;

/** The styles of a saved method's card and its header. */
export const methodCardStyle = StyleSheet.create({
  card: {
    marginHorizontal: spacing.spaceFive,
    marginTop: spacing.spaceFour,
    paddingHorizontal: spacing.spaceFour,
    borderRadius: 6,
    backgroundColor: colors.neutralUtility.white,
    ...shadows.blackShadow,
  },
  head: {
    height: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
});
