import { addBuilderLine, priceBuilderLine, settled, updateBuilderLine } from './builderLine';
import { builderThunk, type CartResult } from './builderThunk';
import { OrderActions } from './orderSlice';
import { computeWingPrice } from '../menu/pricing';
import { menuApiProduct } from '../menu/requests/menuApiProduct';
import type { SelectedDip, WingBuilderState } from '../model/builderState';
import type { CartItem } from '../model/cart';
import type { CartItemInput } from '../model/cartInput';
import type { MenuProduct } from '../model/menu';
import { orderApiCart } from '../ordering/cart/orderApiCart';
import { transformWingBuilderToCartItem } from '../ordering/legacy/bvdBuilderLines';
import { dipsOfLine, transformCartItemToWingBuilder } from '../ordering/lines/cartItemToWings';
import {
  transformWingBuilderToCartLineItemUpdate,
  transformWingBuilderToKorvuCartItem,
} from '../ordering/lines/wingsLine';
import { menuApiWingBuilder } from '../ordering/menuApiWingBuilder';

/** For the legacy service, to which dips are lines of their own; one that is refused doesn't stop the others. */
const addDipsToCart = builderThunk<CartResult | undefined>(
  'wingBuilder/addDipsToCart',
  async (_argument, { dispatch, getState }) => {
    const { addCartItem } = orderApiCart.endpoints;
    let result: CartResult | undefined;
    for (const dip of getState().wingBuilder.selectedDips) {
      result = await dispatch(addCartItem.initiate({ item: dipLine(dip) }, { track: false }));
    }
    return result;
  },
);

type DipsAction = Awaited<ReturnType<ReturnType<typeof addDipsToCart>>>;

export const addWingsToCart = builderThunk<DipsAction | undefined>(
  'wingBuilder/addWingsToCart',
  async (_argument, api) => {
    const { coreConfig, wingBuilder } = api.getState();
    const item = coreConfig.isKorvuEcomm
      ? transformWingBuilderToKorvuCartItem(wingBuilder)
      : transformWingBuilderToCartItem(wingBuilder);
    const { line } = await addBuilderLine(api, { cartItem: { item } }, wingBuilder.quantity);
    const state = { ...settled(wingBuilder), quantity: line.quantity };
    api.dispatch(OrderActions.setWingHistory({ cartItemId: line.cartItemId, state }));
    return coreConfig.isKorvuEcomm ? undefined : api.dispatch(addDipsToCart());
  },
);

/** Reopens a line as it was built or, when that isn't known any more, as the menu tells it. */
export const editWings = builderThunk<WingBuilderState, CartItem>(
  'wingBuilder/editWings',
  async (line, api) => {
    const { cart, wingHistory } = api.getState().order;
    const kept = wingHistory[line.cartItemId];
    // The cart may have changed the quantity since.
    if (kept) return { ...kept, quantity: line.quantity };
    const { id: itemId, variantCode } = line;
    const { storeNumber = '' } = cart ?? {};
    const reopen = async (dealRecipe?: MenuProduct) => {
      const { getWingBuilder } = menuApiWingBuilder.endpoints;
      const request = { categoryId: 'wings', itemId, storeNumber, dealRecipe };
      const offer = await api.dispatch(getWingBuilder.initiate(request, { subscribe: false })).unwrap();
      const state = transformCartItemToWingBuilder(line, offer);
      const wings = dealRecipe ?? state.selectedWings;
      return { ...state, selectedDips: wings ? dipsOfLine(line, wings) : [] };
    };
    const state = await reopen();
    if (!variantCode || state.selectedSauce?.variantCode) return state;
    // The lineup's wings are not among the others.
    const { getProduct } = menuApiProduct.endpoints;
    const request = { itemId, storeNumber, variantCode };
    const { data: lineupItem } = await api.dispatch(getProduct.initiate(request, { subscribe: false }));
    return lineupItem ? reopen(lineupItem) : state;
  },
);

/** A refused update fulfils too, with the error in its payload. */
export const updateWings = builderThunk<CartResult, string>(
  'wingBuilder/updateWings',
  async (cartItemId, api) => {
    const { coreConfig, wingBuilder } = api.getState();
    const result = await updateBuilderLine(
      api,
      coreConfig.isKorvuEcomm
        ? transformWingBuilderToCartLineItemUpdate(cartItemId, wingBuilder)
        : { cartItem: { item: transformWingBuilderToCartItem(wingBuilder) }, itemId: cartItemId },
    );
    api.dispatch(OrderActions.setWingHistory({ cartItemId, state: settled(wingBuilder) }));
    return result;
  },
);

/** What one order of the wings costs, whatever the quantity. */
export const priceWings = builderThunk<number>(
  'wingBuilder/priceWings',
  async (_argument, api) => {
    const { coreConfig, wingBuilder } = api.getState();
    if (coreConfig.isKorvuEcomm) return computeWingPrice(wingBuilder);
    const { price, selectedSauce, selectedSize, selectedWings } = wingBuilder;
    if (!selectedWings || !selectedSize || !selectedSauce) return price;
    return priceBuilderLine(api, transformWingBuilderToCartItem(wingBuilder));
  },
  { isBrief: true },
);

/** Only options that leave no choice go along. */
function dipLine(dip: SelectedDip): CartItemInput {
  const options = 'options' in dip ? dip.options : [];
  return {
    id: dip.id,
    name: dip.name,
    quantity: dip.quantity,
    type: dip.type,
    ...('specialInstructions' in dip && { specialInstructions: dip.specialInstructions }),
    modifiers: options.flatMap(({ modifiers }) => {
      const [choice] = modifiers;
      return choice && modifiers.length === 1 ? { id: choice.id, name: choice.name, type: choice.type } : [];
    }),
  };
}
