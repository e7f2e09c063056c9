import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { AlertTriangleWarning } from '#/ui/icons/alertMarks';
import { Typography } from '#/ui/Typography';

/** Asks the customer to choose something else in a section whose default is sold out. */
export const DefaultOOSWarning = ({ componentId }: { componentId: string }) => (
  <View style={styles.box} testID={testIds.menu.pizzaBuilder.oosWarning(componentId)}>
    <AlertTriangleWarning />
    <Typography.HintTextBold style={styles.text}>
      {appCopy.pizzaBuilder.defaultOOS(componentId)}
    </Typography.HintTextBold>
  </View>
);

const styles = StyleSheet.create({
  box: {
    width: '90%',
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.spaceTwo,
    marginTop: spacing.spaceTwo,
    padding: spacing.spaceThree,
    borderRadius: 8,
    backgroundColor: colors.neutral.black200,
  },
  text: { flexShrink: 1 },
});
