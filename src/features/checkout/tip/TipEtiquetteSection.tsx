import { StyleSheet, View } from 'react-native';
import { useDecisionWithVersion } from '#/analytics/useDecisionWithVersion';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { formatPrice } from '#/foundation/texts/formatPrice';
import { generateTipCopy } from '#/foundation/texts/generateTipCopy';
import { testIds } from '#/foundation/texts/testIds';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { Typography } from '#/ui/Typography';
import type { TipSectionProps } from './TipSection';

const ids = testIds.checkout;

/** Shows the usual tips for an order whose tip is given in person. */
export function TipEtiquetteSection({
  tipPercentValues,
  totalWithoutTip,
  selectedPaymentMethod,
  isCarryout,
}: Omit<TipSectionProps, 'shouldShowEtiquite'>) {
  const [{ enabled: tipsFutureOrders }] = useDecisionWithVersion(
    featureFlags.showOnlineTippingForFutureOrders,
  );
  const isScheduled = useAppSelector((state) => Boolean(orderSelectors.scheduleAheadSelector(state)));
  if (!tipPercentValues || !totalWithoutTip) return null;

  return (
    <View testID={ids.tipEtiquetteSection} style={styles.box}>
      <Typography.LargeParagraphSemiBold>Our Guide on Tipping</Typography.LargeParagraphSemiBold>
      <Typography.SmallParagraph>
        {generateTipCopy(selectedPaymentMethod, isCarryout, isScheduled && !tipsFutureOrders)}
      </Typography.SmallParagraph>
      <View style={styles.options}>
        {tipPercentValues.map((percent) => (
          <Typography.SmallParagraph key={percent} testID={ids.tipEtiquetteOption(percent)}>
            <Typography.SmallParagraphSemiBold>{`${percent}%`}</Typography.SmallParagraphSemiBold>
            {` = ${formatPrice((parseInt(percent, 10) / 100) * totalWithoutTip)}`}
          </Typography.SmallParagraph>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    rowGap: spacing.spaceTwo,
    padding: spacing.spaceFour,
    borderRadius: 8,
    backgroundColor: colors.neutral.black100,
  },
  options: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    flexWrap: 'wrap',
    columnGap: spacing.spaceThree,
  },
});
