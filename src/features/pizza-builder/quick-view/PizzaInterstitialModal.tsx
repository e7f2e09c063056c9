import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnalytics } from '#/analytics/useAnalytics';
import { InterstitialModalSkeletonLoader } from '#/features/builder-parts/InterstitialModalSkeletonLoader';
import { PopupScreen } from '#/features/builder-parts/PopupScreen';
import { PopupSheet } from '#/features/builder-parts/PopupSheet';
import { spacing } from '#/foundation/look/spacing';
import { productPicture } from '#/foundation/products/productPicture';
import { analyticsUtils } from '#/foundation/reporting/analyticsUtils';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { plainText } from '#/foundation/texts/plainText';
import { testIds } from '#/foundation/texts/testIds';
import { openScreen } from '#/navigation/navigationRef';
import type { RouteOf } from '#/navigation/routes';
import { useOwnScreen } from '#/navigation/useOwnScreen';
import { useScreenExit } from '#/navigation/useScreenExit';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { InlineTextButton } from '#/ui/InlineTextButton';
import { QuantityPickerFooter } from '#/ui/QuantityPickerFooter';
import { PizzaInterstitialFooterSkeletonLoaders } from '#/ui/skeletons/PizzaInterstitialFooterSkeletonLoaders';
import { PizzaSummary } from './PizzaSummary';
import { SizePills } from './SizePills';
import { PizzaProblem } from '../PizzaProblem';
import { isSoldOutSelector } from '../rules/stock';
import { usePizzaBuilder } from '../usePizzaBuilder';
import { useShownPizza } from '../useShownPizza';

const ids = testIds.menu.pizzaInterstitial;

/** The quick view of a pizza or melt, to add it unchanged or customize it. */
export function PizzaInterstitialModal() {
  const { itemId } = useRoute<RouteOf<'PizzaInterstitialModal'>>().params;
  return itemId ? <QuickView key={itemId} /> : null;
}

function QuickView() {
  const { params } = useRoute<RouteOf<'PizzaInterstitialModal'>>();
  const { itemId, isMelt = false, dealInfo, cartItemId } = params;
  const pizza = usePizzaBuilder({ itemId, fromModal: true });
  const { selectedSize, builder, price, quantity, isPriceLoading } = pizza.pizzaBuilder;
  const isSoldOut = useShownPizza(isSoldOutSelector);
  const { isOnTop, isOpen, leave } = useOwnScreen();
  const isCustomizing = useRef(false);
  useScreenExit({
    onExit: () => {
      // If another screen is open above, the builder contains its pizza.
      if (!isCustomizing.current && isOnTop()) pizza.clearPizzaBuilder();
    },
  });
  usePromotionReport();

  const close = () => {
    if (!isOpen()) return;
    params.onClose?.();
    leave();
  };
  const add = () =>
    void pizza.handleAddToCart({
      onSettled: (isDone) => {
        // If the cart refuses a deal, this stays open for another try.
        if (isDone || !dealInfo) close();
      },
    });

  const customize = () => {
    // A pizza that is being added is about to be removed from the builder.
    if (pizza.isAddToCartLoading) return;
    isCustomizing.current = true;
    leave();
    const { dealId, dealName, dealStep } = pizza;
    openScreen(Navigators.MenuNavigator, ScreenNames.PizzaBuilder, {
      itemId,
      fromInterstitial: true,
      isMelt,
      defaults: params.defaults,
      ...(dealInfo && { dealId, dealName, dealStep, dealStepIndex: dealInfo.dealStepIndex, cartItemId }),
    });
  };

  const picture = productPicture(builder.id || itemId, isMelt ? '_1125x420.jpg' : '.png');
  const hasProblem = isSoldOut || (pizza.isError && !builder.id);
  // Until this pizza has loaded, the builder may still contain the previous screen's.
  const isLoading = !selectedSize || builder.id !== itemId;
  const isBusy = pizza.isAddToCartLoading || isPriceLoading;

  return (
    <PopupScreen onClose={close}>
      <PopupSheet
        picture={isLoading && !hasProblem ? undefined : picture}
        pictureFit={isMelt ? 'cover' : 'contain'}
        title={isLoading || hasProblem ? undefined : plainText(builder.name)}
        titleTestID={ids.header}
        onClose={close}
        testID={ids.modal}
      >
        {hasProblem ? (
          <View style={styles.problem}>
            <PizzaProblem
              soldOutName={isSoldOut ? builder.name : undefined}
              isRetrying={pizza.isFetching}
              onRetry={() => void pizza.refetch()}
              onLeave={close}
            />
          </View>
        ) : isLoading ? (
          <View style={styles.loading}>
            <InterstitialModalSkeletonLoader />
            <PizzaInterstitialFooterSkeletonLoaders />
          </View>
        ) : (
          <>
            <View style={[styles.content, isMelt && styles.meltContent]}>
              <PizzaSummary isMelt={isMelt} />
              {dealInfo?.isMultiStepDeal && <SizePills dealStep={dealInfo.dealStep} itemId={itemId} />}
              <InlineTextButton
                title={appCopy.menu.pizzaInterstitial.customizeButton}
                large
                onPress={customize}
                testID={testIds.menu.pizzaInterstitialCustomizeButton}
                style={styles.customize}
              />
            </View>
            {dealInfo ? (
              <View style={styles.footer}>
                <Button
                  title={pizza.buttonCopy}
                  buttonType={ButtonType.Primary}
                  smallHeight
                  onPress={add}
                  loading={isBusy}
                  testID={ids.addToCartBtn}
                />
              </View>
            ) : (
              <QuantityPickerFooter
                price={price}
                quantity={quantity}
                increment={pizza.increment}
                decrement={pizza.decrement}
                addToCart={add}
                maxQuantity={10}
                loading={isBusy}
                disabled={pizza.isAddToCartLoading}
                buttonText={pizza.buttonCopy}
              />
            )}
          </>
        )}
      </PopupSheet>
    </PopupScreen>
  );
}

/** Reports the lineup product that led here. */
function usePromotionReport(): void {
  const { lineupItem } = useRoute<RouteOf<'PizzaInterstitialModal'>>().params;
  const { logViewPromotion } = useAnalytics();
  const report = useEffectEvent(() => {
    if (!lineupItem) return;
    void logViewPromotion({
      items: [analyticsUtils.transformProductToFirebaseAnalyticsItem(lineupItem)],
      promotion_id: lineupItem.id,
      promotion_name: lineupItem.name,
    });
  });
  useEffect(() => report(), [lineupItem]);
}

const styles = StyleSheet.create({
  content: { width: '100%', paddingHorizontal: 30 },
  meltContent: { paddingBottom: spacing.spaceFive },
  customize: { alignSelf: 'center', marginVertical: spacing.spaceFive },
  footer: { width: '100%', paddingVertical: spacing.spaceThree, paddingHorizontal: spacing.spaceFive },
  problem: { paddingTop: 100 },
  loading: { width: '100%', height: 350, paddingTop: 100, alignItems: 'center', rowGap: 34 },
});
