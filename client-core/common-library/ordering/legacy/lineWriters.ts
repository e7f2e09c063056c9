/*
 * Connects the pizza, deal and wing builders to the cart requests. lineWriter turns a function
 * that builds a line into the operations of a LineWriter: add and update only shape request
 * arguments, added handles the cart's answer, and price asks the service. Pizza and deal pass the
 * answered cart on, while wings follow up with requests for the selected dips.
 */
import { areDealStepsCompletedWithRecipes } from './areDealStepsCompletedWithRecipes';
import {
  transformDealBuilderToCartItem,
  transformPizzaBuilderStateToCartItem,
  transformWingBuilderToCartItem,
} from './bvdBuilderLines';
import type {
  DealBuilderState,
  PizzaBuilderState,
  SelectedDip,
  WingBuilderState,
} from '../../model/builderState';
import type { BvdBuilderLine } from '../../model/bvdCart';
import type { Cart } from '../../model/cart';
import type { CartItemInput } from '../../model/cartInput';
import type { LineWriter } from '../../store/builderThunks';
import { createBuilderThunk, type BuilderApi, type CartAnswer } from '../../store/createBuilderThunk';
import { orderApiCart } from '../cart/orderApiCart';

/* The builders' lines for the legacy ordering service, which prices them itself. */

export const pizza = lineWriter<PizzaBuilderState>(
  (state) => transformPizzaBuilderStateToCartItem(state).items[0],
  ({ selectedCrust, selectedSize }) => Boolean(selectedCrust && selectedSize),
);

/**
 * The check throws instead of returning false, so pricing an incomplete deal fails, where an
 * incomplete pizza keeps its present price.
 */
export const deal = lineWriter<DealBuilderState>(transformDealBuilderToCartItem, (state) => {
  if (!areDealStepsCompletedWithRecipes(state)) throw new Error('Some deal steps are not completed');
  return true;
});

export const wings: LineWriter<WingBuilderState, DipsAction> = {
  ...lineWriter(transformWingBuilderToCartItem, ({ selectedSauce, selectedSize, selectedWings }) =>
    Boolean(selectedSauce && selectedSize && selectedWings),
  ),
  // Must come after the spread to replace lineWriter's own added. The outcome is then that of the
  // dips, not the cart with the wings.
  added: (_cart, { dispatch }) => dispatch(addDipsToCart()),
};

function lineWriter<State extends { price: number }>(
  line: (state: State) => BvdBuilderLine,
  hasPrice: (state: State) => boolean,
): LineWriter<State, { data: Cart }> {
  return {
    add: (state) => ({ cartItem: { item: line(state) } }),
    added: (data) => ({ data }),
    update: (itemId, state) => ({ cartItem: { item: line(state) }, itemId }),
    // Until the needed choices are made, the state's own price is returned and no request is sent.
    price: (state, api) => (hasPrice(state) ? priceLine(line(state), api) : state.price),
  };
}

async function priceLine(line: BvdBuilderLine, { dispatch, getState }: BuilderApi): Promise<number> {
  const { priceCart } = orderApiCart.endpoints;
  const request = { cartId: getState().order.cartId ?? '', items: [line] };
  const { data, error } = await dispatch(priceCart.initiate(request, { track: false }));
  if (data) return data.price;
  // A dispatched mutation resolves with its error and does not reject, so the failure becomes an
  // exception here. The reason is either a plain text or an object with a message.
  const reason = typeof error === 'object' && 'data' in error ? error.data : error;
  throw new Error((typeof reason === 'string' ? reason : reason.message) ?? 'The line has no price.');
}

/** Dips are lines of their own. If one is refused, the others are still added. */
const addDipsToCart = createBuilderThunk<CartAnswer | undefined>(
  'wingBuilder/addDipsToCart',
  async (_argument, { dispatch, getState }) => {
    const { addCartItem } = orderApiCart.endpoints;
    let result: CartAnswer | undefined;
    for (const dip of getState().wingBuilder.selectedDips) {
      // A refusal arrives as a result, so the loop goes on. With three dips the returned answer is
      // the third's, even if the second was refused; with no dips it is undefined.
      result = await dispatch(addCartItem.initiate({ item: dipLine(dip) }, { track: false }));
    }
    return result;
  },
);

export type DipsAction = Awaited<ReturnType<ReturnType<typeof addDipsToCart>>>;

/** Only includes options that leave no choice. */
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
      // A sole choice is added for the customer. With two or more, none is picked and the option
      // is left out.
      return choice && modifiers.length === 1 ? { id: choice.id, name: choice.name, type: choice.type } : [];
    }),
  };
}
