import type { OrderStatusResponse } from 'client-core';
import { StyleSheet, View } from 'react-native';
import { testIds } from '#/foundation/texts/testIds';
import { Typography } from '#/ui/Typography';

/** The ordered items. */
export function OrderItemDetails({ orderData }: { orderData: OrderStatusResponse }) {
  const { orderItemDescription = [], orderItemQuantity = [] } = orderData;
  return (
    <View style={styles.list} testID={testIds.menu.orderConfirmationActionSheet.orderItems}>
      {orderItemDescription.map((description, index) => (
        // Includes the index, because the same item can be listed twice.
        <View key={`${index} ${description}`} style={styles.row}>
          <Typography.HeaderFive style={styles.quantity}>{orderItemQuantity[index]}</Typography.HeaderFive>
          <Typography.SmallParagraph style={styles.description}>{description}</Typography.SmallParagraph>
        </View>
      ))}
    </View>
  );
}

export default OrderItemDetails;

const styles = StyleSheet.create({
  list: { marginBottom: 50 },
  row: { flexDirection: 'row', marginBottom: 15, paddingTop: 10, paddingLeft: 40 },
  quantity: { minWidth: 20, fontSize: 18, fontWeight: 'bold', marginRight: 25 },
  description: { flex: 1, fontSize: 18 },
});
