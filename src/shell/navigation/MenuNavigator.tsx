import { CardStyleInterpolators, createStackNavigator, TransitionSpecs } from '@react-navigation/stack';
import { ScreenNames } from '#/foundation/settings/screenNames';
import type { Routes } from '#/navigation/routes';
import customerSelectors from '#/state/customerSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { fullScreen } from './fullScreen';
import { ItemModal } from './ItemModal';
import { inBoundary } from './ScreenBoundary';

const Stack = createStackNavigator<Routes['MenuNavigator']>();

/** All screens from the menu to the checkout. */
export function MenuNavigator() {
  const isGuest = useAppSelector(customerSelectors.isGuestSelector);
  return (
    <Stack.Navigator initialRouteName={ScreenNames.Menu} screenOptions={fullScreen} screenLayout={inBoundary}>
      <Stack.Group>
        <Stack.Screen
          name={ScreenNames.Menu}
          getComponent={() => require('#/features/menu/MenuScreen').MenuScreen}
          options={{ gestureEnabled: false }}
        />
        <Stack.Screen
          name={ScreenNames.PizzaBuilder}
          getComponent={() => require('#/features/pizza-builder/PizzaBuilderScreen').PizzaBuilderScreen}
        />
        <Stack.Screen
          name={ScreenNames.PizzaScreen}
          getComponent={() => require('#/features/menu/pizzas/PizzaScreen').PizzaScreen}
        />
        <Stack.Screen
          name={ScreenNames.ProductCategoryScreen}
          getComponent={() => require('#/features/menu/category/ProductCategoryScreen').ProductCategoryScreen}
        />
        <Stack.Screen
          name={ScreenNames.LineupScreen}
          getComponent={() => require('#/features/deals/lineup/LineupScreen').LineupScreen}
        />
        <Stack.Screen
          name={ScreenNames.DealPizzaScreen}
          getComponent={() => require('#/features/deals/steps/DealPizzaScreen').DealPizzaScreen}
        />
        <Stack.Screen
          name={ScreenNames.DealProductScreen}
          getComponent={() => require('#/features/deals/steps/DealProductScreen').DealProductScreen}
        />
        <Stack.Screen
          name={ScreenNames.VellRewards}
          getComponent={() => require('#/features/loyalty/VellRewardsRoute').VellRewardsRoute}
          options={{ presentation: 'modal' }}
        />
        <Stack.Screen
          name={ScreenNames.DealsScreen}
          getComponent={() => require('#/features/deals/list/DealsScreen').DealsScreen}
        />
        <Stack.Screen
          name={ScreenNames.MultiStepDealScreen}
          getComponent={() => require('#/features/deals/builder/MultiStepDealScreen').MultiStepDealScreen}
        />
        <Stack.Screen
          name={ScreenNames.CartScreen}
          getComponent={() => require('#/features/cart/CartScreen').CartScreenWithProviders}
          options={slidesUp}
        />
        <Stack.Screen
          name={ScreenNames.WingsScreen}
          getComponent={() => require('#/features/wings/WingsBuilderScreen').WingBuilderScreen}
        />
        <Stack.Screen
          name={ScreenNames.CheckoutScreen}
          // Closes when a guest signs in, because the payment session and the card in it belong to the guest.
          navigationKey={isGuest ? 'guest' : 'member'}
          getComponent={() => require('#/features/checkout/CheckoutScreen').CheckoutScreen}
        />
      </Stack.Group>
      <Stack.Group screenOptions={{ presentation: 'modal' }}>
        <Stack.Screen name={ScreenNames.ItemModal} component={ItemModal} />
        <Stack.Screen
          name={ScreenNames.Inbox}
          getComponent={() => require('#/features/loyalty/inbox/Inbox').Inbox}
        />
      </Stack.Group>
      <Stack.Group screenOptions={revealed}>
        <Stack.Screen
          name={ScreenNames.PizzaInterstitialModal}
          getComponent={() =>
            require('#/features/pizza-builder/quick-view/PizzaInterstitialModal').PizzaInterstitialModal
          }
        />
        <Stack.Screen
          name={ScreenNames.ProductInterstitialModal}
          getComponent={() =>
            require('#/features/product-options/ProductInterstitialModal').ProductIntersitialModal
          }
        />
      </Stack.Group>
    </Stack.Navigator>
  );
}

const slidesUp = {
  gestureEnabled: true,
  gestureDirection: 'vertical',
  cardStyleInterpolator: CardStyleInterpolators.forVerticalIOS,
} as const;

/** A popup over the screen below, which stays visible. */
const revealed = {
  presentation: 'transparentModal',
  gestureEnabled: false,
  gestureDirection: 'vertical',
  cardStyleInterpolator: CardStyleInterpolators.forRevealFromBottomAndroid,
  transitionSpec: {
    open: TransitionSpecs.RevealFromBottomAndroidSpec,
    close: TransitionSpecs.RevealFromBottomAndroidSpec,
  },
} as const;
