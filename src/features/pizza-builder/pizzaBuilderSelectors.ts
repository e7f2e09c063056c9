import { createSelector } from '@reduxjs/toolkit';
import { type DealStep, ItemTypes, type MenuModifier, SlotKeys } from 'client-core';
import { calculatePizzaUpcharge } from '#/features/builder-parts/calculatePizzaUpcharge';
import { getCrustUpchargeAmount, getSizeUpchargeAmount } from '#/features/builder-parts/dealUpcharges';
import { getFilteredSections } from '#/features/builder-parts/getFilteredSections';
import dealBuilderSelectors from '#/features/deals/dealBuilderSelectors';
import type { RootState } from '#/state/rootState';
import { getCrustsForSize } from './rules/pizzaCrusts';
import { transformPizzaBuilderToSections, transformSauces, transformToppings } from './rules/pizzaSections';
import { getHeaderDescription, getPizzaHeaderTitle } from './rules/pizzaTexts';

type PizzaState = RootState['pizzaBuilder'];

const builderField =
  <Field extends keyof PizzaState['builder']>(field: Field) =>
  (state: RootState) =>
    state.pizzaBuilder.builder[field];

const stateField =
  <Field extends keyof PizzaState>(field: Field) =>
  (state: RootState) =>
    state.pizzaBuilder[field];

const pizzaBuilderIdSelector = builderField('id');
const pizzaBuilderNameSelector = builderField('name');
const sizesAndCrustsSelector = stateField('sizesAndCrusts');
const cheesesSelector = stateField('cheeses');
const saucesSelector = stateField('sauces');
const toppingsSelector = stateField('toppings');
const selectedSizeSelector = stateField('selectedSize');
const selectedCrustSelector = stateField('selectedCrust');
const selectedCheeseSelector = stateField('selectedCheese');
const selectedToppingsSelector = stateField('selectedToppings');

const isMeltSelector = (state: RootState) => state.pizzaBuilder.builder.type === ItemTypes.MELT;

const crustsForSizeSelector = createSelector(
  [sizesAndCrustsSelector, selectedSizeSelector],
  getCrustsForSize,
);
const transformedSaucesSelector = createSelector([saucesSelector], transformSauces);
const transformedToppingsSelector = createSelector([toppingsSelector], transformToppings);

const sectionsSelector = createSelector(
  [
    sizesAndCrustsSelector,
    crustsForSizeSelector,
    transformedSaucesSelector,
    cheesesSelector,
    transformedToppingsSelector,
  ],
  (sizes, crusts, sauces, cheeses, toppings) =>
    transformPizzaBuilderToSections({ sizes, crusts, sauces, cheeses, toppings }),
);

const filteredSectionsSelector = createSelector([sectionsSelector, isMeltSelector], (sections, isMelt) =>
  getFilteredSections(sections, isMelt ? ItemTypes.MELT : ItemTypes.PIZZA),
);

