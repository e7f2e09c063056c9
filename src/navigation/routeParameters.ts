import type {
  CartItem,
  DealStep,
  MenuCategory,
  MenuProduct,
  PastOrder,
  PizzaBuilderState,
  PromotionDefinitionFilter,
  WingBuilderState,
} from 'client-core';
import type { UpdateModes } from '#/features/builder-parts/UpdateModes';

/** Which default options of a pizza are sold out; the key of a builder section is its `componentId` and "s". */
export type OosWarnings = Record<
  'cheeses' | 'flavors' | 'meats' | 'crusts' | 'other' | 'sauces' | 'sizes' | 'veggies',
  boolean
>;

export type PizzaBuilderParams = {
  /** The pizza or melt; inside a deal, the step's recipe. */
  itemId: string;
  /** The line being edited: a pizza's, or that of the deal whose step is filled. */
  cartItemId?: string;
  /** Makes the builder fill a step of a deal. */
  dealStep?: DealStep;
  /** 0 when absent. */
  dealStepIndex?: number;
  dealId?: string;
  dealName?: string;
  /** The pizza chosen for the step before. */
  dealPizzaBuilderState?: PizzaBuilderState;
  /** The slice holds the pizza already, so nothing is loaded. */
  fromInterstitial?: boolean;
  promotionDefinition?: PromotionDefinitionFilter;
  lineupItem?: MenuProduct;
  defaults?: PizzaDefaults;
  /** Not read, nor is the next: the loaded pizza tells both. */
  oosDefaults?: Partial<OosWarnings>;
  isMelt?: boolean;
};

/** What a pizza starts with in place of the menu's own size and crust. */
export type PizzaDefaults = { sizeId: string; crustId?: string };

/** The deal step that a quick view fills. */
export type DealInfo = {
  dealId: string;
  dealName: string;
  dealStep: DealStep;
  dealStepIndex: number;
  isMultiStepDeal: boolean;
};

export type PizzaInterstitialModalParams = {
  itemId: string;
  isMelt?: boolean;
  dealInfo?: DealInfo;
  lineupItem?: MenuProduct;
  defaults?: PizzaDefaults;
  /** The line of the deal being edited. */
  cartItemId?: string;
  onClose?: () => void;
};

export type MultiStepDealScreenParams = {
  itemId: string;
  /** Any but `updateDeal` adds the deal to the cart. */
  updateMode?: UpdateModes;
  cartItemId?: string;
};

/** Of `DealPizzaScreen` and `DealProductScreen`. */
export type DealStepScreenParams = {
  dealStep: DealStep;
  dealStepIndex: number;
  dealId: string;
  dealName: string;
  isMultiStepDeal: boolean;
  /** `DealProductScreen` only: the step mixes wings and other products. */
  isComboDeal?: boolean;
  /** The line of the deal being edited. */
  cartItemId?: string;
};

/** Without any, the screen shows the store's lineup. */
export type LineupScreenParams = {
  /** What is offered under a promotion. */
  categories?: MenuCategory[];
  promotionDefinition?: PromotionDefinitionFilter;
  /** Runs first on every press of a card. */
  callback?: () => void;
};

export type ProductInterstitialModalParams = {
  productId: string;
  /** The menu category that holds the product. */
  category: string;
  onClose?: () => void;
  /** Not read, nor is the next: the loaded product tells both. */
  modifierGroupsToShowAlways?: string[];
  nutritionCopy?: string[];
};

/** Without any, the screen offers all wings and adds to the cart. */
export type WingsScreenParams = {
  /** The step that the wings fill; its first recipe is what is built. */
  dealStep?: DealStep;
  /** 0 when absent. */
  dealStepIndex?: number;
  dealId?: string;
  dealName?: string;
  /** The line being edited. */
  cartItem?: CartItem;
  /** Built in place of the whole wings menu. */
  lineupItem?: MenuProduct;
  promotionDefinition?: PromotionDefinitionFilter;
  /** The wings are all there is to choose, and the whole deal goes into the cart at once. */
  isSingleStepWingDeal?: boolean;
  /** The wings chosen for the step before. */
  dealWingsBuilderState?: WingBuilderState;
  /** The wings were chosen from the products of a step, whose list lies below the screen. */
  isComboDeal?: boolean;
  shouldLogSelectItem?: boolean;
};

export type OrderHistoryDetailsParams = {
  orderData: Pick<PastOrder, 'orderId' | 'store' | 'lineItems' | 'orderTime' | 'recipient' | 'occasion'>;
  /** What the list said of the order: when, and how it went out. */
  details: string;
  formattedAmount: string;
};

export type AccountWebViewParams = {
  title: string;
  /** The page's address. */
  source: string;
  backButtonText: string;
};
