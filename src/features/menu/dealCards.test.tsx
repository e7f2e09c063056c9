import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import {
  createDealsWithQuickAddPayload,
  type DealBuilder,
  DealBuilderActions,
  type DealStep,
  menuApiContentGatewayHub,
  OrderActions,
} from 'client-core';
import { dealDestination } from '#/features/deals/dealDestination';
import type { MenuHubProduct } from '#/features/product-cards/menuHubRecords';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { openScreen } from '#/navigation/navigationRef';
import { recorded } from '#/platform/browser/recorded';
import { showToast } from '#/platform/toast';
import { CustomStore } from '#/shell/store/store';
import { MenuHubListItem } from './hub/MenuHubListItem';
import type { Services } from '../../../tests/stand-in/startServices';
import { fillCart } from '../../../tests/support/fillCart';
import { openScreens, showInMenu } from '../../../tests/support/runInMenu';
import { serveGuest } from '../../../tests/support/serveGuest';

jest.mock('#/platform/toast', () => ({ showToast: jest.fn(), hideError: jest.fn() }));

const { dispatch, getState } = CustomStore;
const lines = () => getState().order.cart?.items ?? [];
const toasts = () => jest.mocked(showToast).mock.calls.map(([{ text1 }]) => text1);
const events = () => recorded.filter(({ call }) => call === 'logEvent').map(({ args }) => args[0]);

const deal = (id: string, more: Partial<MenuHubProduct> = {}): MenuHubProduct => ({
  key: id,
  cardVariant: 'menu-variant-1',
  id,
  name: `Deal ${id}`,
  type: 'DISCOUNT',
  price: 1299,
  quantity: 1,
  parentCategoryID: 'deals',
  nutritionCopy: [''],
  glutenFree: false,
  outOfStock: false,
  shouldShowNewBadge: false,
  ...more,
});
/** A deal without choices. */
const brownieAndCookie = deal('MEALY33ZD');
const pizzaAndBreadsticks = deal('MEALY17YN');

let services: Services;
beforeAll(async () => {
  services = await serveGuest();
  await fillCart(services);
});
afterAll(() => services.close());
beforeEach(() => {
  recorded.splice(0);
  dispatch(DealBuilderActions.clearBuilder());
  jest.mocked(showToast).mockClear();
});

const show = (...deals: MenuHubProduct[]) =>
  showInMenu(
    <>
      {deals.map((product, index) => (
        <MenuHubListItem key={product.key} product={product} index={index} testID={product.id} />
      ))}
    </>,
  );

async function cartLineOf(dealId: string) {
  const { getMenu } = menuApiContentGatewayHub.endpoints;
  const menu = await dispatch(getMenu.initiate(getState().order.store?.storeId ?? '')).unwrap();
  const deals = createDealsWithQuickAddPayload({
    menu,
    categories: menu.categories,
    bundleChoices: menu.bundleChoices,
    occasion: 'CARRYOUT',
    isPreviewMode: false,
  });
  return deals.find(({ id }) => id === dealId)?.quickAddPayload ?? undefined;
}

const button = ({ id }: MenuHubProduct) => screen.getByTestId(`${id}-GetStartedButton`);

test('a press loads a deal into the builder and opens its screen', async () => {
  show(pizzaAndBreadsticks);
  fireEvent.press(button(pizzaAndBreadsticks));
  expect(button(pizzaAndBreadsticks)).toBeBusy();
  await waitFor(() => expect(openScreens().names).toContain(ScreenNames.MultiStepDealScreen));
  expect(openScreens().params).toMatchObject({ itemId: pizzaAndBreadsticks.id, updateMode: 'addToDeal' });
  expect(getState().dealBuilder.builder.id).toBe(pizzaAndBreadsticks.id);
  expect(button(pizzaAndBreadsticks)).not.toBeBusy();
  expect(events()).toEqual(['select_item', 'select_promotion']);
});

