import { useNavigation } from '@react-navigation/native';
import { UpdateModes } from '#/features/builder-parts/UpdateModes';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { openScreen } from '#/navigation/navigationRef';

const stack = Navigators.MenuNavigator;

type BuiltPart = { dealId?: string; updateMode?: UpdateModes; cartItemId?: string };

/** Opens the next screen after a builder has filled its step of a deal. */
export function useDealNavigation() {
  const navigation = useNavigation();

  return {
    navigate: ({ dealId, updateMode, cartItemId }: BuiltPart): void => {
      if (!dealId) return;
      switch (updateMode) {
        case UpdateModes.addDealToCart:
        case UpdateModes.addToCart: {
          const isFromDeals = navigation
            .getState()
            ?.routes.some(({ name }) => name === ScreenNames.DealsScreen);
          return openScreen(stack, isFromDeals ? ScreenNames.DealsScreen : ScreenNames.Menu);
        }
        case UpdateModes.addToDeal:
        case UpdateModes.updateDeal:
          return openScreen(stack, ScreenNames.MultiStepDealScreen, {
            itemId: dealId,
            cartItemId,
            updateMode,
          });
        case UpdateModes.updateDealInCart:
          return openScreen(stack, ScreenNames.CartScreen);
      }
    },
  };
}
