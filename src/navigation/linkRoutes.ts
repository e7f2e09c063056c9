import type { PathConfigMap } from '@react-navigation/native';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';

export const appPrefix = 'brevaro://';

const inUpperCase = (text: string) => text.toUpperCase();

/** Which path opens which screen. */
const screens: PathConfigMap<object> = {
  [Navigators.MenuNavigator]: {
    path: '',
    screens: {
      [ScreenNames.PizzaBuilder]: { path: 'pizzas/:itemId', parse: { itemId: inUpperCase } },
      [ScreenNames.DealsScreen]: 'deals',
      [ScreenNames.MultiStepDealScreen]: { path: 'deals/:itemId', parse: { itemId: inUpperCase } },
      [ScreenNames.PizzaScreen]: 'pizzas',
      [ScreenNames.LineupScreen]: 'lineup',
      [ScreenNames.VellRewards]: 'rewards',
      [ScreenNames.WingsScreen]: 'wings',
      [ScreenNames.ProductCategoryScreen]: 'category/:category',
      [ScreenNames.Inbox]: 'inbox',
      [ScreenNames.CartScreen]: 'cart',
      [ScreenNames.Menu]: 'menu',
    },
  },
  [Navigators.AccountNavigator]: {
    path: 'account',
    screens: {
      [ScreenNames.LegalInfo]: 'legal',
      [ScreenNames.ProfileScreen]: 'profile',
      [ScreenNames.AccountWebView]: 'account',
      [ScreenNames.Preferences]: 'preferences',
      [ScreenNames.CloseAccount]: 'close-account',
    },
  },
  [Navigators.LandingNavigator]: {
    path: 'landing',
    screens: { [ScreenNames.Home]: 'home', [ScreenNames.SignIn]: 'registration' },
  },
  [ScreenNames.FallbackScreen]: '*',
};

export const linkRoutes = { screens };
