import { addBuilderLine, priceBuilderLine, settled, updateBuilderLine } from './builderLine';
import { builderThunk, type CartResult } from './builderThunk';
import { OrderActions } from './orderSlice';
import { computePizzaPrice } from '../menu/pricing';
import type { PizzaBuilderState } from '../model/builderState';
import type { Cart, CartItem } from '../model/cart';
import { transformPizzaBuilderStateToCartItem } from '../ordering/legacy/bvdBuilderLines';
import { transformCartItemToPizzaBuilderState } from '../ordering/lines/cartItemToPizza';
import {
  transformPizzaBuilderToCartLineItemUpdate,
  transformPizzaBuilderToKorvuCartItem,
} from '../ordering/lines/pizzaLine';
import { menuApiPizzaBuilder } from '../ordering/menuApiPizzaBuilder';

export const addPizzaToCart = builderThunk<{ data: Cart }>(
  'pizzaBuilder/addToCart',
  async (_argument, api) => {
    const { coreConfig, pizzaBuilder } = api.getState();
    const { items } = coreConfig.isKorvuEcomm
      ? transformPizzaBuilderToKorvuCartItem(pizzaBuilder)
      : transformPizzaBuilderStateToCartItem(pizzaBuilder);
    const { cart, line } = await addBuilderLine(api, { cartItem: { item: items[0] } }, pizzaBuilder.quantity);
    const state = { ...settled(pizzaBuilder), quantity: line.quantity };
    api.dispatch(OrderActions.setPizzaHistory({ cartItemId: line.cartItemId, state }));
    return { data: cart };
  },
);

/** Reopens a line as it was built or, when that isn't known any more, as the menu tells it. */
export const editPizza = builderThunk<PizzaBuilderState, CartItem>(
  'pizzaBuilder/editPizza',
  async (line, api) => {
    const { cart, pizzaHistory } = api.getState().order;
    const kept = pizzaHistory[line.cartItemId];
    // The cart may have changed the quantity since.
    if (kept) return { ...kept, price: line.price, quantity: line.quantity };
    const { getPizzaBuilder } = menuApiPizzaBuilder.endpoints;
    const request = { itemId: line.id, storeNumber: cart?.storeNumber ?? '' };
    const builder = await api.dispatch(getPizzaBuilder.initiate(request, { subscribe: false })).unwrap();
    return transformCartItemToPizzaBuilderState(line, builder);
  },
);

/** A refused update fulfils too, with the error in its payload. */
export const updatePizza = builderThunk<CartResult, string>(
  'pizzaBuilder/updatePizza',
  async (cartItemId, api) => {
    const { coreConfig, order, pizzaBuilder } = api.getState();
    const result = await updateBuilderLine(
      api,
      coreConfig.isKorvuEcomm
        ? transformPizzaBuilderToCartLineItemUpdate(cartItemId, pizzaBuilder)
        : {
            cartId: order.cartId ?? '',
            cartItem: { item: transformPizzaBuilderStateToCartItem(pizzaBuilder).items[0] },
            itemId: cartItemId,
          },
    );
    api.dispatch(OrderActions.setPizzaHistory({ cartItemId, state: settled(pizzaBuilder) }));
    return result;
  },
);

export const pricePizza = builderThunk<number>(
  'pizzaBuilder/pricePizza',
  async (_argument, api) => {
    const { coreConfig, pizzaBuilder } = api.getState();
    // Half a topping may leave half a cent, which the cart rounds before it multiplies.
    if (coreConfig.isKorvuEcomm) return Math.round(computePizzaPrice(pizzaBuilder)) * pizzaBuilder.quantity;
    if (!pizzaBuilder.selectedSize || !pizzaBuilder.selectedCrust) return pizzaBuilder.price;
    return priceBuilderLine(api, transformPizzaBuilderStateToCartItem(pizzaBuilder).items[0]);
  },
  { isBrief: true },
);
