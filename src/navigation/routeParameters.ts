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

/** Which default options of a pizza are sold out. The keys are the builder sections' `componentId` plus "s". */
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
  /** The pizza is already in the store, so it isn't loaded again. */
  fromInterstitial?: boolean;
  promotionDefinition?: PromotionDefinitionFilter;
  lineupItem?: MenuProduct;
  defaults?: PizzaDefaults;
  /** This and the next one aren't read; the loaded pizza has both. */
  oosDefaults?: Partial<OosWarnings>;
  isMelt?: boolean;
};

/** The size and crust that a pizza starts with instead of the menu's defaults. */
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
  /** With any value except `updateDeal`, the deal is added to the cart. */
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

/** Without parameters, the screen shows the store's lineup. */
export type LineupScreenParams = {
  /** What is offered under a promotion. */
  categories?: MenuCategory[];
  promotionDefinition?: PromotionDefinitionFilter;
  /** Runs at every press of a card, before anything else. */
  callback?: () => void;
};

export type ProductInterstitialModalParams = {
  productId: string;
  /** The menu category that holds the product. */
  category: string;
  onClose?: () => void;
  /** This and the next one aren't read; the loaded product has both. */
  modifierGroupsToShowAlways?: string[];
  nutritionCopy?: string[];
};

/** Without parameters, the screen offers all wings and adds them to the cart. */
export type WingsScreenParams = {
  /** The deal step that the wings are for. Its first recipe is built. */
  dealStep?: DealStep;
  /** 0 when absent. */
  dealStepIndex?: number;
  dealId?: string;
  dealName?: string;
  /** The line being edited. */
  cartItem?: CartItem;
  /** The one product to build, instead of the whole wings menu. */
  lineupItem?: MenuProduct;
  promotionDefinition?: PromotionDefinitionFilter;
  /** The wings are the deal's only choice, so the whole deal is added to the cart at once. */
  isSingleStepWingDeal?: boolean;
  /** The wings chosen for the step before. */
  dealWingsBuilderState?: WingBuilderState;
  /** The wings were chosen from a step's list of products, which is still open below this screen. */
  isComboDeal?: boolean;
  shouldLogSelectItem?: boolean;
};

export type OrderHistoryDetailsParams = {
  orderData: Pick<PastOrder, 'orderId' | 'store' | 'lineItems' | 'orderTime' | 'recipient' | 'occasion'>;
  /** The line that the order history shows: when the order was placed, and its occasion. */
  details: string;
  formattedAmount: string;
};

export type AccountWebViewParams = {
  title: string;
  /** The page's address. */
  source: string;
  backButtonText: string;
};
