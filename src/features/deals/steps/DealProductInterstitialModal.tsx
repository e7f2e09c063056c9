/*
 * Connects the options popup to the state that `useHandleProduct` keeps for the product, and marks
 * it as part of a deal.
 */
import type { MenuModifier, MenuProduct } from 'client-core';
import { InterstitialWithOptions } from '#/features/product-options/InterstitialWithOptions';
import { useHandleProduct } from '#/features/product-options/useHandleProduct';

type DealProductInterstitialModalProps = {
  visible: boolean;
  close: () => void;
  item?: MenuProduct;
  /** The caller is still processing the choice. */
  loading?: boolean;
  /**
   * The options come separately from the product; the callers merge them into it as
   * `selectedOptions`.
   */
  onDealPress: (item: MenuProduct, selected: MenuModifier[]) => void;
};

/** The popup with the options of a deal's product. */
export function DealProductInterstitialModal(props: DealProductInterstitialModalProps) {
  const { visible, close, item, loading = false, onDealPress } = props;
  // These two are taken out because the popup knows them by other names. The rest is spread first,
  // so the props written below it win.
  const { handleAddItemToCart, isAddToCartLoading, ...choice } = useHandleProduct(item);
  return (
    <InterstitialWithOptions
      {...choice}
      isDeal
      visible={visible}
      close={close}
      item={item}
      handleUpdateCart={handleAddItemToCart}
      isLoading={isAddToCartLoading || loading}
      onDealPress={onDealPress}
    />
  );
}
