import { createSlice } from '@reduxjs/toolkit';
import { atRest, followThunks, plainly } from './builderCases';
import { addDealToCart, editDeal, priceDeal, updateDeal } from './dealBuilderThunks';
import { emptyDealState } from './emptyBuilderStates';
import type { DealBuilderState, DealStepSelection } from '../model/builderState';
import type { DealBuilder } from '../model/deal';

type State = DealBuilderState;

/** The deal being filled, step by step. */
export const dealBuilderSlice = createSlice({
  name: 'dealBuilder',
  initialState: emptyDealState,
  reducers: {
    /** Keeps the customer's choices, because the deal's screen loads the deal again whenever it is shown. */
    setDeal: plainly((state: State, builder: DealBuilder) => ({
      ...state,
      ...(builder.id !== state.builder.id && atRest),
      builder,
      steps: builder.steps,
    })),

    /** `step` is the step's place in the deal. */
    setDealStep: plainly(
      (state: State, { selection, step }: { step: number; selection: DealStepSelection }) => ({
        ...state,
        stepSelections: { ...state.stepSelections, [step]: selection },
      }),
    ),

    clearBuilder: () => emptyDealState,
  },
  extraReducers: (builder) =>
    followThunks(builder, emptyDealState, {
      add: addDealToCart,
      edit: editDeal,
      update: updateDeal,
      price: priceDeal,
    }),
});

export const { actions: DealBuilderActions, reducer: DealBuilderReducer } = dealBuilderSlice;
