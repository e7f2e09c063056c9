import { useNavigation } from '@react-navigation/native';
import { DealBuilderActions } from 'client-core';
import { useEffect, useEffectEvent } from 'react';
import { useOwnScreen } from '#/navigation/useOwnScreen';
import { useScreenExit } from '#/navigation/useScreenExit';
import { useAppStore } from '#/state/storeHooks';

/**
 * For the screens of a deal, which are done with it once it is on its way into the cart: who comes back to one is led out
 * of it, and who opens the deal again starts anew. The builder is emptied when the deal is in, whatever it holds by then.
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
