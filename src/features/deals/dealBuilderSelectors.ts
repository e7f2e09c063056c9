import { createSelector } from '@reduxjs/toolkit';
import {
  type DealStep,
  type DealStepSelection,
  isPizzaSelection,
  isWingsSelection,
  ItemTypes,
} from 'client-core';
import { shallowEqual } from 'react-redux';
import { calculatePizzaUpcharge } from '#/features/builder-parts/calculatePizzaUpcharge';
import { getWingsSizeUpcharge } from '#/features/builder-parts/getWingsSizeUpcharge';
import { getUpdateMode } from '#/features/builder-parts/UpdateModes';
import { getMenuProductUpcharge } from '#/foundation/products/productUtils';
import type { RootState } from '#/state/rootState';
import { DealBuilderSectionTitles } from './DealBuilderSectionTitles';

/** A row of the multi-step deal screen. */
export type DealBuilderSectionItem = DealStep & {
  /** The step's index in the deal, which is also the key of its selection. */
  originalIndex: number;
  sectionTitle: DealBuilderSectionTitles;
  dealBuilderId: string;
  dealBuilderName: string;
};

export type DealBuilderSection = { title: DealBuilderSectionTitles; data: DealBuilderSectionItem[] };

const dealBuilderSelector = (state: RootState) => state.dealBuilder;
const stepsSelector = (state: RootState) => state.dealBuilder.steps;
const stepSelections = (state: RootState) => state.dealBuilder.stepSelections;
const builderID = (state: RootState) => state.dealBuilder.builder.id;
const nameSelector = (state: RootState) => state.dealBuilder.builder.name;
/** The price without upcharges. */
const dealBuilderPrice = (state: RootState) => state.dealBuilder.builder.price;
const isSingleStepDealSelector = (state: RootState) => state.dealBuilder.builder.steps.length === 1;
const quantitySelector = (state: RootState) => state.dealBuilder.quantity || 1;

/** Whether each step is filled. Stays the same object when one choice replaces another, so that no row renders for it. */
const filledStepsSelector = createSelector(
  [stepsSelector, stepSelections],
  (steps, selections) => steps.map((_, index) => Boolean(selections[index])),
  { memoizeOptions: { resultEqualityCheck: shallowEqual } },
);

const dealBuilderSelectors = {
  dealBuilderSelector,
  stepsSelector,
  stepSelections,
  selectedDealBuilderItems: stepSelections,
  builderID,
  nameSelector,
  dealBuilderPrice,
  isSingleStepDealSelector,
  isAddToCartLoadingSelector: (state: RootState) => state.dealBuilder.isCartLoading,

  updateModeSelector: (state: RootState, isDeal?: boolean, isCartItem?: boolean) =>
    getUpdateMode({ isDeal, isCartItem, isSingleStepDeal: isSingleStepDealSelector(state) }),

  dealBuilderSectionsSelector: createSelector(
    [nameSelector, builderID, stepsSelector, filledStepsSelector],
    (dealBuilderName, dealBuilderId, steps, areFilled) => {
      const chosen: DealBuilderSection = { title: DealBuilderSectionTitles.YourSelections, data: [] };
      const open: DealBuilderSection = { title: DealBuilderSectionTitles.KeepBuilding, data: [] };
      steps.forEach((step, originalIndex) => {
        const { title: sectionTitle, data } = areFilled[originalIndex] ? chosen : open;
        data.push({ ...step, originalIndex, sectionTitle, dealBuilderId, dealBuilderName });
      });
      return {
        dealBuilderSections: [chosen, open],
        showSections: chosen.data.length > 0,
        allSelected: open.data.length === 0,
      };
    },
  ),

  /** The price with the current choices, times the quantity, in cents. */
  dealBuilderTotalPriceSelector: createSelector(
    [dealBuilderPrice, stepSelections, quantitySelector],
    (price = 0, selections, quantity) =>
      priceOfSeveral(
        Object.values(selections).reduce((total, selection) => total + upchargeOf(selection), price),
        quantity,
      ),
  ),
  /** The price with the given upcharge per deal, times the quantity, in cents. */
  dealPriceSelector: (state: RootState, upcharge = 0) =>
    priceOfSeveral((dealBuilderPrice(state) ?? 0) + upcharge, quantitySelector(state)),
};

export default dealBuilderSelectors;

/** A topping on one half can result in half a cent, which the cart rounds before it multiplies. */
const priceOfSeveral = (price: number, quantity: number) => Math.round(price) * quantity;

function upchargeOf(selection: DealStepSelection | undefined): number {
  if (!selection) return 0;
  if (isPizzaSelection(selection)) {
    const { selectedCrust, selectedCheese, selectedToppings } = selection;
    return calculatePizzaUpcharge(selectedCrust, selectedCheese, selectedToppings);
  }
  if (isWingsSelection(selection)) return getWingsSizeUpcharge(selection.selectedSize);
  return selection.type === ItemTypes.PRODUCT ? getMenuProductUpcharge(selection) : 0;
}
