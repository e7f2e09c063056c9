import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { formatPrice } from '#/foundation/texts/formatPrice';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { stringUtils } from '#/foundation/texts/stringUtils';
import { testIds } from '#/foundation/texts/testIds';
import appStateSelectors from '#/state/appStateSelectors';
import checkoutSelectors from '#/state/checkoutSelectors';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { Typography } from '#/ui/Typography';
import { CartSummaryListItem } from './CartSummaryListItem';

/** The total of the order and what it consists of. */
export function CartSummarySection({ isUpdateTipLoading = false }: { isUpdateTipLoading?: boolean }) {
  const fees = useAppSelector(orderSelectors.cartFeesSelector) ?? [];
  const taxes = useAppSelector(orderSelectors.cartTaxSelector) ?? [];
  const discount = useAppSelector(orderSelectors.cartDiscountedAmountSelector);
  const tip = useAppSelector(checkoutSelectors.tipSelector);
  const isCarryout = useAppSelector(appStateSelectors.isCarryoutSelector);
  const summary = useAppSelector(orderSelectors.checkoutSummaryDataSelector);
  const { tipInStore, tipDelivery } = appCopy.checkout;

  return (
    <View testID={testIds.cart.summarySection.section} style={styles.section}>
      <Typography.HeaderTwo
        accessibilityRole="header"
        accessibilityLabel={labels.checkoutScreen.totalText}
        accessibilityHint={hints.screenTitle}
      >
        Total
      </Typography.HeaderTwo>
      <CartSummaryListItem title="Subtotal" value={summary.formattedSubtotal} />
      {summary.shouldRenderFees && <Amounts of={fees} noteFor={notATip} />}
      {Boolean(tip) && !isUpdateTipLoading && (
        <CartSummaryListItem title={isCarryout ? tipInStore : tipDelivery} value={formatPrice(tip)} />
      )}
      {Boolean(discount) && <CartSummaryListItem title="Discounted Amount" value={formatPrice(discount)} />}
      <Amounts of={taxes} />
      <View style={styles.divider} />
      <TotalRow total={summary.formattedTotal} isLoading={isUpdateTipLoading} />
    </View>
  );
}

type AmountsProps = {
  of: { name: string; amount: number }[];
  noteFor?: (name: string) => string | undefined;
};

const Amounts = ({ of, noteFor }: AmountsProps) =>
  of.map(({ name, amount }, index) => (
    <CartSummaryListItem
      key={`${name}-${amount}-${index}`}
      title={stringUtils.capitalizeEachWord(name)}
      value={formatPrice(amount)}
      subText={noteFor?.(name)}
    />
  ));

const notATip = (feeName: string) =>
  feeName.toLowerCase().includes('delivery') ? 'Not a driver tip' : undefined;

function TotalRow({ total, isLoading }: { total: string; isLoading: boolean }) {
  const { totalTitle, totalValue } = testIds.cart.summarySection;
  return (
    <View style={styles.total}>
      <Typography.HeadlineOneBold
        accessibilityLabel={labels.checkoutScreen.justTotal}
        accessibilityHint={hints.screenTitle}
        testID={totalTitle}
      >
        Total
      </Typography.HeadlineOneBold>
      {isLoading ? (
        <CustomSpinner />
      ) : (
        <Typography.HeadlineOneBold
          accessibilityLabel={total}
          accessibilityHint={hints.checkoutScreen.totalDue}
          testID={totalValue}
        >
          {total}
        </Typography.HeadlineOneBold>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { rowGap: spacing.spaceTwo },
  divider: { height: 1, marginVertical: spacing.spaceOne, backgroundColor: colors.neutral.black900 },
  total: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', minHeight: 25 },
});
