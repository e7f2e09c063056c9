import { builderThunks } from './builderThunks';
import type { CoreState } from './coreState';
import type { BuilderApi } from './createBuilderThunk';
import { emptyDealState } from './emptyBuilderStates';
import { OrderActions } from './orderSlice';
import { computeDealPrice } from '../menu/pricing';
import type { DealBuilderState } from '../model/builderState';
import type { Cart, CartItem } from '../model/cart';
import type { KorvuBundleLineUpdate } from '../model/cartInput';
import { fetchDealBuilder } from '../ordering/fetchDealBuilder';
import * as legacy from '../ordering/legacy/lineWriters';
import { reopenStepSelections } from '../ordering/lines/cartItemToDeal';
import {
  transformDealBuilderToKorvuCartLineItemInput,
  transformDealBuilderToKorvuCartLineItemUpdate,
} from '../ordering/lines/dealLine';

export const {
  add: addDealToCart,
  edit: editDeal,
  update: updateDeal,
  price: priceDeal,
} = builderThunks<DealBuilderState, Pick<CartItem, 'cartItemId'>, { data: Cart }>({
  types: {
    add: 'dealBuilder/addDealToCart',
    edit: 'dealBuilder/editDeal',
    update: 'dealBuilder/updateDeal',
    price: 'dealBuilder/priceDeal',
  },
  built: ({ dealBuilder, order }, cartItemId) => ({
    ...dealBuilder,
    quantity: lineInCart(order, cartItemId)?.quantity ?? dealBuilder.quantity,
  }),
  edit: async ({ cartItemId }, api) => {
    const { order } = api.getState();
    const kept = order.dealHistory[cartItemId] ?? (await reopenDeal(cartItemId, api));
    const line = lineInCart(api.getState().order, cartItemId);
    return { ...kept, cartItemId, quantity: line?.quantity ?? kept.quantity };
  },
  keep: OrderActions.setDealHistory,
  platform: {
    add: (state) => ({
      cartItem: { item: transformDealBuilderToKorvuCartLineItemInput(state) },
      isDeal: true,
    }),
    added: (data) => ({ data }),
    update: updateOfSeveral,
    price: computeDealPrice,
  },
  legacy: legacy.deal,
});

function updateOfSeveral(cartItemId: string, state: DealBuilderState): KorvuBundleLineUpdate {
  const update = transformDealBuilderToKorvuCartLineItemUpdate(cartItemId, state);
  const [bundle] = update.bundles;
  return { ...update, bundles: [{ ...bundle, quantity: state.quantity }] };
}

async function reopenDeal(cartItemId: string, api: BuilderApi): Promise<DealBuilderState> {
  const { order } = api.getState();
  const line = lineInCart(order, cartItemId);
  // Lines of the legacy service don't say what is in the steps.
  if (!line || order.cart?.type === 'BVD') return emptyDealState;
  const request = { itemId: line.id, storeNumber: order.cart?.storeNumber ?? '' };
  const { data: builder } = await fetchDealBuilder(api, request);
  if (!builder) return emptyDealState;
  const { steps } = builder;
  const state = { ...emptyDealState, builder, steps, stepSelections: reopenStepSelections(line, steps) };
  api.dispatch(OrderActions.setDealHistory({ cartItemId, state }));
  return state;
}

function lineInCart({ cart }: CoreState['order'], cartItemId?: string): CartItem | undefined {
  return cart?.items.find((line) => line.cartItemId === cartItemId);
}
