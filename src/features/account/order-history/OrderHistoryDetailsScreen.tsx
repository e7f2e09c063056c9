import { useRoute } from '@react-navigation/native';
import { FlatList, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import type { RouteOf } from '#/navigation/routes';
import { useStatusBar } from '#/navigation/useStatusBar';
import { Typography } from '#/ui/Typography';
import { OrderHistoryDetailsHead } from './OrderHistoryDetailsHead';
import { RenderOrderHistoryDetailsItem } from './OrderHistoryDetailsItem';

/** Shows a past order, with the data from the list. */
export function OrderHistoryDetailsScreen() {
  useStatusBar({ mode: 'dark' });
  const { params } = useRoute<RouteOf<'OrderHistoryDetails'>>();
  return (
    <FlatList
      data={params.orderData.lineItems}
      keyExtractor={(_item, index) => String(index)}
      renderItem={({ item }) => (
        <RenderOrderHistoryDetailsItem
          customerOrderLineItem={item}
          testID={testIds.orderHistory.historyDetails.lineItem}
        />
      )}
      ListHeaderComponent={<OrderHistoryDetailsHead {...params} />}
      ListFooterComponent={<Total amount={params.formattedAmount} />}
      style={styles.screen}
      contentContainerStyle={styles.content}
    />
  );
}

const Total = ({ amount }: { amount: string }) => (
  <View style={styles.total}>
    <Typography.HeadlineOneBold style={styles.totalTitle}>
      {appCopy.profile.orderHistory.orderDetailsTotalTitle}
    </Typography.HeadlineOneBold>
    <Typography.HeadlineOneBold style={styles.amount}>{amount}</Typography.HeadlineOneBold>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutralUtility.white },
  content: { rowGap: 32, paddingBottom: spacing.spaceEight },
  total: {
    flexDirection: 'row',
    marginHorizontal: spacing.spaceFive,
    paddingTop: spacing.spaceFive,
    borderTopWidth: 1,
    borderTopColor: colors.neutral.black200,
  },
  totalTitle: { flex: 2 },
  amount: { flex: 1, textAlign: 'right' },
});
