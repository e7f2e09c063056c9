/*
 * Reads the wings builder's slice of the state and derives from it what the screen shows:
 * sections, header texts, nutrition and price. The sections come from the four selections and are
 * then filtered, and the filtered result also tells whether there are locked modifiers. The price
 * starts from the stored one, adds what the dips cost beyond it and multiplies by the quantity,
 * unless a deal sets its own price.
 */
import { createSelector } from '@reduxjs/toolkit';
import {
  computeProductPrice,
  computeWingNutrition,
  ItemTypes,
  type MenuModifier,
  type SelectedDip,
  WeightKeys,
} from 'client-core';
import { getFilteredSections } from '#/features/builder-parts/getFilteredSections';
import { removeSizeFromWingName } from '#/features/builder-parts/removeSizeFromWingName';
import dealBuilderSelectors from '#/features/deals/dealBuilderSelectors';
import type { RootState } from '#/state/rootState';
import { getWingsDipsPrice } from './getWingsDipsPrice';
import { transformWingBuilderToSections } from './wingSections';
import { removeTextOutsideOfNumberFromWingSizeName } from './wingSizes';

const wingBuilderSelector = (state: RootState) => state.wingBuilder;
const selectedWingsSelector = (state: RootState) => state.wingBuilder.selectedWings;
const selectedSizeSelector = (state: RootState) => state.wingBuilder.selectedSize;
const selectedSauceSelector = (state: RootState) => state.wingBuilder.selectedSauce;
const selectedDipsSelector = (state: RootState) => state.wingBuilder.selectedDips;
const priceSelector = (state: RootState) => state.wingBuilder.price;

/**
 * Without chosen wings the name falls back to an empty text, so the header title can still be put
 * together.
 */
const selectedWingNameFormatted = createSelector([selectedWingsSelector], (wings) =>
  removeSizeFromWingName(wings?.name ?? ''),
);

const sectionsSelector = createSelector(
  [selectedWingsSelector, selectedSizeSelector, selectedSauceSelector, selectedDipsSelector],
  (selectedWings, selectedSize, selectedSauce, selectedDips) =>
    transformWingBuilderToSections({ selectedWings, selectedSize, selectedSauce, selectedDips }),
);

const filteredSectionsSelector = createSelector([sectionsSelector], (sections) =>
  getFilteredSections(sections, ItemTypes.WINGS),
);

/** The price of the whole quantity, in cents. */
const ownPriceSelector = createSelector(
  [
    priceSelector,
    selectedDipsSelector,
    selectedSizeSelector,
    selectedSauceSelector,
    (state: RootState) => state.wingBuilder.quantity,
  ],
  (price, dips, size, sauce, quantity) =>
    quantity * dips.reduce((sum, dip) => sum + priceOnTop(dip), price + cupsPrice(dips, size, sauce)),
);

const wingBuilderSelectors = {
  wingBuilderSelector,
  selectedWingsSelector,
  selectedSizeSelector,
  selectedSauceSelector,
  selectedDipsSelector,
  priceSelector,
  selectedWingNameFormatted,
  sectionsSelector,
  filteredSectionsSelector,
  wingsSelector: (state: RootState) => state.wingBuilder.wings,
  wingsBuilderBuilderWings: (state: RootState) => state.wingBuilder.builder.wings,
  imageURLSelector: (state: RootState) => state.wingBuilder.selectedWings?.imageURL,
  universalMobileImageURLSelector: (state: RootState) =>
    state.wingBuilder.selectedWings?.universalMobileImageURL,
  isCartLoadingSelector: (state: RootState) => state.wingBuilder.isCartLoading,
  isPriceLoadingSelector: (state: RootState) => state.wingBuilder.isPriceLoading,
  /** Computed here, because the builder's own text isn't updated when the style changes. */
  nutritionSelector: createSelector([selectedSauceSelector], computeWingNutrition),

  headerTitleSelector: createSelector(
    [selectedSizeSelector, selectedWingNameFormatted],
    (size, name) => `${removeTextOutsideOfNumberFromWingSizeName(size?.name)} ${name}`,
  ),
  headerDescriptionSelector: createSelector([selectedSauceSelector], (sauce) => sauce?.name ?? ''),

  hasLockedModifiersSelector: createSelector(
    [filteredSectionsSelector],
    ({ singleItemSections }) => singleItemSections.length > 0,
  ),

  /** The price that the builder shows. In a deal with several steps, there is none. */
  calculatedPriceSelector: (
    state: RootState,
    isDeal: boolean,
    isSingleStepWingDeal: boolean,
  ): number | undefined => {
    // A wings step of a larger deal has no price of its own to show, so the callers must be able
    // to handle undefined.
    if (isDeal && !isSingleStepWingDeal) return undefined;
    // This is false outside a deal of wings alone. The fallback below uses "||", so a deal price
    // of 0 also gives way to the wings' own price.
    const dealPrice = isSingleStepWingDeal && dealBuilderSelectors.dealPriceSelector(state);
    return dealPrice || ownPriceSelector(state);
  },
};

export default wingBuilderSelectors;

/** The builder's price already includes one cup of each dip that is a product. */
function priceOnTop(dip: SelectedDip): number {
  // Having selectedOptions is what marks a dip as a product. With a builder price of 900 and two
  // such dips at 99, the second one alone is added, which gives 999. Other dips count in full:
  // three at 100 add 300.
  const isCounted = 'selectedOptions' in dip;
  return getWingsDipsPrice(dip) - (isCounted ? getWingsDipsPrice({ ...dip, quantity: 1 }) : 0);
}

/** Dips without their own price cost what the chosen wings charge for them. */
function cupsPrice(dips: SelectedDip[], size: MenuModifier | null, sauce: MenuModifier | null): number {
  // Dips that are products or have a price are skipped, because priceOnTop already counts them.
  // The rest are repeated once per cup, so a quantity of 2 becomes two entries.
  const cups = dips.flatMap((dip) =>
    'selectedOptions' in dip || dip.price
      ? []
      : Array<MenuModifier>(dip.quantity).fill({ ...dip, weightCode: WeightKeys.none }),
  );
  // The charge for cups hangs on the size, so without a size, or without such cups, nothing is
  // added.
  if (!size || cups.length === 0) return 0;
  const wings = sauce ? [size, sauce] : [size];
  // Pricing the wings with and without the cups and subtracting leaves just the cups' share, as
  // the size and sauce are already in the builder's price. Two cups at 75 give 150.
  return computeProductPrice([...wings, ...cups]) - computeProductPrice(wings);
}
