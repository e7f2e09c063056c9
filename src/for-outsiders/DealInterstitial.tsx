/*
 * Shows one deal in a sheet that slides up, and adds it to the cart with a single press. The
 * parent owns the visibility and the item, and a spinner stands in until the item is there.
 * Pressing the button puts the product into the deal builder and then sends the deal, while the
 * store's loading flag blocks the backdrop and marks the button as busy.
 */
import type { MenuProduct } from 'client-core';
import { useEffect, useEffectEvent } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { useAnalytics } from '#/analytics/useAnalytics';
import dealBuilderSelectors from '#/features/deals/dealBuilderSelectors';
import { useDealBuilderActions } from '#/features/deals/useDealBuilderActions';
import { TranslucentView } from '#/features/product-options/TranslucentView';
import { useHandleProduct } from '#/features/product-options/useHandleProduct';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { analyticsUtils } from '#/foundation/reporting/analyticsUtils';
import { formatPrice } from '#/foundation/texts/formatPrice';
import { RemoteImage } from '#/platform/remoteImage';
import { useAppSelector } from '#/state/storeHooks';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { OverlayHeading } from '#/ui/OverlayHeading';
import { Typography } from '#/ui/Typography';

export type DealInterstitialProps = { visible: boolean; close: () => void; item?: MenuProduct };

/** A deal of one product without anything to choose, with its price on the button. */
export function DealInterstitial({ visible, close, item }: DealInterstitialProps) {
  const { price } = useHandleProduct(item);
  const isSending = useAppSelector(dealBuilderSelectors.isAddToCartLoadingSelector);
  const { handleAddToDeal, handleAddDealToCart, handleClearDealBuilder } = useDealBuilderActions();
  const { logViewItem } = useAnalytics();
  // Kept apart from the effect so that a new logger doesn't cause a second report.
  const report = useEffectEvent((product: MenuProduct) => {
    void logViewItem({ items: [analyticsUtils.transformProductToFirebaseAnalyticsItem(product)] });
  });
  // A view counts only when the sheet is open and its item has loaded, whichever comes last.
  // Opening it again reports again.
  useEffect(() => {
    if (visible && item?.id) report(item);
  }, [visible, item]);

  // The order matters: the product has to fill step 0 before the deal goes to the cart. The sheet
  // closes on failure as well as on success, and the deal builder is emptied in both cases, so
  // that no half-used deal is left for the next one.
  const addDeal = () => {
    handleAddToDeal({ step: 0, selection: item });
    void handleAddDealToCart({ onSuccess: close, onError: close, onSettled: handleClearDealBuilder });
  };

  return (
    <Modal visible={visible} transparent animationType="slide" onRequestClose={close}>
      <TranslucentView close={close} disabled={isSending} />
      {item?.id ? (
        <View style={styles.panel}>
          <RemoteImage
            source={{ uri: item.universalMobileImageURL || item.imageURL }}
            style={styles.picture}
          />
          <OverlayHeading as={Typography.InterstitialTitle}>{item.name}</OverlayHeading>
          <View style={styles.button}>
            <Button
              buttonType={ButtonType.Primary}
              title={`${formatPrice(price)} - Add to Cart`}
              loading={isSending}
              onPress={addDeal}
            />
          </View>
        </View>
      ) : (
        <CustomSpinner size="large" />
      )}
    </Modal>
  );
}

/**
 * The automatic top margin pushes the panel to the bottom of the screen, and the picture's radius
 * of 100 is half of its 200, which makes it round.
 */
const styles = StyleSheet.create({
  panel: {
    marginTop: 'auto',
    alignItems: 'center',
    rowGap: spacing.spaceFive,
    padding: spacing.spaceFive,
    backgroundColor: colors.neutralUtility.white,
  },
  picture: { width: 200, height: 200, borderRadius: 100 },
  button: { width: '80%' },
});
