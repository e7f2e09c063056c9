import { createSlice } from '@reduxjs/toolkit';
import { atRest, followThunks, plainly } from './builderCases';
import { emptyPizzaState } from './emptyBuilderStates';
import { addPizzaToCart, editPizza, pricePizza, updatePizza } from './pizzaBuilderThunks';
import { decrement, increment } from './quantitySteps';
import { computeNutrition } from '../menu/computeNutrition';
import { applyPizzaBuilderIncludeRules, applyPizzaBuilderRules } from '../menu/rules/builderRules';
import { choicesOnCrust } from '../menu/rules/variantExclusions';
import type { PizzaBuilderState } from '../model/builderState';
import { ItemTypes, Portion } from '../model/domainEnums';
import type { MenuModifier, MenuRule, PizzaBuilder } from '../model/menu';
import { choicesIn } from '../ordering/lines/cartItemToPizza';

type State = PizzaBuilderState;
type Choice = MenuModifier | null | undefined;

/** The maximum number of different toppings on a pizza, even if its crust allows more. */
export const mostToppings = 10;

/** The pizza or melt being built. Changing a choice doesn't update the price: dispatch `pricePizza` afterwards. */
export const pizzaBuilderSlice = createSlice({
  name: 'pizzaBuilder',
  initialState: emptyPizzaState,
  reducers: {
    setPizza: plainly(loadPizza),

    /** Keeps the crust, which may not come in the new size. Dispatch `setCrust` afterwards. */
    setSize: plainly((state: State, selectedSize: Choice) => {
      const next = choose(state, { selectedSize: selectedSize ?? null });
      const { builder, selectedCrust } = next;
      if (!selectedSize || !selectedCrust) return next;
      const { cheeses, sauces, toppings } = applyPizzaBuilderRules(
        selectedCrust.id,
        selectedSize.id,
        builder,
      );
      return { ...next, cheeses, sauces, toppings };
    }),

    setCrust: plainly((state: State, selectedCrust: Choice) => {
      const next = {
        ...state,
        selectedCrust: selectedCrust ?? null,
        maxToppingsAllowed: selectedCrust?.maxAllowed ?? null,
      };
      if (!selectedCrust || !next.selectedSize) return choose(next, {});
      const offered = choicesOnCrust(next.builder, selectedCrust);
      return choose({ ...next, ...offered }, whatStays(next, offered));
    }),

    setCheese: plainly((state: State, selectedCheese: Choice) =>
      choose(state, { selectedCheese: selectedCheese ?? null }),
    ),

    setSauce: plainly((state: State, selectedSauce: Choice) =>
      choose(state, { selectedSauce: selectedSauce ?? null }),
    ),

    /** Replaces the same topping if it is already on the pizza. */
    addTopping: plainly((state: State, topping: MenuModifier) => {
      const { selectedToppings } = state;
      if (selectedToppings.some(({ id }) => id === topping.id)) {
        return choose(state, {
          selectedToppings: selectedToppings.map((other) => (other.id === topping.id ? topping : other)),
        });
      }
      if (selectedToppings.length >= mostToppings) return state;
      return choose(state, { selectedToppings: [...selectedToppings, topping] });
    }),

    removeTopping: plainly((state: State, topping: Pick<MenuModifier, 'id'>) =>
      choose(state, { selectedToppings: state.selectedToppings.filter(({ id }) => id !== topping.id) }),
    ),

    incrementQuantity: plainly<State>((state) => ({ ...state, quantity: increment(state.quantity) })),

    decrementQuantity: plainly<State>((state) => ({ ...state, quantity: decrement(state.quantity) })),

    setSpecialInstructions: plainly((state: State, specialInstructions: string) => ({
      ...state,
      specialInstructions,
    })),

    /** Restores the pizza of a deal step for editing. */
    editDealPizza: plainly((_state: State, payload: { cartItemId?: string; state: State }): State => ({
      ...payload.state,
      cartItemId: payload.cartItemId,
    })),

    clearBuilder: () => emptyPizzaState,
  },
  extraReducers: (builder) =>
    followThunks(builder, emptyPizzaState, {
      add: addPizzaToCart,
      edit: editPizza,
      update: updatePizza,
      price: pricePizza,
    }),
});