test('a deal without choices is added with one tap, or shows an error', async () => {
  const quickDeal = deal(brownieAndCookie.id, { quickAddDealPayload: await cartLineOf(brownieAndCookie.id) });
  show(quickDeal);
  const before = lines().length;
  services.fail('POST /carts/items');
  fireEvent.press(button(quickDeal));
  await waitFor(() => expect(toasts()).toEqual(['Could not add item to cart']));
  await waitFor(() => expect(button(quickDeal)).not.toBeBusy());
  expect(getState().dealBuilder.builder.id).toBeFalsy();

  services.recover();
  // The second press comes before the next render.
  act(() => {
    fireEvent.press(button(quickDeal));
    fireEvent.press(button(quickDeal));
  });
  await waitFor(() => expect(lines()).toHaveLength(before + 1));
  await waitFor(() => expect(button(quickDeal)).not.toBeBusy());
  expect(lines().at(-1)?.quantity).toBe(1);
  expect(getState().dealBuilder.builder.id).toBeFalsy();
  expect(openScreens().names).toEqual([ScreenNames.Menu]);
  expect(events().filter((event) => event === 'add_to_cart')).toHaveLength(1);
});

test('if two deals are pressed in a row, the second one opens', async () => {
  show(brownieAndCookie, pizzaAndBreadsticks);
  fireEvent.press(button(brownieAndCookie));
  fireEvent.press(button(pizzaAndBreadsticks));
  await waitFor(() => expect(button(pizzaAndBreadsticks)).not.toBeBusy());
  await waitFor(() => expect(button(brownieAndCookie)).not.toBeBusy());
  expect(getState().dealBuilder.builder.id).toBe(pizzaAndBreadsticks.id);
  expect(openScreens().names).toEqual([ScreenNames.Menu, ScreenNames.MultiStepDealScreen]);
});

test('a deal that loads slowly does not open above a screen that was opened later', async () => {
  show(pizzaAndBreadsticks);
  fireEvent.press(button(pizzaAndBreadsticks));
  act(() => openScreen(Navigators.MenuNavigator, ScreenNames.PizzaScreen));
  await waitFor(() => expect(button(pizzaAndBreadsticks)).not.toBeBusy());
  expect(openScreens().names).toEqual([ScreenNames.Menu, ScreenNames.PizzaScreen]);
});

test('a deal that fails to load shows an error, and without a store nothing happens', async () => {
  const gone = deal('GONE');
  jest.spyOn(console, 'error').mockImplementation();
  show(gone);
  fireEvent.press(button(gone));
  await waitFor(() => expect(toasts()).toEqual(['There was an error loading your Deal']));
  await waitFor(() => expect(button(gone)).not.toBeBusy());
  expect(openScreens().names).toEqual([ScreenNames.Menu]);

  const { store } = getState().order;
  if (!store) throw new Error('No store was chosen.');
  act(() => void dispatch(OrderActions.setStore({ ...store, storeId: '' })));
  recorded.splice(0);
  fireEvent.press(button(gone));
  expect(button(gone)).not.toBeBusy();
  expect(events()).toEqual([]);
  act(() => void dispatch(OrderActions.setStore(store)));
});

const recipe = (type: 'PIZZA' | 'WINGS' | 'PRODUCT', id: string = type) => ({ id, type, price: 999 });
const { PizzaBuilder, DealPizzaScreen, WingsScreen, DealProductScreen, MultiStepDealScreen } = ScreenNames;

test.each([
  ['one pizza', [[recipe('PIZZA')]], PizzaBuilder],
  ['a choice with a pizza', [[recipe('PRODUCT'), recipe('PIZZA')]], DealPizzaScreen],
  ['one kind of wings', [[recipe('WINGS')]], WingsScreen],
  ['a choice of wings', [[recipe('WINGS', 'a'), recipe('WINGS', 'b')]], DealProductScreen],
  ['one product', [[recipe('PRODUCT')]], DealProductScreen],
  ['a pizza and a product', [[recipe('PIZZA')], [recipe('PRODUCT')]], MultiStepDealScreen],
  ['nothing', [[]], undefined],
])('a deal with %s is built on its own screen', (_contents, steps, expected) => {
  const loaded = { id: 'deal', name: 'Deal', steps: steps.map((recipes) => ({ recipes }) as DealStep) };
  expect(dealDestination(loaded as DealBuilder)?.screen).toBe(expected);
});
