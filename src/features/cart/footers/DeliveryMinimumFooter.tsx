import { StyleSheet } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { formatPrice } from '#/foundation/texts/formatPrice';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { openScreen } from '#/navigation/navigationRef';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { CustomButton } from '#/ui/CustomButton';
import { Typography } from '#/ui/Typography';
import { FooterGradient } from './FooterGradient';

/** Shows how much is missing to the delivery minimum. `remainingSubtotal` is that amount as a negative number. */
export function DeliveryMinimumFooter({ remainingSubtotal }: { remainingSubtotal: number }) {
  const minimum = useAppSelector(orderSelectors.deliveryMinimumSelector);
  return (
    <FooterGradient testID="DeliveryMinimumFooter">
      <Typography.LargeParagraph style={styles.text}>
        <Typography.LargeParagraphBold style={styles.text} testID="DeliveryRemainingSubtotal">
          {formatPrice(Math.abs(remainingSubtotal))}
        </Typography.LargeParagraphBold>
        {` left until you reach the ${formatPrice(minimum)} minimum for Delivery!`}
      </Typography.LargeParagraph>
      <CustomButton
        buttonText={appCopy.cart.addMoreFood}
        onPress={() => openScreen(Navigators.MenuNavigator, ScreenNames.Menu)}
        color={colors.neutralUtility.white}
        textColor={colors.primary.red700}
        width={230}
        height={34}
        accessibilityLabel={labels.checkout.addMoreFoodButton}
        accessibilityHint={hints.checkout.addMoreFoodButton}
      />
    </FooterGradient>
  );
}

export default DeliveryMinimumFooter;

const styles = StyleSheet.create({ text: { color: colors.neutralUtility.white, textAlign: 'center' } });
