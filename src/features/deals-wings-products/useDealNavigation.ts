import { useNavigation } from '@react-navigation/native';
import { Navigators, ScreenNames } from '#/foundation/screenNames';
import { openScreen } from '#/shell/navigationRef';
import type { MultiStepDealScreenParams } from './routeParameters';
import { UpdateModes } from './UpdateModes';

type Destination = { dealId?: string; updateMode?: UpdateModes; cartItemId?: string };

/** Leads on from a builder that has done its part of a deal. */
export function useDealNavigation() {
  const navigation = useNavigation();

  return {
    navigate: ({ dealId, updateMode, cartItemId }: Destination): void => {
      if (!dealId) return;
      switch (updateMode) {
        case UpdateModes.addDealToCart:
        case UpdateModes.addToCart: {
          const isFromDeals = navigation
            .getState()
            ?.routes.some(({ name }) => name === ScreenNames.DealsScreen);
          return go(isFromDeals ? ScreenNames.DealsScreen : ScreenNames.Menu);
        }
        case UpdateModes.addToDeal:
        case UpdateModes.updateDeal: {
          const params: MultiStepDealScreenParams = { itemId: dealId, cartItemId, updateMode };
          return go(ScreenNames.MultiStepDealScreen, params);
        }
        case UpdateModes.updateDealInCart:
          return go(ScreenNames.CartScreen);
      }
    },
  };
}

const go = (screen: ScreenNames, params?: object) => openScreen(Navigators.MenuNavigator, screen, params);
