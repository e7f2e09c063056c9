/*
 * Runs the deal hooks against a local set of services and the app's real store. The tests share
 * one guest, one cart and one store, so the builder and the recorded toasts are reset before each
 * of them. They cover adding and updating a deal, restoring the builder when a screen is shown
 * again, keeping or dropping choices, filling in a default and the screens that follow a submit.
 */
import { act, waitFor } from '@testing-library/react-native';
import {
  DealBuilderActions,
  type DealBuilder,
  type DealStep,
  editDeal,
  menuApiDealBuilder,
  type MenuProduct,
  OrderActions,
} from 'client-core';
import type { UpdateModes } from '#/features/builder-parts/UpdateModes';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { navigationRef, openScreen } from '#/navigation/navigationRef';
import { recorded } from '#/platform/browser/recorded';
import { showToast } from '#/platform/toast';
import { CustomStore } from '#/shell/store/store';
import dealBuilderSelectors from './dealBuilderSelectors';
import { useDealBuilder } from './useDealBuilder';
import { useDealBuilderActions } from './useDealBuilderActions';
import { useDealBuilderDefaultVariantCodeCheck } from './useDealBuilderDefaultVariantCodeCheck';
import { useDealNavigation } from './useDealNavigation';
import type { Services } from '../../../tests/stand-in/startServices';
import { fillCart } from '../../../tests/support/fillCart';
import { openScreens, runInMenu } from '../../../tests/support/runInMenu';
import { serveGuest } from '../../../tests/support/serveGuest';

// Jest hoists this above the imports, so the hooks under test get the mock as well.
jest.mock('#/platform/toast', () => ({ showToast: jest.fn(), hideError: jest.fn() }));

/** A deal with a pizza to build, and breadsticks without choices. */
const pizzaAndBreadsticks = 'MEALY17YN';
const brownieAndCookie = 'MEALY33ZD';

const { dispatch, getState } = CustomStore;
const { dealBuilderTotalPriceSelector } = dealBuilderSelectors;
/**
 * The indexes of the filled steps. Object keys are strings, hence '0' and '1' in the expectations.
 */
const chosen = () => Object.keys(getState().dealBuilder.stepSelections);
const toasts = () => jest.mocked(showToast).mock.calls.map(([{ text1 }]) => text1);
let services: Services;

beforeAll(async () => {
  services = await serveGuest();
  await fillCart(services);
});
afterAll(() => services.close());
// Choices left in the shared store by one test would otherwise count as made in the next.
beforeEach(() => {
  dispatch(DealBuilderActions.clearBuilder());
  jest.mocked(showToast).mockClear();
});

/**
 * Fetches a deal without the hooks, so that a test can put it into the builder itself. `unwrap`
 * makes a failed request reject and fail the test at once.
 */
function loadDeal(itemId: string): Promise<DealBuilder> {
  const request = { itemId, storeNumber: getState().order.store?.storeId ?? '' };
  const { getDealBuilder } = menuApiDealBuilder.endpoints;
  return dispatch(getDealBuilder.initiate(request, { subscribe: false })).unwrap();
}

test('the deal of the route is built, added to the cart and changed there', async () => {
  const params = { itemId: brownieAndCookie };
  const onReady = jest.fn();
  const deal = runInMenu(
    () => useDealBuilder(onReady),
    [{ name: ScreenNames.Menu }, { name: ScreenNames.MultiStepDealScreen, params }],
  );
  await waitFor(() => expect(onReady).toHaveBeenCalledTimes(1));
  // The test makes no choice, so both steps must have been filled automatically.
  expect(deal.current).toMatchObject({ allSelected: true, showSections: true, dealBuilderTotalPrice: 1299 });

  // Collects the callbacks in one list, so that their order over both attempts can be checked.
  const told: string[] = [];
  const tell = (what: string) => () => void told.push(what);
  const callbacks = {
    onMutate: tell('start'),
    onSuccess: tell('added'),
    onError: tell('refused'),
    onSettled: tell('end'),
  };
  // The first attempt is refused, to show that the customer is told and that the choices survive
  // for a second one.
  services.fail('POST /carts/items');
  await act(() => deal.current.handleAddDealToCart(callbacks));
  expect(toasts()).toEqual(['Deal not added to cart']);
  expect(chosen()).toEqual(['0', '1']);
  services.recover();
  await act(() => deal.current.handleAddDealToCart(callbacks));
  // The end is reported after a refusal as well as after a success.
  expect(told).toEqual(['start', 'refused', 'end', 'start', 'added', 'end']);

  const line = getState().order.cart?.items.at(-1);
  expect(line).toMatchObject({ id: brownieAndCookie, price: 1299 });
  // The store counts in cents and analytics in dollars, so 1299 becomes 12.99.
  expect(recorded.find(({ args }) => args[0] === 'add_to_cart')?.args[1]).toMatchObject({
    value: 12.99,
    items: [{ item_id: brownieAndCookie }],
  });

  const { cartItemId = '' } = line ?? {};
  const update = async () => {
    // The line is opened for editing before both attempts, so the refused and the accepted update
    // start the same way.
    await act(() => dispatch(editDeal({ cartItemId })));
    await act(() =>
      deal.current.handleUpdateDeal({
        cartItemId,
        onSuccess: tell('changed'),
        onError: tell('not changed'),
      }),
    );
  };
  services.fail('PUT /carts/items');
  await update();
  services.recover();
  await update();
  // The earlier add has put six entries in the list, so only the last two belong to the updates.
  expect(told.slice(-2)).toEqual(['not changed', 'changed']);
  // Skips the toast of the refused add. One more follows, so the successful update shows none.
  expect(toasts().slice(1)).toEqual(['There was an error updating the Deal']);
});

