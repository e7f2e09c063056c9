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
  /** The cart line that is being changed. */
  line?: CartItem;
};

/** Opens a deal's builder. A deal with a single product opens in a popup over the current screen. */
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
    // Does nothing if the customer has left the screen or pressed another deal in the meantime.
    if (!deal || !isLastPress() || !navigation.isFocused()) return;
    if (!isOneProduct(deal)) return openDeal(deal, line);
    void handleSetDeal(deal, undefined, line?.cartItemId);
    setOneProductDeal({ deal, line });
  };

  return {
    pressDeal,
    loadingDealId,
    /** The props for `OneProductDeal`. A late answer about one deal doesn't close the popup of the next. */
    oneProductDeal: {
      ...oneProductDeal,
      close: () => setOneProductDeal((open) => (open === oneProductDeal ? undefined : open)),
    },
  };
}
