import { useNavigation } from '@react-navigation/native';
import type { CartItem, DealBuilder } from 'client-core';
import { useState } from 'react';
import { useCustomDispatch } from '#/state/storeHooks';
import { isOneProduct } from '../dealDestination';
import { beginDealPress, loadDeal } from '../dealPress';
import { useDealBuilderActions } from '../useDealBuilderActions';
import { useOpenDeal } from './useOpenDeal';

type PressedDeal = {
  deal: DealBuilder;
  /** The line of the cart that is being changed. */
  line?: CartItem;
};

/** Opens deals where they are built. One of a single product is chosen over the screen that it was pressed on. */
export function useDealPress() {
  const dispatch = useCustomDispatch();
  const navigation = useNavigation();
  const openDeal = useOpenDeal();
  const { handleSetDeal } = useDealBuilderActions();
  const [loadingDealId, setLoadingDealId] = useState<string>();
  const [oneProductDeal, setOneProductDeal] = useState<PressedDeal>();

  const pressDeal = async (dealId: string, line?: CartItem): Promise<void> => {
    const isLastPress = beginDealPress();
    setLoadingDealId(dealId);
    const deal = await dispatch(loadDeal(dealId));
    setLoadingDealId((current) => (current === dealId ? undefined : current));
    // Whoever has gone elsewhere meanwhile, or to another deal, stays there.
    if (!deal || !isLastPress() || !navigation.isFocused()) return;
    if (!isOneProduct(deal)) return openDeal(deal, line);
    void handleSetDeal(deal);
    setOneProductDeal({ deal, line });
  };

  return {
    pressDeal,
    loadingDealId,
    /** For `OneProductDeal`. */
    oneProductDeal: { ...oneProductDeal, close: () => setOneProductDeal(undefined) },
  };
}
