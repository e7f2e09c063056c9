/*
 * Holds the wings being built: the offer from the menu, the chosen size, sauce and dips, and the
 * quantity. `loadWings` starts each build from the empty state and fills in the defaults, after
 * which the reducers change one choice at a time and keep the nutrition in step with the sauce.
 * The thunks for adding, editing, updating and pricing are followed through `followThunks`. Dips
 * are told apart by id alone, so the list holds each at most once.
 */
import { createSlice } from '@reduxjs/toolkit';
import { followThunks, plainly } from './builderCases';
import { emptyWingState } from './emptyBuilderStates';
import { decrement, increment } from './quantitySteps';
import { addWingsToCart, editWings, priceWings, updateWings } from './wingsBuilderThunks';
import { computeDipsNutrition, computeWingNutrition } from '../menu/computeWingNutrition';
import { applyWingBuilderIncludeRules } from '../menu/rules/builderRules';
import { removeDipsExcludedByVariant } from '../menu/rules/variantExclusions';
import type { SelectedDip, WingBuilder, WingBuilderState } from '../model/builderState';
import { SizeKeys } from '../model/codeMaps';
import { ItemTypes } from '../model/domainEnums';
import type { MenuModifier, MenuProduct, MenuRule } from '../model/menu';

type State = WingBuilderState;
/**
 * The id is enough to find a selected dip, so a product from the menu can be passed as it is.
 */
type Dip = Pick<SelectedDip, 'id'>;

/** The wings being built. Changing a choice doesn't update the price: dispatch `priceWings` afterwards. */
export const wingsBuilderSlice = createSlice({
  name: 'wingBuilder',
  initialState: emptyWingState,
  reducers: {
    setWingBuilder: plainly(loadWings),

    setWings: plainly((state: State, wings: MenuProduct) =>
      wings.id === state.selectedWings?.id
        ? state
        : { ...state, selectedWings: wings, ...defaultChoices(wings) },
    ),

    /** Keeps the sauce if it comes in the new size. */
    setSize: plainly((state: State, selectedSize: MenuModifier): State => {
      // With no sauce chosen there is nothing to look up in the new size.
      if (!state.selectedSauce) return { ...state, selectedSize };
      // If the new size lacks the sauce, this is undefined: the spread below then leaves the old
      // sauce selected, while the nutrition is computed without one. Mild with eight wings stays
      // mild at sixteen, but shows no calories.
      const selectedSauce = sameSauce(state.selectedSauce, selectedSize.modifiers ?? []);
      return {
        ...state,
        selectedSize,
        ...(selectedSauce && { selectedSauce }),
        nutrition: computeWingNutrition(selectedSauce),
      };
    }),

    setSauce: plainly((state: State, selectedSauce: MenuModifier): State => ({
      ...state,
      selectedSauce,
      nutrition: computeWingNutrition(selectedSauce),
    })),

    setAdditionalOption: plainly((state: State, option: MenuModifier | null | undefined) => ({
      ...state,
      selectedAdditionalOption: option ?? null,
    })),

    /** Replaces the same dip if it is already selected. */
    addDip: plainly((state: State, payload: Omit<SelectedDip, 'quantity'> & { quantity?: number }) => {
      // `||` rather than `??` makes a quantity of 0 count as one too, so a dip can't be added with
      // no cups.
      const dip = { ...payload, quantity: payload.quantity || 1 } as SelectedDip;
      const { selectedDips } = state;
      // A dip that is already listed keeps its place, and its quantity is replaced, not summed: 3
      // and then 2 gives 2.
      return {
        ...state,
        selectedDips: selectedDips.some(({ id }) => id === dip.id)
          ? selectedDips.map((other) => (other.id === dip.id ? dip : other))
          : [...selectedDips, dip],
      };
    }),

    removeDip: plainly(withoutDip),

    incrementDipQuantity: plainly((state: State, dip: Dip) => changeDipQuantity(state, dip, increment)),

    decrementDipQuantity: plainly((state: State, dip: Dip) =>
      state.selectedDips.find(({ id }) => id === dip.id)?.quantity === 1
        ? withoutDip(state, dip)
        : changeDipQuantity(state, dip, decrement),
    ),

    incrementQuantity: plainly<State>((state) => ({ ...state, quantity: increment(state.quantity) })),

    decrementQuantity: plainly<State>((state) => ({ ...state, quantity: decrement(state.quantity) })),

    /** Restores the wings of a deal step for editing. */
    editDealWings: plainly((_state: State, payload: { cartItemId?: string; state: State }): State => ({
      ...payload.state,
      cartItemId: payload.cartItemId,
    })),

    clearBuilder: () => emptyWingState,
  },
  extraReducers: (builder) =>
    followThunks(builder, emptyWingState, {
      add: addWingsToCart,
      edit: editWings,
      update: updateWings,
      price: priceWings,
    }),
});

