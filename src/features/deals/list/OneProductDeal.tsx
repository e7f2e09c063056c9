import type { CartItem, DealBuilder, MenuProduct } from 'client-core';
import { DealProductInterstitialModal } from '../steps/DealProductInterstitialModal';
import { useFillOnlyStep } from '../useFillOnlyStep';

export type OneProductDealProps = {
  /** Shows while there is one. */
  deal?: DealBuilder;
  /** The line to change, and the product as it was chosen there. */
  line?: CartItem;
  choice?: MenuProduct;
  close: () => void;
};

/** A deal of a single product, chosen in a popup and put into the cart at once. */
export function OneProductDeal({ deal, line, choice, close }: OneProductDealProps) {
  const { isSending, fillOnlyStep } = useFillOnlyStep();
  return (
    <DealProductInterstitialModal
      visible={Boolean(deal)}
      item={choice ?? deal?.steps[0]?.recipes[0]}
      loading={isSending}
      close={close}
      onDealPress={(item, selectedOptions) =>
        void fillOnlyStep({
          selection: { ...item, selectedOptions },
          cartItemId: line?.cartItemId,
        }).finally(close)
      }
    />
  );
}
