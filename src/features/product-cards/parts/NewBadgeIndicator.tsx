import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { appCopy } from '#/foundation/texts/copy';
import { Typography } from '#/ui/Typography';

/** Marks a product as new. */
export function NewBadgeIndicator() {
  return (
    <View style={styles.badge}>
      <Typography.SmallParagraphSemiBold style={styles.text}>
        {appCopy.singleWords.new}
      </Typography.SmallParagraphSemiBold>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    alignSelf: 'flex-start',
    marginBottom: 4,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.neutral.black300,
  },
  text: { color: colors.primary.red700, textAlign: 'center' },
});