export const { actions: PizzaBuilderActions, reducer: PizzaBuilderReducer } = pizzaBuilderSlice;

function loadPizza(
  state: State,
  { includeRules = [], pizzaBuilder }: { pizzaBuilder: PizzaBuilder; includeRules?: MenuRule[] },
): State {
  if (pizzaBuilder.type !== ItemTypes.PIZZA && pizzaBuilder.type !== ItemTypes.MELT) return state;
  const isNarrowed = includeRules.length > 0;
  const builder = isNarrowed
    ? { ...pizzaBuilder, rules: { ...pizzaBuilder.rules, INCLUDE: includeRules } }
    : pizzaBuilder;
  const sizesAndCrusts = isNarrowed
    ? applyPizzaBuilderIncludeRules(pizzaBuilder, includeRules)
    : pizzaBuilder.sizesAndCrusts;

  const selectedSize = onlyOf(sizesAndCrusts) ?? sizesAndCrusts.find(isDefault) ?? null;
  const crusts = selectedSize?.outOfStock ? [] : (selectedSize?.modifiers ?? []);
  const selectedCrust =
    crusts.find(isDefault) ?? [onlyOf(crusts)].find((crust) => crust && isInStock(crust)) ?? null;
  const offered = choicesOnCrust(builder, selectedCrust);
  const defaults = {
    selectedCheese: choicesIn(builder.cheeses).find(isDefault) ?? null,
    selectedSauce: choicesIn(builder.sauces).find(isDefault) ?? null,
    selectedToppings: choicesIn(builder.toppings).filter(isDefault),
  };
  return {
    ...choose(state, { selectedCrust, selectedSize, ...whatStays(defaults, offered) }),
    ...offered,
    ...atRest,
    builder,
    glutenFree: builder.glutenFree,
    maxToppingsAllowed: selectedCrust?.maxAllowed ?? null,
    price: builder.price,
    quantity: 1,
    sizesAndCrusts,
  };
}

type Selections = Pick<
  State,
  'selectedCheese' | 'selectedCrust' | 'selectedSauce' | 'selectedSize' | 'selectedToppings'
>;

function choose(state: State, selections: Partial<Selections>): State {
  const next = { ...state, ...selections };
  const { selectedCheese, selectedCrust, selectedSauce, selectedSize, selectedToppings } = next;
  const nutrition = computeNutrition(
    selectedSize,
    selectedCrust,
    selectedCheese,
    selectedSauce,
    selectedToppings,
  );
  return { ...next, nutrition };
}

/** Drops choices that are no longer offered. If only an amount of cheese or sauce is gone, takes the regular one. */
function whatStays(
  chosen: Pick<State, 'selectedCheese' | 'selectedSauce' | 'selectedToppings'>,
  { cheeses, sauces, toppings }: Pick<State, 'cheeses' | 'sauces' | 'toppings'>,
) {
  const amountOf = (choice: MenuModifier | null, groups: MenuModifier[]) => {
    const amounts = choicesIn(groups).filter(({ id }) => id === choice?.id);
    const isOffered = amounts.some(({ portion }) => portion === choice?.portion);
    return isOffered ? choice : (amounts.find(({ portion }) => portion === Portion.REGULAR) ?? null);
  };
  const offered = new Set(choicesIn(toppings).map(({ id }) => id));
  return {
    selectedCheese: amountOf(chosen.selectedCheese, cheeses),
    selectedSauce: amountOf(chosen.selectedSauce, sauces),
    selectedToppings: chosen.selectedToppings.filter(({ id }) => offered.has(id)),
  };
}

const isInStock = ({ outOfStock }: MenuModifier) => !outOfStock;

const isDefault = (choice: MenuModifier) => choice.selected === true && isInStock(choice);

const onlyOf = <Item>(items: Item[]) => (items.length === 1 ? items[0] : undefined);
