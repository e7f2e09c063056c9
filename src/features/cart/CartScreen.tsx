import { useEffect } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { getOptimizelyInstance } from '#/foundation/settings/getOptimizelyInstance';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { useDisableBackGesture } from '#/navigation/useDisableBackGesture';
import { recordEvent } from '#/platform/marketing';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { DoubleTapCatcher } from '#/ui/DoubleTapCatcher';
import { ScreenHeader } from '#/ui/ScreenHeader';
import { Spacer } from '#/ui/Spacer';
import { DeliveryCarryoutSection } from './address/DeliveryCarryoutSection';
import { ProvideCartScreenController, useCartScreenController } from './CartScreenProvider';
import { BlockScheduleAheadStickyFooter } from './footers/BlockScheduleAheadStickyFooter';
import { DeliveryMinimumFooter } from './footers/DeliveryMinimumFooter';
import { PromptScheduleAheadFooter } from './footers/PromptScheduleAheadFooter';
import { YourOrderSection } from './lines/YourOrderSection';
import { ApplyPromoCodeSection } from './promo-codes/ApplyPromoCodeSection';
import { RecommendedForYouSection } from './recommended/RecommendedForYouSection';
import { SchedulingBottomSheet } from './schedule/SchedulingBottomSheet';
import { CartSummarySection } from './summary/CartSummarySection';

export function CartScreenWithProviders() {
  return (
    <ProvideCartScreenController key="CartScreen">
      <CartScreen />
    </ProvideCartScreenController>
  );
}

export default CartScreenWithProviders;

/** The cart: the whole order, and the next step that is currently possible. */
export function CartScreen() {
  useDisableBackGesture();
  useEffect(() => recordEvent('cart_screen_visited'), []);
  const { cart, isLoading, showScheduleForLater } = useCartScreenController();
  const canSchedule = !getOptimizelyInstance.isFeatureEnabled(featureFlags.scheduleAheadDisabled);

  return (
    <View style={styles.screen}>
      <ScreenHeader title="CART" />
      {isLoading ? (
        <CustomSpinner size="large" style={styles.loader} testID={testIds.cart.cartScreenLoader} />
      ) : (
        <Order />
      )}
      {showScheduleForLater && canSchedule && (
        <View style={styles.backdrop} testID={testIds.cart.schedulingBottomSheet.schedulingBackDrop}>
          <SchedulingBottomSheet />
        </View>
      )}
      {/* Below a line or code that was removed, everything moves up. */}
      <DoubleTapCatcher
        key={[cart?.items, cart?.appliedPromotions, cart?.warnings].map((list) => list?.length).join()}
      />
    </View>
  );
}

function Order() {
  const { bottom } = useSafeAreaInsets();
  const controller = useCartScreenController();
  const { cart, cartHasItems, hasMetDeliveryMinimum, isCheckoutPossible, isScheduleLoading } = controller;
  const { shouldPromptScheduleAhead } = controller;
  const canCheckOut =
    cartHasItems && isCheckoutPossible && !shouldPromptScheduleAhead && hasMetDeliveryMinimum;

  return (
    <>
      <KeyboardAvoidingView behavior="padding" style={styles.scroll}>
        <ScrollView
          style={styles.scroll}
          contentContainerStyle={[styles.content, controller.cartWrapperContentContainerStyle]}
          keyboardShouldPersistTaps="handled"
          testID={testIds.cart.cartWrapperScrollView}
        >
          <DeliveryCarryoutSection />
          <YourOrderSection />
          <RecommendedForYouSection />
          <ApplyPromoCodeSection />
          {cartHasItems && (
            <View style={styles.inset}>
              <CartSummarySection isUpdateTipLoading={controller.isUpdateTipLoading} />
            </View>
          )}
          <Spacer height={spacing.spaceSeven} />
          {canCheckOut && (
            <Button
              title="Checkout"
              buttonType={ButtonType.Saucy}
              loading={isScheduleLoading}
              disabled={isScheduleLoading}
              onPress={controller.handleCheckoutPress}
              containerStyle={[styles.inset, { paddingBottom: bottom }]}
              accessibilityLabel={labels.menuScreen.checkoutButton}
              accessibilityHint={hints.menu.checkoutButton}
              testID="CheckoutButton"
            />
          )}
          {isCheckoutPossible && shouldPromptScheduleAhead && (
            <PromptScheduleAheadFooter
              isLoading={isScheduleLoading}
              onPress={() => controller.setShowScheduleForLater(true)}
            />
          )}
        </ScrollView>
      </KeyboardAvoidingView>
      {!hasMetDeliveryMinimum && (
        <DeliveryMinimumFooter remainingSubtotal={controller.remainingSubtotalForMinimum} />
      )}
      {/* Without a cart, as where the next one after an order is late, it isn't known. */}
      {cart && !isCheckoutPossible && <BlockScheduleAheadStickyFooter />}
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutralUtility.white },
  loader: { flex: 1 },
  scroll: { flex: 1 },
  content: { flexGrow: 1 },
  inset: { paddingHorizontal: 25 },
  backdrop: { ...StyleSheet.absoluteFill, zIndex: 2, backgroundColor: colors.transparent.black700 },
});
