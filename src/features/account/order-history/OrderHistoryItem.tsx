import type { PastOrder } from 'client-core';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { formatPrice } from '#/foundation/texts/formatPrice';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { openScreen } from '#/navigation/navigationRef';
import { showToast } from '#/platform/toast';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { Spacer } from '#/ui/Spacer';
import { Typography } from '#/ui/Typography';
import { mediumDate, orderDetails } from './pastOrderTexts';

const texts = appCopy.profile.orderHistory;

/** A summary of a past order, which opens its details. */
export function OrderHistoryItem({ item }: { item: PastOrder }) {
  const { width } = useWindowDimensions();
  const { lineItems = [], orderId } = item;
  const date = mediumDate(item.orderTime);
  return (
    <Animated.View
      entering={FadeIn}
      exiting={FadeOut}
      style={[styles.item, { width }]}
      testID={testIds.orderHistory.renderItem(orderId)}
    >
      <Typography.SmallParagraphBold>{date}</Typography.SmallParagraphBold>
      <Typography.SmallParagraph>{orderDetails(item)}</Typography.SmallParagraph>
      <Spacer height={spacing.spaceTwo} />
      {lineItems.map(({ name }, index) => (
        <Typography.SmallParagraph key={index}>{name}</Typography.SmallParagraph>
      ))}
      <View style={styles.button}>
        <Button
          title={texts.orderDetailsButton}
          buttonType={ButtonType.Secondary}
          smallHeight
          onPress={() => handleNavigateToOrderDetails(item)}
          accessibilityLabel={labels.profile.orderHistory.goToOrderHistory(date)}
          accessibilityHint={hints.profileScreen.orderHistory.goToOrderHistoryDetailsButton}
        />
      </View>
    </Animated.View>
  );
}

function handleNavigateToOrderDetails(order: PastOrder): void {
  const { orderId, store, lineItems, orderTime, recipient, occasion, total } = order;
  if (!store) {
    const { errorFetchingOrderDetails: text1, errorFetchingOrderDetails2: text2 } = texts;
    return showToast({ type: 'errorToast', text1, text2 });
  }
  openScreen(Navigators.AccountNavigator, ScreenNames.OrderHistoryDetails, {
    orderData: { orderId, store, lineItems, orderTime, recipient, occasion },
    details: orderDetails(order),
    formattedAmount: formatPrice(total?.amount),
  });
}

const styles = StyleSheet.create({
  item: {
    paddingVertical: spacing.spaceFour,
    paddingHorizontal: spacing.spaceFive,
    borderBottomWidth: 1,
    borderBottomColor: colors.neutral.black200,
  },
  button: { width: '50%', marginTop: spacing.spaceFour },
});
