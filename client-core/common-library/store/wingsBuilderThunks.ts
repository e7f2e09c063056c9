/*
 * Supplies the shared `builderThunks` with what is special to wings, and gets back the thunks that
 * add, edit, update and price them. An edit goes through `reopenWings`, which tries the state kept
 * in the order's wing history, then the wings on the menu and finally the product of the line
 * itself.
 */
import { builderThunks } from './builderThunks';
import type { BuilderApi } from './createBuilderThunk';
import { OrderActions } from './orderSlice';
import { computeWingPrice } from '../menu/pricing';
import { menuApiProduct } from '../menu/requests/menuApiProduct';
import type { WingBuilderState } from '../model/builderState';
import type { CartItem } from '../model/cart';
import type { MenuProduct } from '../model/menu';
import * as legacy from '../ordering/legacy/lineWriters';
import { dipsOfLine, transformCartItemToWingBuilder } from '../ordering/lines/cartItemToWings';
import {
  transformWingBuilderToCartLineItemUpdate,
  transformWingBuilderToKorvuCartItem,
} from '../ordering/lines/wingsLine';
import { menuApiWingBuilder } from '../ordering/menuApiWingBuilder';

export const {
  add: addWingsToCart,
  edit: editWings,
  update: updateWings,
  price: priceWings,
} = builderThunks<WingBuilderState, CartItem, legacy.DipsAction | undefined>({
  types: {
    add: 'wingBuilder/addWingsToCart',
    edit: 'wingBuilder/editWings',
    update: 'wingBuilder/updateWings',
    price: 'wingBuilder/priceWings',
  },
  built: ({ wingBuilder }) => wingBuilder,
  edit: reopenWings,
  keep: OrderActions.setWingHistory,
  platform: {
    add: (state) => ({ cartItem: { item: transformWingBuilderToKorvuCartItem(state) } }),
    // The result type allows a dips action, but an add on the platform has none to report.
    added: () => undefined,
    update: transformWingBuilderToCartLineItemUpdate,
    // The price of one order of the wings, whatever the quantity.
    price: computeWingPrice,
  },
  legacy: legacy.wings,
});

async function reopenWings(line: CartItem, api: BuilderApi): Promise<WingBuilderState> {
  const { cart, wingHistory } = api.getState().order;
  const kept = wingHistory[line.cartItemId];
  // The cart may have changed the quantity since.
  if (kept) return { ...kept, quantity: line.quantity };
  const { id: itemId, variantCode } = line;
  const { storeNumber = '' } = cart ?? {};
  // Runs once for the menu's wings, and again with the lineup product if those didn't fit. That
  // product then takes precedence when the line's dips are worked out. If no wings are known, no
  // dips are selected.
  const reopen = async (dealRecipe?: MenuProduct) => {
    const { getWingBuilder } = menuApiWingBuilder.endpoints;
    const request = getWingBuilder.initiate({ storeNumber, dealRecipe }, { subscribe: false });
    const offer = await api.dispatch(request).unwrap();
    const state = transformCartItemToWingBuilder(line, offer);
    const wings = dealRecipe ?? state.selectedWings;
    return { ...state, selectedDips: wings ? dipsOfLine(line, wings) : [] };
  };
  const state = await reopen();
  // A line without a variant code can't be looked up as a product, and a sauce with a variant code
  // shows that the menu's wings matched.
  if (!variantCode || state.selectedSauce?.variantCode) return state;
  // Wings from the lineup aren't listed with the others.
  const { getProduct } = menuApiProduct.endpoints;
  const request = { itemId, storeNumber, variantCode };
  // Without `unwrap`, a failed request doesn't throw: the data is undefined, and the first result
  // is used.
  const { data: lineupItem } = await api.dispatch(getProduct.initiate(request, { subscribe: false }));
  return lineupItem ? reopen(lineupItem) : state;
}
