import type { MenuProduct } from 'client-core';
import { useEffect, useEffectEvent } from 'react';
import { useAnalytics } from '#/analytics/useAnalytics';
import { analyticsUtils } from '#/foundation/reporting/analyticsUtils';
import { InterstitialWithOptions } from './InterstitialWithOptions';
import { PastaInterstitial } from './PastaInterstitial';
import { useHandleProduct } from './useHandleProduct';

type ProductInterstitialProps = {
  visible: boolean;
  close: () => void;
  item?: MenuProduct;
  /** The product's category. */
  category?: string;
};

/** The popup for adding a product that the screen has already loaded. */
export function ProductInterstitial({ visible, close, item, category }: ProductInterstitialProps) {
  const { logViewItem } = useAnalytics();
  const { handleAddItemToCart, isAddToCartLoading, ...choice } = useHandleProduct(item, category);
  const { setQuantity } = choice;

  const open = useEffectEvent(() => {
    if (!item?.id) return;
    setQuantity(1);
    void logViewItem({ items: [analyticsUtils.transformProductToFirebaseAnalyticsItem(item)] });
  });
  useEffect(() => open(), [item]);

  const isPasta = item?.options.some(({ name }) => name.toLowerCase().includes('pasta'));
  const Popup = isPasta ? PastaInterstitial : InterstitialWithOptions;
  return (
    <Popup
      {...choice}
      visible={visible}
      close={close}
      item={item}
      handleUpdateCart={handleAddItemToCart}
      isLoading={isAddToCartLoading}
    />
  );
}