test('a deal’s screen has its own deal in the builder, whatever was built over it or left there', async () => {
  // Only a filler for step 0. What matters below is that the step is filled, not with what.
  const selection = { type: 'PRODUCT', name: 'Breadsticks' } as MenuProduct;
  dispatch(DealBuilderActions.setDeal(await loadDeal(pizzaAndBreadsticks)));
  dispatch(DealBuilderActions.setDealStep({ step: 0, selection }));
  const line = { cartItemId: 'line' };
  // Stores the builder's state under the line's id, so that `editDeal` has something to open for
  // it.
  dispatch(OrderActions.setDealHistory({ ...line, state: getState().dealBuilder }));
  await dispatch(editDeal(line));
  expect(chosen()).toEqual(['0']);

  // No cart line is given, so the screen is for a new deal although the builder holds the same
  // deal from an edit.
  const params = { itemId: pizzaAndBreadsticks };
  const deal = runInMenu(useDealBuilder, [
    { name: ScreenNames.Menu },
    { name: ScreenNames.MultiStepDealScreen, params },
  ]);
  await waitFor(() => expect(deal.current.data).toBeDefined());
  // The old choice for step 0 is gone, and only the breadsticks, which need no choice, are filled
  // in again.
  expect(chosen()).toEqual(['1']);

  // Covers the deal's screen and empties the builder meanwhile. Going back must put the deal in
  // again.
  act(() => openScreen(Navigators.MenuNavigator, ScreenNames.DealsScreen));
  act(() => void dispatch(DealBuilderActions.clearBuilder()));
  act(() => navigationRef.goBack());
  expect(getState().dealBuilder.builder.id).toBe(pizzaAndBreadsticks);
});

test('the same deal keeps its choices, and another one starts without any', async () => {
  const { current } = runInMenu(useDealBuilderActions);
  const deal = await loadDeal(pizzaAndBreadsticks);
  const order: string[] = [];
  // Deliberately not awaited. The next lines show that the deal is in the builder at once, while
  // the callback comes later.
  const done = current.handleSetDeal(deal, () => void order.push('done'));
  order.push('set');
  expect(chosen()).toEqual(['1']);
  await done;
  expect(order).toEqual(['set', 'done']);

  // The type matters, since the total counts an upcharge only for pizzas, wings and selections of
  // type PRODUCT.
  const selection = {
    type: 'PRODUCT',
    selectedOptions: [{ variantCode: 'v', upcharge: 100 }],
  } as MenuProduct;
  current.handleAddToDeal({ step: 0, selection });
  // The copy is a different object with the same id, so the choices must be kept by id and not by
  // identity.
  await current.handleSetDeal({ ...deal });
  expect(chosen()).toEqual(['0', '1']);
  expect(dealBuilderTotalPriceSelector(getState())).toBe(2199);

  // Another id drops both choices, and no step of this deal is filled automatically.
  await current.handleSetDeal(await loadDeal('MEALY41PZ'));
  expect(chosen()).toEqual([]);
});

test('a step with a default uses it until something else is chosen', () => {
  const recipe = (name: string, variantCode: string) => ({
    name,
    options: [{ id: 'option_appetizer_size', modifiers: [{ variantCode }] }],
  });
  // The default is the second recipe's code, so simply taking the first recipe would fail the
  // test.
  const step = { defaultVariantCode: 'b', recipes: [recipe('A', 'a'), recipe('B', 'b')] } as DealStep;
  const check = (selectedStepItem?: object) =>
    runInMenu(() => useDealBuilderDefaultVariantCodeCheck({ step, stepIndex: 2, selectedStepItem }));
  // Even an empty object counts as a choice, so the default isn't stored.
  check({});
  expect(chosen()).toEqual([]);
  check();
  // The selection is stored under the given step index, 2, and is the recipe whose option has the
  // code 'b'.
  expect(getState().dealBuilder.stepSelections[2]).toMatchObject({ name: 'B' });
});

const { Menu, DealsScreen, MultiStepDealScreen, PizzaBuilder, CartScreen } = ScreenNames;

// Each row gives the mode, the open screens before and the screens expected afterwards, with the
// top one last. With `updateCart` the screens stay as they are.
test.each<[UpdateModes, ScreenNames[], ScreenNames[]]>([
  ['addToCart', [Menu, DealsScreen, PizzaBuilder], [Menu, DealsScreen]],
  ['addDealToCart', [Menu, PizzaBuilder], [Menu]],
  ['addToDeal', [Menu, MultiStepDealScreen, PizzaBuilder], [Menu, MultiStepDealScreen]],
  ['updateDealInCart', [Menu, CartScreen, PizzaBuilder], [Menu, CartScreen]],
  ['updateCart', [Menu, CartScreen, PizzaBuilder], [Menu, CartScreen, PizzaBuilder]],
])('after %s from %j, a deal continues with %j', (updateMode, from, to) => {
  const { current } = runInMenu(
    useDealNavigation,
    from.map((name) => ({ name })),
  );
  // Without a deal id nothing may move, whatever the mode.
  act(() => current.navigate({ updateMode }));
  expect(openScreens().names).toEqual(from);
  act(() => current.navigate({ updateMode, dealId: 'D', cartItemId: '7' }));
  const { names, params } = openScreens();
  expect(names).toEqual(to);
  // The deal's id arrives as `itemId`, the name that the multi-step screen reads.
  if (to.includes(MultiStepDealScreen)) expect(params).toEqual({ itemId: 'D', cartItemId: '7', updateMode });
});
