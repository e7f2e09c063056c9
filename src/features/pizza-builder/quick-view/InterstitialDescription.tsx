import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { testIds } from '#/foundation/texts/testIds';
import { Typography } from '#/ui/Typography';

const ids = testIds.menu.pizzaInterstitial;

type InterstitialDescriptionProps = {
  sizeName: string;
  crustName: string;
  toppings?: string[];
  nutrition: string;
};

/** Lists what the pizza is made of. */
export const InterstitialDescription = ({
  sizeName,
  crustName,
  toppings = [],
  nutrition,
}: InterstitialDescriptionProps) => (
  <View>
    <Typography.LargeParagraphSemiBold style={styles.centred} testID={ids.sizeCrustText}>
      {`${sizeName} | ${crustName}`}
    </Typography.LargeParagraphSemiBold>
    <Typography.SmallParagraph style={[styles.line, styles.toppings]} testID={ids.selectedToppings}>
      {toppings.join(' | ')}
    </Typography.SmallParagraph>
    {nutrition !== '' && (
      <Typography.SmallParagraph style={styles.line} testID={ids.nutrition}>
        {nutrition}
      </Typography.SmallParagraph>
    )}
  </View>
);

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  line: { textAlign: 'center', textTransform: 'capitalize', color: colors.neutral.black800 },
  toppings: { marginVertical: spacing.spaceTwo, paddingHorizontal: spacing.spaceSeven },
});
