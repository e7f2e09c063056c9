import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ApplePayButton } from 'wallet-pay-bridge';
import { useAnalytics } from '#/analytics/useAnalytics';
import { CartSummarySection } from '#/features/cart/summary/CartSummarySection';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { osType } from '#/foundation/osType';
import { analyticsUtils } from '#/foundation/reporting/analyticsUtils';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { stringUtils } from '#/foundation/texts/stringUtils';
import { testIds } from '#/foundation/texts/testIds';
import { openScreen } from '#/navigation/navigationRef';
import { useStatusBar } from '#/navigation/useStatusBar';
import { useDecision } from '#/platform/experiments';
import { quietly } from '#/platform/quietly';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { DoubleTapCatcher } from '#/ui/DoubleTapCatcher';
import { CheckoutHeader } from './CheckoutHeader';
import { ContactInfoSection } from './contact/ContactInfoSection';
import { DeliveryCarryoutCheckoutSection } from './DeliveryCarryoutCheckoutSection';
import { OrderReviewSection } from './OrderReviewSection';
import { PaymentMethodSection } from './payment/PaymentMethodSection';
import { TipSection } from './tip/TipSection';
import { useCheckoutModal } from './useCheckoutModal';

type Checkout = Omit<ReturnType<typeof useCheckoutModal>, 'korvuFormRef' | 'scrollViewRef'>;

/** The checkout: a last look at the order, contact details, payment and the button that places the order. */
export function CheckoutScreen() {
  const { korvuFormRef, scrollViewRef, ...checkout } = useCheckoutModal();
  const { bottom } = useSafeAreaInsets();
  const blockY = useRef(0);
  const totalWithoutTip = useAppSelector(orderSelectors.cartTotalWithoutTipSelector);
  useStatusBar({ mode: 'dark' });
  useLeaving(checkout.dropGiftCard);
  useCheckoutReports(checkout);

  return (
    <KeyboardAvoidingView behavior={osType.isIos() ? 'padding' : 'height'} style={styles.screen}>
      <CheckoutHeader />
      <ScrollView ref={scrollViewRef} keyboardShouldPersistTaps="handled" style={styles.page}>
        <DeliveryCarryoutCheckoutSection {...checkout} />
        <View
          onLayout={({ nativeEvent }) => {
            blockY.current = nativeEvent.layout.y;
          }}
          style={[styles.block, { paddingBottom: bottom + spacing.spaceFive }]}
        >
          <OrderReviewSection items={checkout.cartItems} />
          <View style={styles.divider} />
          <ContactInfoSection {...checkout} promoEmailOptIn={checkout.promoEmailOptin} />
          <PaymentMethodSection
            {...checkout}
            paymentRef={korvuFormRef}
            onPaymentMethodSelect={checkout.handleOnPaymentMethodPress}
            onLayout={({ nativeEvent }) => checkout.setPaymentMethodY(blockY.current + nativeEvent.layout.y)}
          />
          <TipSection {...checkout} totalWithoutTip={totalWithoutTip} />
          {checkout.cartItems && <CartSummarySection isUpdateTipLoading={checkout.isUpdateTipLoading} />}
          <PlaceOrderButton {...checkout} />
        </View>
      </ScrollView>
      {/* Another way to pay and a refused order move the page, and a double tap would place an order or choose a tip. */}
      <DoubleTapCatcher
        key={[
          checkout.selectedPaymentMethod,
          checkout.appliedGiftCard.lastFour,
          checkout.isPlaceOrderLoading,
        ].join()}
      />
    </KeyboardAvoidingView>
  );
}

function PlaceOrderButton({
  cartItems,
  handleCheckoutButton,
  isGettingReady,
  isPlaceOrderLoading,
  isUpdateTipLoading,
  showApplePayCheckoutButton,
}: Checkout) {
  const { width } = useWindowDimensions();
  const { formattedTotal } = useAppSelector(orderSelectors.checkoutSummaryDataSelector);
  if (showApplePayCheckoutButton) {
    return (
      <ApplePayButton
        appleButtonStyle="black"
        onPress={handleCheckoutButton}
        testID="ApplePayButton"
        style={{ alignSelf: 'center', width: width - 2 * spacing.spaceFive, height: 60 }}
      />
    );
  }
  if (!cartItems?.length && !isPlaceOrderLoading) {
    return (
      <Button
        title={appCopy.cart.goToMenu}
        buttonType={ButtonType.Saucy}
        onPress={() => openScreen(Navigators.MenuNavigator, ScreenNames.Menu)}
      />
    );
  }
  return (
    <Button
      title={isUpdateTipLoading ? 'Place Order' : `${formattedTotal} - Place Order`}
      buttonType={ButtonType.Saucy}
      onPress={handleCheckoutButton}
      loading={isPlaceOrderLoading || isGettingReady}
      disabled={isUpdateTipLoading}
      accessibilityLabel={labels.checkoutScreen.placeOrderButton(formattedTotal)}
      accessibilityHint={hints.checkoutScreen.placeOrderButton(formattedTotal)}
      testID={testIds.checkout.placeOrderButton}
    />
  );
}

/** Runs `onLeave` when the screen loses focus or is closed. Closing it sends no blur event, but unmounts the effect. */
function useLeaving(onLeave: () => void) {
  const isFocused = useIsFocused();
  const leave = useEffectEvent(onLeave);
  useEffect(() => (isFocused ? () => leave() : undefined), [isFocused]);
}

function useCheckoutReports({ cartItems = [], cartSubtotal = 0 }: Checkout) {
  // Requesting the decision is all that this A/A test needs.
  useDecision(osType.isIos() ? featureFlags.checkoutAATestIOS : featureFlags.checkoutAATestAndroid);

  const { logBeginCheckout } = useAnalytics();
  const items = cartItems.map(analyticsUtils.transformCartItemToFirebaseAnalyticsItem);
  const report = useEffectEvent(() => {
    if (items.length === 0 || cartSubtotal === 0) return;
    const value = stringUtils.divideBy100(cartSubtotal);
    void quietly(() => logBeginCheckout({ currency: 'USD', items, value }));
  });
  // Compares the content, because every reply of the service creates new objects for the same lines.
  const lines = JSON.stringify(items);
  useEffect(() => report(), [lines, cartSubtotal]);
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutralUtility.white },
  page: { flex: 1 },
  block: {
    rowGap: spacing.spaceFive,
    paddingTop: spacing.spaceFive,
    paddingHorizontal: spacing.spaceFive,
    backgroundColor: colors.neutralUtility.white,
  },
  divider: { height: 1, backgroundColor: colors.neutral.black200 },
});
