import type { DealBuilder, DealStep } from './deal';
import type { MenuModifier, MenuProduct, PizzaBuilder } from './menu';

export type PizzaBuilderState = {
  /** The pizza as loaded, with every choice it has. */
  builder: PizzaBuilder;
  /** The choices left after the builder's rules: sizes holding their crusts, and groups holding their choices. */
  sizesAndCrusts: MenuModifier[];
  cheeses: MenuModifier[];
  sauces: MenuModifier[];
  toppings: MenuModifier[];
  selectedSize: MenuModifier | null;
  selectedCrust: MenuModifier | null;
  selectedCheese: MenuModifier | null;
  selectedSauce: MenuModifier | null;
  /** At most 10, one for each topping id, each with its `placement`, `portion` and `weightCode`. */
  selectedToppings: MenuModifier[];
  maxToppingsAllowed: number | null;
  glutenFree: boolean;
  nutrition: string;
  /** Cents. */
  price: number;
  quantity: number;
  specialInstructions: string;
  isCartLoading: boolean;
  /** The id of the request that `isCartLoading` waits for. Starting another item clears it. */
  awaitedRequest?: string;
  isPriceLoading: boolean;
  /** Stays "PIZZA" for melts. */
  type: 'PIZZA' | 'MELT';
  /** The cart line that this state edits. */
  cartItemId?: string;
};

/** What the wings builder offers. */
export type WingBuilder = { wings: MenuProduct[]; dips: MenuProduct[] };

export type DipNutrition = {
  id: string;
  imageUrl: string;
  name: string;
  nutrition: string;
  /** Cents. */
  price: number;
};

/** A dip product, or a choice from the dip slot of the wings themselves. */
export type SelectedDip = (MenuProduct | MenuModifier) & { quantity: number; slotCode?: string };

export type WingBuilderState = {
  builder: WingBuilder;
  wings: MenuProduct[];
  dips: MenuProduct[];
  dipsNutrition: DipNutrition[];
  additionalOptions?: MenuModifier[];
  selectedWings: MenuProduct | null;
  selectedSize: MenuModifier | null;
  selectedSauce: MenuModifier | null;
  selectedAdditionalOption: MenuModifier | null;
  selectedDips: SelectedDip[];
  nutrition: string;
  /** Cents. */
  price: number;
  quantity: number;
  isCartLoading: boolean;
  /** The id of the request that `isCartLoading` waits for. Starting another item clears it. */
  awaitedRequest?: string;
  isPriceLoading: boolean;
  type: 'WINGS';
  /** The cart line that this state edits. */
  cartItemId?: string;
};

/**
 * The choice for one deal step. A pizza always has the field `selectedCrust`, and wings `selectedWings`, even if null.
 * `type` doesn't tell, because a recipe filled in automatically can be of type "PIZZA" or "WINGS", too.
 */
export type DealStepSelection = PizzaBuilderState | WingBuilderState | MenuProduct;

export const isPizzaSelection = (selection: DealStepSelection): selection is PizzaBuilderState =>
  'selectedCrust' in selection;

export const isWingsSelection = (selection: DealStepSelection): selection is WingBuilderState =>
  'selectedWings' in selection;

export type DealBuilderState = {
  builder: DealBuilder;
  steps: DealStep[];
  /** By the step's position in `steps`. */
  stepSelections: Record<number, DealStepSelection>;
  /** Cents. */
  price: number;
  quantity: number;
  isCartLoading: boolean;
  /** The id of the request that `isCartLoading` waits for. Starting another item clears it. */
  awaitedRequest?: string;
  isPriceLoading: boolean;
  type: 'DISCOUNT';
  /** The cart line that this state edits. */
  cartItemId?: string;
};
