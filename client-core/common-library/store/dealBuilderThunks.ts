import { addBuilderLine, priceBuilderLine, settled, updateBuilderLine } from './builderLine';
import { builderThunk, type BuilderApi, type CartResult } from './builderThunk';
import { emptyDealState } from './emptyBuilderStates';
import { OrderActions } from './orderSlice';
import { computeDealPrice } from '../menu/pricing';
import type { DealBuilderState } from '../model/builderState';
import type { Cart, CartItem } from '../model/cart';
import { transformDealBuilderToCartItem } from '../ordering/legacy/bvdBuilderLines';
import { reopenStepSelections } from '../ordering/lines/cartItemToDeal';
import {
  transformDealBuilderToKorvuCartLineItemInput,
  transformDealBuilderToKorvuCartLineItemUpdate,
} from '../ordering/lines/dealLine';
import { menuApiDealBuilder } from '../ordering/menuApiDealBuilder';

export const addDealToCart = builderThunk<{ data: Cart }>(
  'dealBuilder/addDealToCart',
  async (_argument, api) => {
    const { coreConfig, dealBuilder, order } = api.getState();
    const item = coreConfig.isKorvuEcomm
      ? transformDealBuilderToKorvuCartLineItemInput(dealBuilder)
      : transformDealBuilderToCartItem(dealBuilder);
    const request = { cartId: order.cartId ?? '', cartItem: { item }, isDeal: true };
    const { cart, line } = await addBuilderLine(api, request, dealBuilder.quantity);
    const state = { ...settled(dealBuilder), quantity: line.quantity };
    api.dispatch(OrderActions.setDealHistory({ cartItemId: line.cartItemId, state }));
    return { data: cart };
  },
);

/** Reopens a line as it was filled or, when that isn't known any more, as the cart and the menu tell it. */
export const editDeal = builderThunk<DealBuilderState, Pick<CartItem, 'cartItemId'>>(
  'dealBuilder/editDeal',
  async ({ cartItemId }, api) => {
    const kept = api.getState().order.dealHistory[cartItemId] ?? (await reopenDeal(cartItemId, api));
    return { ...kept, cartItemId, quantity: quantityInCart(cartItemId, api) ?? kept.quantity };
  },
);

/** A refused update fulfils too, with the error in its payload. */
export const updateDeal = builderThunk<CartResult, string>(
  'dealBuilder/updateDeal',
  async (cartItemId, api) => {
    const { coreConfig, dealBuilder, order } = api.getState();
    const quantity = quantityInCart(cartItemId, api) ?? dealBuilder.quantity;
    const state = { ...settled(dealBuilder), quantity };
    const result = await updateBuilderLine(
      api,
      coreConfig.isKorvuEcomm
        ? korvuUpdate(cartItemId, state)
        : {
            cartId: order.cartId ?? '',
            cartItem: { item: transformDealBuilderToCartItem(state) },
            itemId: cartItemId,
          },
    );
    api.dispatch(OrderActions.setDealHistory({ cartItemId, state }));
    return result;
  },
);

export const priceDeal = builderThunk<number>('dealBuilder/priceDeal', async (_argument, api) => {
  const { coreConfig, dealBuilder } = api.getState();
  if (coreConfig.isKorvuEcomm) return computeDealPrice(dealBuilder);
  if (!areDealStepsCompletedWithRecipes(dealBuilder)) throw new Error('Some deal steps are not completed');
  return priceBuilderLine(api, transformDealBuilderToCartItem(dealBuilder));
});

export function areDealStepsCompletedWithRecipes({
  steps,
  stepSelections,
}: Pick<DealBuilderState, 'steps' | 'stepSelections'>): boolean {
  return Object.keys(stepSelections).length === steps.length;
}

function korvuUpdate(cartItemId: string, state: DealBuilderState) {
  const update = transformDealBuilderToKorvuCartLineItemUpdate(cartItemId, state);
  const [bundle] = update.bundles;
  return { ...update, bundles: [{ ...bundle, quantity: state.quantity }] } satisfies typeof update;
}

async function reopenDeal(cartItemId: string, api: BuilderApi): Promise<DealBuilderState> {
  const { coreConfig, order } = api.getState();
  const line = lineInCart(cartItemId, api);
  if (!line || !coreConfig.isKorvuEcomm) return emptyDealState;
  const { getDealBuilder } = menuApiDealBuilder.endpoints;
  const request = { itemId: line.id, storeNumber: order.cart?.storeNumber ?? '' };
  const { data: builder } = await api.dispatch(getDealBuilder.initiate(request, { subscribe: false }));
  if (!builder) return emptyDealState;
  const { steps } = builder;
  const state = { ...emptyDealState, builder, steps, stepSelections: reopenStepSelections(line, steps) };
  api.dispatch(OrderActions.setDealHistory({ cartItemId, state }));
  return state;
}

function lineInCart(cartItemId: string, { getState }: Pick<BuilderApi, 'getState'>): CartItem | undefined {
  return getState().order.cart?.items.find((line) => line.cartItemId === cartItemId);
}

const quantityInCart = (cartItemId: string, api: Pick<BuilderApi, 'getState'>) =>
  lineInCart(cartItemId, api)?.quantity;
