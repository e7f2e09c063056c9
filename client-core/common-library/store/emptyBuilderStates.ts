import type { DealBuilderState, PizzaBuilderState, WingBuilderState } from '../model/builderState';
import { EmptyDealBuilder, EmptyPizzaBuilder } from '../model/domainEnums';

/* The states of the builders while nothing is being built. */

export const emptyPizzaState: PizzaBuilderState = {
  builder: EmptyPizzaBuilder,
  sizesAndCrusts: [],
  cheeses: [],
  sauces: [],
  toppings: [],
  selectedSize: null,
  selectedCrust: null,
  selectedCheese: null,
  selectedSauce: null,
  selectedToppings: [],
  maxToppingsAllowed: null,
  glutenFree: false,
  nutrition: '',
  price: 0,
  quantity: 1,
  specialInstructions: '',
  isCartLoading: false,
  isPriceLoading: false,
  type: 'PIZZA',
};

export const emptyWingState: WingBuilderState = {
  builder: { wings: [], dips: [] },
  wings: [],
  dips: [],
  dipsNutrition: [],
  selectedWings: null,
  selectedSize: null,
  selectedSauce: null,
  selectedAdditionalOption: null,
  selectedDips: [],
  nutrition: '',
  price: 0,
  quantity: 1,
  isCartLoading: false,
  isPriceLoading: false,
  type: 'WINGS',
};

export const emptyDealState: DealBuilderState = {
  builder: EmptyDealBuilder,
  steps: [],
  stepSelections: {},
  price: 0,
  quantity: 1,
  isCartLoading: false,
  isPriceLoading: false,
  type: 'DISCOUNT',
};
