import {
  type DealBuilder,
  editDeal,
  type MenuProduct,
  OrderActions,
  PizzaBuilderActions,
  WingBuilderActions,
} from 'client-core';
import { CustomStore } from '#/shell/store/store';
import { updateLine } from './updateLine';
import type { Services } from '../../../tests/stand-in/startServices';
import { fillCart } from '../../../tests/support/fillCart';
import { serveGuest } from '../../../tests/support/serveGuest';

const { dispatch, getState } = CustomStore;
const cartItemId = 'line';
let services: Services;

beforeAll(async () => {
  services = await serveGuest();
  await fillCart(services, 0);
});
afterAll(() => services.close());

/** Builds something for a line, with a price that differs from the line's. */
const kinds = {
  pizza: (madeAt: number, price: number) => {
    const { pizzaBuilder } = getState();
    const state = { ...pizzaBuilder, builder: { ...pizzaBuilder.builder, id: 'pizza' } };
    dispatch(OrderActions.setPizzaHistory({ cartItemId, state: { ...state, price: madeAt } }));
    dispatch(PizzaBuilderActions.editDealPizza({ cartItemId, state: { ...state, price } }));
    return () => [getState().pizzaBuilder.price, getState().order.pizzaHistory[cartItemId]?.price];
  },
  wings: (madeAt: number, price: number) => {
    const builder = { wings: [{ id: 'wings' } as MenuProduct], dips: [] };
    const state = { ...getState().wingBuilder, builder };
    dispatch(OrderActions.setWingHistory({ cartItemId, state: { ...state, price: madeAt } }));
    dispatch(WingBuilderActions.editDealWings({ cartItemId, state: { ...state, price } }));
    return () => [getState().wingBuilder.price, getState().order.wingHistory[cartItemId]?.price];
  },
  deal: async (madeAt: number, price: number) => {
    const builder = { id: 'deal', steps: [] as DealBuilder['steps'] } as DealBuilder;
    const state = { ...getState().dealBuilder, builder };
    dispatch(OrderActions.setDealHistory({ cartItemId, state: { ...state, price } }));
    await dispatch(editDeal({ cartItemId }));
    dispatch(OrderActions.setDealHistory({ cartItemId, state: { ...state, price: madeAt } }));
    return () => [getState().dealBuilder.price, getState().order.dealHistory[cartItemId]?.price];
  },
};

test.each(['pizza', 'wings', 'deal'] as const)(
  'a refused change stays in the builder of the %s, and the line is still known as it was made',
  async (kind) => {
    const prices = await kinds[kind](1, 2);
    services.fail('PUT /carts/items', { status: 400 }, 1);
    expect(await dispatch(updateLine(kind, cartItemId))).toMatchObject({ isDone: false });
    expect(prices()).toEqual([2, 1]);

    // It is unknown which of the two the line has now.
    services.dropConnection('*');
    await dispatch(updateLine(kind, cartItemId));
    services.recover();
    expect(prices()).toEqual([2, undefined]);
  },
);
