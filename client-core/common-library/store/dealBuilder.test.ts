import { CoreConfigActions } from './coreConfigSlice';
import { DealBuilderActions } from './dealBuilderSlice';
import { editDeal, priceDeal, updateDeal } from './dealBuilderThunks';
import { makeStore } from './makeStore';
import { OrderActions } from './orderSlice';
import { aBundle, aMenu } from '../menu/smallMenu';
import type { Cart } from '../model/cart';
import { loopbackServices, type ServiceReply } from '../network/loopbackServices';
import { areDealStepsCompletedWithRecipes } from '../ordering/legacy/areDealStepsCompletedWithRecipes';
import { menuApiDealBuilder } from '../ordering/menuApiDealBuilder';
import { aDealState, aMenuProduct } from '../ordering/smallCart';
import { storeApiInfo } from '../ordering/storeApiInfo';

const services = loopbackServices();
let store: ReturnType<typeof makeStore>;
let reply: ServiceReply;

beforeEach(() => {
  services.answerWith(() => reply);
  store = makeStore();
});

const deal = () => store.getState().dealBuilder;
const { setDeal, setDealStep } = DealBuilderActions;
const cola = aMenuProduct('cola');
const filled = aDealState(['drink'], { 0: cola });
const cart: Cart = {
  fees: [],
  items: [
    { cartItemId: 'a', id: 'deal', isLineup: false, name: '', price: 0, quantity: 3, type: 'DISCOUNT' },
  ],
  subtotal: 0,
  tax: [],
  total: 0,
  type: 'KORVU',
};

it('keeps the choices when the deal is loaded again', () => {
  const builder = { ...filled.builder, steps: filled.steps };
  store.dispatch(setDeal(builder));
  store.dispatch(setDealStep({ selection: cola, step: 0 }));
  store.dispatch(setDeal({ ...builder }));
  expect(deal()).toMatchObject({ stepSelections: { 0: { id: 'cola' } }, steps: [{ id: 'drink' }] });
  expect(areDealStepsCompletedWithRecipes(deal())).toBe(true);
  store.dispatch(DealBuilderActions.clearBuilder());
  expect(deal().stepSelections).toEqual({});
});

it.each([true, false])(
  'updates a deal in the cart without changing its quantity; commerce platform: %s',
  async (isKorvu) => {
    store.dispatch(CoreConfigActions.setIsKorvuEcomm(isKorvu));
    store.dispatch(OrderActions.setCart(cart));
    store.dispatch(OrderActions.setDealHistory({ cartItemId: 'a', state: { ...filled, quantity: 1 } }));
    await store.dispatch(editDeal({ cartItemId: 'a' }));
    expect(deal()).toMatchObject({ cartItemId: 'a', quantity: 3, stepSelections: { 0: { id: 'cola' } } });
    expect(services.requests).toEqual([]);

    reply = { status: 500, body: { code: 1 } };
    await store.dispatch(updateDeal('a'));
    const body = JSON.parse(services.requests[0]?.body ?? '');
    expect((isKorvu ? body.bundles[0] : body.item).quantity).toBe(3);
  },
);

it('opens an empty deal for an unknown line', async () => {
  await store.dispatch(editDeal({ cartItemId: 'b' }));
  expect(deal()).toMatchObject({ cartItemId: 'b', isCartLoading: false, stepSelections: {}, steps: [] });
});

it('requests the price from the legacy service only once the deal is complete', async () => {
  store.dispatch(setDeal({ ...filled.builder, steps: filled.steps }));
  expect((await store.dispatch(priceDeal())).payload).toBe('Some deal steps are not completed');
  expect(services.requests).toEqual([]);
  store.dispatch(setDealStep({ selection: cola, step: 0 }));
  reply = { body: { price: 500 } };
  await store.dispatch(priceDeal());
  expect(deal().price).toBe(500);
  reply = { status: 400, body: { code: 1, message: 'No price.' } };
  expect((await store.dispatch(priceDeal())).payload).toBe('No price.');
  expect(deal().price).toBe(500);
});

it('finds a deal of the legacy service by its marketing code, with available products first', async () => {
  const { getDiscountFromMarketingCode } = storeApiInfo.endpoints;
  const find = (marketingCode: string) =>
    store.dispatch(getDiscountFromMarketingCode.initiate({ marketingCode, storeNumber: '1' }));
  reply = { body: { discount: [] } };
  expect((await find('none')).error).toBe('no discount codes returned in response');

  const recipes = [
    { id: 'items/gone', outOfStock: true },
    { id: 'items/here', name: null },
  ];
  const item = {
    id: 'items/d',
    outOfStock: true,
    steps: [
      { id: 's', recipes },
      { id: 'empty', recipes: [] },
    ],
  };
  services.answerWith(({ body, method }) =>
    method === 'GET'
      ? { body: { discount: [{ name: 'd' }] } }
      : { body: JSON.parse(body).variables.itemID === 'd' ? { data: { menu: { deal: { item } } } } : {} },
  );
  const { data } = await find('A/1');
  expect(services.requests[0]?.path).toBe('/bvdapi/v2/stores/1/discounts/marketing-code/A%2F1');
  expect(data).toMatchObject({
    outOfStock: false,
    steps: [{ recipes: [{ id: 'items/here', qoId: 'here', selectedOptions: [] }, { qoId: 'gone' }] }, {}],
  });
});

it('finds a deal of the commerce platform by any of its codes, and fails if the menu lacks it', async () => {
  store.dispatch(CoreConfigActions.setIsKorvuEcomm(true));
  jest.spyOn(console, 'error').mockImplementation();
  reply = { body: aMenu({ bundles: [aBundle('deal', [], { bundleNavigationCode: 'PROMO' })] }) };
  const { getDealBuilder } = menuApiDealBuilder.endpoints;
  const open = (itemId: string) => store.dispatch(getDealBuilder.initiate({ itemId, storeNumber: '1' }));
  expect((await open('PROMO')).data?.id).toBe('deal');
  expect((await open('gone')).error).toMatchObject({ message: 'Bundle gone not found in menu' });
  expect(services.requests).toHaveLength(1);
});
