import { DiningOccasion } from 'client-core';
import type { ReactNode } from 'react';
import { AccessibilityInfo, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { addressText } from '#/foundation/texts/addressText';
import { appCopy } from '#/foundation/texts/copy';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import type { OrderHistoryDetailsParams } from '#/navigation/routeParameters';
import { useGoBack } from '#/navigation/useGoBack';
import { copyText } from '#/platform/clipboard';
import { showToast } from '#/platform/toast';
import { CloseButton } from '#/ui/CloseButton';
import { Typography } from '#/ui/Typography';
import { ClipboardIcon } from './Clipboard';
import { isDeliveryAddressType } from './isDeliveryAddressType';
import { addressInOneLine, mediumDate } from './pastOrderTexts';

const texts = appCopy.profile.orderHistory;
const ids = testIds.orderHistory.historyDetails;
const names = labels.profile.orderHistory;
const help = hints.profileScreen.orderHistory;

/** The time, customer and address of a past order. */
export function OrderHistoryDetailsHead({ orderData, details }: OrderHistoryDetailsParams) {
  const { goBack } = useGoBack();
  const { top } = useSafeAreaInsets();
  const { lineItems = [], occasion, orderId, orderTime, recipient, store = {} } = orderData;
  const address = recipient?.deliveryAddress;
  return (
    <View style={[styles.head, { paddingTop: top + spacing.spaceFive }]}>
      <CloseButton
        onPress={goBack}
        backgroundColor={colors.primary.red800}
        iconColor={colors.neutralUtility.white}
        label={names.orderDetailsGoBack}
        hint={help.orderHistoryGoBackButton}
        testID={ids.goBackButton}
      />
      <Typography.HeaderOne accessibilityRole="header">{texts.orderDetailsTitle}</Typography.HeaderOne>
      <Section title={mediumDate(orderTime)}>
        <Typography.SmallParagraph>{details}</Typography.SmallParagraph>
      </Section>
      {occasion === DiningOccasion.DELIVERY && isDeliveryAddressType(address) && (
        <Section title={texts.orderDetailsDeliveredTo} testID={ids.deliveryAddressSection}>
          <Typography.SmallParagraph
            testID={ids.deliveryAddress}
            accessibilityLabel={names.deliveryAddressText(addressInOneLine(address))}
            accessibilityHint={help.deliveryAddressText}
          >
            {`${address.address1} \n${addressText(address.city, address.state, address.postalCode)}`}
          </Typography.SmallParagraph>
        </Section>
      )}
      <Section title={texts.orderDetailsStoreInfo}>
        <Typography.SmallParagraph
          testID={ids.storeAddress}
          accessibilityLabel={names.storeAddressText(addressInOneLine(store))}
          accessibilityHint={help.storeAddressText}
        >
          {`${store.address1 ?? ''} \n${addressText(store.city, [store.state, store.postalCode])}`}
        </Typography.SmallParagraph>
      </Section>
      <Section title={texts.orderDetailsOrderNumber}>
        <View style={styles.orderNumber}>
          <Typography.SmallParagraph style={styles.shrinks}>{orderId}</Typography.SmallParagraph>
          <Pressable
            onPress={() => void copyOrderNumber(orderId)}
            accessibilityRole="button"
            accessibilityLabel={names.copyOrderNumberButton}
            accessibilityHint={help.copyOrderNumberButton}
            hitSlop={spacing.spaceThree}
            testID={ids.copyOrderNumberButton}
          >
            <ClipboardIcon color={colors.utilities.blue} />
          </Pressable>
        </View>
      </Section>
      <View style={styles.divider} />
      <Typography.HeaderTwo accessibilityRole="header">
        {texts.orderDetailsYourItems(lineItems.length)}
      </Typography.HeaderTwo>
    </View>
  );
}

type SectionProps = { title: string; testID?: string; children: ReactNode };

const Section = ({ title, testID, children }: SectionProps) => (
  <View testID={testID}>
    <Typography.SmallParagraphBold>{title}</Typography.SmallParagraphBold>
    {children}
  </View>
);

async function copyOrderNumber(orderId: string): Promise<void> {
  await copyText(orderId);
  showToast({
    text1: texts.toastText1(orderId),
    onShow: () => AccessibilityInfo.announceForAccessibility(names.toastA11yAnnounce(orderId)),
  });
}

const styles = StyleSheet.create({
  head: { rowGap: spacing.spaceFive, paddingHorizontal: spacing.spaceFive },
  orderNumber: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  // Less than its one long word.
  shrinks: { flexShrink: 1, minWidth: 0 },
  divider: { height: 1, backgroundColor: colors.neutral.black200 },
});
