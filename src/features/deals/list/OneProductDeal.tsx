import type { CartItem, DealBuilder, MenuProduct } from 'client-core';
import { DealProductInterstitialModal } from '../steps/DealProductInterstitialModal';
import { useDealBuilderActions } from '../useDealBuilderActions';
import { useFillOnlyStep } from '../useFillOnlyStep';

export type OneProductDealProps = {
  /** The popup is open while this is set. */
  deal?: DealBuilder;
  /** The cart line to change, and its current product. */
  line?: CartItem;
  choice?: MenuProduct;
  close: () => void;
};

/** A popup for a deal with a single product, which is added to the cart directly. */
export function OneProductDeal({ deal, line, choice, close }: OneProductDealProps) {
  const { isSending, fillOnlyStep } = useFillOnlyStep();
  const { handleClearDealBuilder } = useDealBuilderActions();
  const leave = () => {
    // Like the screens of a deal: a customer who opens it again starts afresh.
    if (isSending) handleClearDealBuilder();
    close();
  };

  return (
    <DealProductInterstitialModal
      visible={Boolean(deal)}
      item={choice ?? deal?.steps[0]?.recipes[0]}
      loading={isSending}
      close={leave}
      onDealPress={(item, selectedOptions) =>
        void fillOnlyStep({
          selection: { ...item, selectedOptions },
          cartItemId: line?.cartItemId,
        }).finally(close)
      }
    />
  );
}
