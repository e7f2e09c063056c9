import type { RouteProp } from '@react-navigation/native';
import type { CustomerAddress } from 'client-core';
import type {
  AccountWebViewParams,
  DealStepScreenParams,
  LineupScreenParams,
  MultiStepDealScreenParams,
  OrderHistoryDetailsParams,
  PizzaBuilderParams,
  PizzaInterstitialModalParams,
  ProductInterstitialModalParams,
  WingsScreenParams,
} from './routeParameters';

/** Every stack of the app, its screens, and what each is opened with. */
export type Routes = {
  LandingNavigator: {
    SignIn: undefined;
    Home: undefined;
    DeliveryAddressForm: { deliveryAddress: CustomerAddress };
    AddDeliveryAddress: undefined;
  };
  MenuNavigator: {
    Menu: undefined;
    PizzaBuilder: PizzaBuilderParams;
    PizzaScreen: undefined;
    /** A category's id, or its name as a customer reads it. */
    ProductCategoryScreen: { category: string };
    LineupScreen: LineupScreenParams | undefined;
    DealPizzaScreen: DealStepScreenParams;
    DealProductScreen: DealStepScreenParams;
    VellRewards: undefined;
    DealsScreen: undefined;
    MultiStepDealScreen: MultiStepDealScreenParams;
    WingsScreen: WingsScreenParams | undefined;
    CartScreen: undefined;
    CheckoutScreen: undefined;
    ItemModal: undefined;
    Inbox: undefined;
    PizzaInterstitialModal: PizzaInterstitialModalParams;
    ProductInterstitialModal: ProductInterstitialModalParams;
  };
  AccountNavigator: {
    ProfileScreen: undefined;
    OrderHistory: undefined;
    OrderHistoryDetails: OrderHistoryDetailsParams;
    EditProfile: undefined;
    LegalInfo: undefined;
    /** A link opens it without any. */
    AccountWebView: AccountWebViewParams | undefined;
    Preferences: undefined;
    SavedPaymentMethods: undefined;
    AddCard: undefined;
    CloseAccount: undefined;
    EditPaymentMethod: undefined;
    ChangePassword: { prefillEmail?: string } | undefined;
  };
};

type Screens = Routes['LandingNavigator'] & Routes['MenuNavigator'] & Routes['AccountNavigator'];

/** For `useRoute`: `const { params } = useRoute<RouteOf<'PizzaBuilder'>>()`. */
export type RouteOf<Screen extends keyof Screens> = RouteProp<Screens, Screen>;

/** A screen with its parameters, for code that only decides what to open. */
export type Destination<Stack extends keyof Routes = 'MenuNavigator'> = {
  [Screen in keyof Routes[Stack]]: undefined extends Routes[Stack][Screen]
    ? { screen: Screen; params?: Routes[Stack][Screen] }
    : { screen: Screen; params: Routes[Stack][Screen] };
}[keyof Routes[Stack]];
