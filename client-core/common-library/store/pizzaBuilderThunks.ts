/*
 * Supplies the shared `builderThunks` with what is special to pizzas, and gets back the thunks
 * that add, edit, update and price one. The state being built comes from the store's
 * `pizzaBuilder`, and converters turn it into cart lines for the platform, while the legacy
 * service has its own writers. An edit goes through `reopenPizza`, which prefers the state kept in
 * the order's pizza history and asks the menu for a builder only if nothing is kept for that line.
 */
import { builderThunks } from './builderThunks';
import type { BuilderApi } from './createBuilderThunk';
import { OrderActions } from './orderSlice';
import { computePizzaPrice } from '../menu/pricing';
import type { PizzaBuilderState } from '../model/builderState';
import type { Cart, CartItem } from '../model/cart';
import * as legacy from '../ordering/legacy/lineWriters';
import { transformCartItemToPizzaBuilderState } from '../ordering/lines/cartItemToPizza';
import {
  transformPizzaBuilderToCartLineItemUpdate,
  transformPizzaBuilderToKorvuCartItem,
} from '../ordering/lines/pizzaLine';
import { menuApiPizzaBuilder } from '../ordering/menuApiPizzaBuilder';

export const {
  add: addPizzaToCart,
  edit: editPizza,
  update: updatePizza,
  price: pricePizza,
} = builderThunks<PizzaBuilderState, CartItem, { data: Cart }>({
  types: {
    add: 'pizzaBuilder/addToCart',
    edit: 'pizzaBuilder/editPizza',
    update: 'pizzaBuilder/updatePizza',
    price: 'pizzaBuilder/pricePizza',
  },
  built: ({ pizzaBuilder }) => pizzaBuilder,
  edit: reopenPizza,
  keep: OrderActions.setPizzaHistory,
  platform: {
    add: (state) => ({ cartItem: { item: transformPizzaBuilderToKorvuCartItem(state).items[0] } }),
    added: (data) => ({ data }),
    update: transformPizzaBuilderToCartLineItemUpdate,
    // Half a topping can cost half a cent, which the cart rounds before multiplying.
    price: (state) => Math.round(computePizzaPrice(state)) * state.quantity,
  },
  legacy: legacy.pizza,
});

async function reopenPizza(line: CartItem, api: BuilderApi): Promise<PizzaBuilderState> {
  const { cart, pizzaHistory } = api.getState().order;
  const kept = pizzaHistory[line.cartItemId];
  // The cart may have changed the quantity since.
  if (kept) return { ...kept, price: line.price, quantity: line.quantity };
  const { getPizzaBuilder } = menuApiPizzaBuilder.endpoints;
  const request = { itemId: line.id, storeNumber: cart?.storeNumber ?? '' };
  // With `subscribe: false` the request leaves no cache subscription to release later. `unwrap`
  // throws if the menu can't be loaded, so the edit fails instead of opening half a pizza.
  const builder = await api.dispatch(getPizzaBuilder.initiate(request, { subscribe: false })).unwrap();
  return transformCartItemToPizzaBuilderState(line, builder);
}