/** Selectors for the pizza or melt being built. Amounts are in cents. */
const pizzaBuilderSelectors = {
  pizzaBuilderSelector: (state: RootState) => state.pizzaBuilder,
  pizzaBuilderBuilderSelector: stateField('builder'),
  pizzaBuilderIdSelector,
  pizzaBuilderNameSelector,
  descriptionSelector: builderField('description'),
  sizesAndCrustsSelector,
  cheesesSelector,
  saucesSelector,
  toppingsSelector,
  selectedSizeSelector,
  selectedCrustSelector,
  selectedSauceSelector: stateField('selectedSauce'),
  selectedCheeseSelector,
  selectedToppingsSelector,
  selectedSizeModifiersSelector: (state: RootState) => selectedSizeSelector(state)?.modifiers,
  maxAllowedSelector: stateField('maxToppingsAllowed'),
  selectedNutritionSelector: stateField('nutrition'),
  priceSelector: stateField('price'),
  quantitySelector: stateField('quantity'),
  isAddToCartLoadingSelector: stateField('isCartLoading'),
  isPriceLoadingSelector: stateField('isPriceLoading'),

  isMeltSelector,
  crustsForSizeSelector,
  transformedSaucesSelector,
  transformedToppingsSelector,
  sectionsSelector,
  /** The sections with a choice, and those with a single option. */
  filteredSectionsSelector,
  hasLockedModifiersSelector: (state: RootState) =>
    filteredSectionsSelector(state).singleItemSections.length > 0,
  /** The names of default toppings that are sold out. */
  outOfStockToppingsSelector: createSelector(
    [toppingsSelector],
    (groups) =>
      new Set(
        groups
          .flatMap(({ modifiers = [] }) => modifiers)
          .filter(({ outOfStock, selected }) => outOfStock && selected)
          .map(({ name }) => name),
      ),
  ),
  selectedToppingsNamesSelector: createSelector([selectedToppingsSelector], (toppings) =>
    toppings.filter(({ outOfStock }) => !outOfStock).map(({ name }) => name),
  ),

  headerTitleSelector: (state: RootState, dealStep?: Pick<DealStep, 'name'>) =>
    getPizzaHeaderTitle({
      isSingleStepDeal: dealBuilderSelectors.isSingleStepDealSelector(state),
      pizzaBuilderName: pizzaBuilderNameSelector(state),
      dealBuilderName: dealBuilderSelectors.nameSelector(state),
      dealStepName: dealStep?.name,
    }),
  headerDescriptionSelector: createSelector(
    [selectedCheeseSelector, selectedToppingsSelector],
    (selectedCheese, selectedToppings) => getHeaderDescription({ selectedCheese, selectedToppings }),
  ),

  /** The price of another topping, in dollars without the dollar sign: "2.00" or "0.00-2.00". */
  toppingUpchargeCopySelector: (state: RootState, areUpchargesShown: boolean): string | null => {
    const ranges = toppingPriceRanges(state);
    if (!ranges?.length) return null;
    const amounts = ranges.map(({ price }) => price?.amount ?? 0);
    const least = Math.min(...amounts);
    const most = Math.max(...amounts);
    if (amounts.length === 1 || (areUpchargesShown && least === 0)) return inDollars(most);
    return `${inDollars(least)}-${inDollars(most)}`;
  },
  /** The number of toppings that the crust's price includes. */
  numberOfIncludedToppingsSelector: (state: RootState) => {
    const ranges = toppingPriceRanges(state);
    return ranges ? ranges.find(({ price }) => !price?.amount)?.rangeEnd : null;
  },

  crustUpchargeSelector: (
    state: RootState,
    crust: MenuModifier,
    dealStep: DealStep | undefined,
    areUpchargesShown: boolean,
  ) =>
    areUpchargesShown && dealStep
      ? getCrustUpchargeAmount(crust, recipeOptions(state, dealStep))
      : crust.price,
  sizeUpchargeSelector: (state: RootState, size: MenuModifier, dealStep?: DealStep) =>
    dealStep ? getSizeUpchargeAmount(size, recipeOptions(state, dealStep)) : size.price,

  /** What the pizza adds to the price of its deal. A topping on one half can result in half a cent. */
  pizzaUpchargeSelector: (state: RootState, isInDeal: boolean, isPricingDynamic: boolean) =>
    isInDeal && isPricingDynamic
      ? calculatePizzaUpcharge(
          selectedCrustSelector(state),
          selectedCheeseSelector(state),
          selectedToppingsSelector(state),
        )
      : 0,
  /** The price of the whole deal with this pizza, times its quantity. */
  pizzaTotalPriceSelector: (
    state: RootState,
    upcharge: number | undefined,
    isInDeal: boolean,
    isPricingDynamic: boolean,
  ) => (isInDeal && isPricingDynamic ? dealBuilderSelectors.dealPriceSelector(state, upcharge) : 0),
};

export default pizzaBuilderSelectors;

const toppingPriceRanges = (state: RootState) =>
  selectedCrustSelector(state)?.upcharges?.find(
    ({ slotCode, weightPriceRanges }) => slotCode === SlotKeys.pizzaToppings && weightPriceRanges,
  )?.weightPriceRanges;

const recipeOptions = (state: RootState, { recipes }: DealStep) =>
  recipes.find(({ id }) => id === pizzaBuilderIdSelector(state))?.options ?? [];

const inDollars = (cents: number) => (cents / 100).toFixed(2);