export const { actions: WingBuilderActions, reducer: WingsBuilderReducer } = wingsBuilderSlice;

/** The choices that are allowed with a variant of the wings. */
export function filterAdditionalOptions(variantCode: string, choices: MenuModifier[]): MenuModifier[] {
  // Exclusions are listed by weight code, and a choice is looked up under its own. With `{ NONE:
  // ['8-mild'] }` and the weight code `NONE`, ranch is dropped for `8-mild` and kept for `8-hot`.
  // A choice without a list for its weight code is kept.
  return choices.filter(
    ({ excludedVariants, weightCode = '' }) => !excludedVariants?.[weightCode]?.includes(variantCode),
  );
}

type WingsOffer = { wingBuilder: WingBuilder; includeRules?: MenuRule[]; itemId?: string };

/** Starts over, even if an abandoned edit is still in the builder. */
function loadWings(_state: State, { includeRules, itemId, wingBuilder }: WingsOffer): State {
  // An empty list of rules is still applied. Only when the rules are missing is the offer used
  // unchanged.
  const builder = includeRules ? applyWingBuilderIncludeRules(wingBuilder, includeRules) : wingBuilder;
  // A requested id that isn't offered gives null, not the first wings. The price then falls back
  // to 0 and the size and sauce to null.
  const selectedWings = (itemId ? builder.wings.find(({ id }) => id === itemId) : builder.wings[0]) ?? null;
  const { selectedSauce, selectedSize } = defaultChoices(selectedWings);
  const sauceVariant = selectedSauce?.variantCode ?? '';
  // The first group of options that isn't a size holds the extras, such as the dip cup. They limit
  // both the additional options and the dips.
  const additionalChoices = selectedWings?.options.find(({ id }) => !SizeKeys.has(id))?.modifiers;
  // The empty state is spread first, so whatever isn't set below, such as the quantity, the
  // selected dips and the id of an edited line, loses its old value.
  return {
    ...emptyWingState,
    builder,
    ...(additionalChoices && {
      additionalOptions: filterAdditionalOptions(
        selectedSize?.variantCode || sauceVariant,
        additionalChoices,
      ),
    }),
    dips: additionalChoices
      ? removeDipsExcludedByVariant(sauceVariant, builder.dips, additionalChoices)
      : builder.dips,
    dipsNutrition: computeDipsNutrition(wingBuilder.dips ?? []),
    price: selectedWings?.price ?? 0,
    selectedSauce,
    selectedSize,
    selectedWings,
    wings: builder.wings,
  };
}

/**
 * A sauce has to be marked as selected to count as a default, whereas a size is recognized by its
 * type alone. Either is null if it isn't found.
 */
function defaultChoices(wings: MenuProduct | null): Pick<State, 'selectedSauce' | 'selectedSize'> {
  const choices = wings?.selectedOptions ?? [];
  return {
    selectedSauce: choices.find(({ selected, type }) => type === ItemTypes.MODIFIER && selected) ?? null,
    selectedSize: choices.find(({ type }) => type === ItemTypes.SIZE) ?? null,
  };
}

/** On the legacy service, a sauce's id is a path that contains its size and ends with the sauce's own code. */
function sameSauce({ id }: MenuModifier, sauces: MenuModifier[]): MenuModifier | undefined {
  // An id without a path is the same in each size and has to match exactly.
  if (!id.includes('/modifiers')) return sauces.find((sauce) => sauce.id === id);
  // For `w/modifiers/hot` the code is `hot`, which also occurs in `w16/modifiers/hot`, the same
  // sauce in another size.
  const code = id.split('/modifiers/')[1] ?? '';
  return sauces.find((sauce) => sauce.id.includes(code));
}

function withoutDip(state: State, dip: Dip): State {
  return { ...state, selectedDips: state.selectedDips.filter(({ id }) => id !== dip.id) };
}

/**
 * Gives the matching dip a new quantity and leaves the others as they are. It doesn't remove a
 * dip, so `decrementDipQuantity` handles the last cup before calling this.
 */
function changeDipQuantity(state: State, dip: Dip, change: (quantity: number) => number): State {
  return {
    ...state,
    selectedDips: state.selectedDips.map((other) =>
      other.id === dip.id && other.quantity > 0 ? { ...other, quantity: change(other.quantity) } : other,
    ),
  };
}
