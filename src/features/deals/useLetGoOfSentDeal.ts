import { useNavigation } from '@react-navigation/native';
import { DealBuilderActions } from 'client-core';
import { useEffect, useEffectEvent } from 'react';
import { useOwnScreen } from '#/navigation/useOwnScreen';
import { useScreenExit } from '#/navigation/useScreenExit';
import { useAppStore } from '#/state/storeHooks';

/**
 * For the screens of a deal, which have no more use once the deal is being added to the cart: a customer who comes back
 * to one is led out of it, and one who opens the deal again starts afresh. (The builder is emptied when the deal has
 * been added, whatever it holds by then.)
 */
export function useLetGoOfSentDeal(dealId: string | undefined): void {
  const navigation = useNavigation();
  const { dispatch, getState } = useAppStore();
  const { leave } = useOwnScreen();
  const isSent = () => {
    const { builder, isCartLoading } = getState().dealBuilder;
    return isCartLoading && builder.id === dealId;
  };

  const comeBack = useEffectEvent(() => {
    if (isSent()) leave();
  });
  useEffect(() => navigation.addListener('focus', () => comeBack()), [navigation]);
  useScreenExit({
    onExit: () => {
      if (isSent()) dispatch(DealBuilderActions.clearBuilder());
    },
  });
}
