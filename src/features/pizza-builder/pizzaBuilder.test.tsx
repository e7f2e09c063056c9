import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import {
  type Cart,
  type DealStep,
  EmptyPizzaBuilder,
  menuApi,
  menuApiContentGateway,
  menuApiContentGatewayHub,
  type MenuModifier,
  type MenuRule,
  PizzaBuilderActions,
  transformKorvuMenu,
} from 'client-core';
import { createRef } from 'react';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { navigationRef, openScreen } from '#/navigation/navigationRef';
import { CustomStore } from '#/shell/store/store';
import { PizzaBuilderScreen } from './PizzaBuilderScreen';
import { PizzaInterstitialModal } from './quick-view/PizzaInterstitialModal';
import { chooseWhatIsInStock, isSoldOutSelector } from './rules/stock';
import { SpecialInstructions, type SpecialInstructionsHandle } from './SpecialInstructions';
import { usePizzaBuilder } from './usePizzaBuilder';
import type { Services } from '../../../tests/stand-in/startServices';
import { fillCart } from '../../../tests/support/fillCart';
import { outOfReach } from '../../../tests/support/outOfReach';
import { openScreens, runInMenu, showInMenu } from '../../../tests/support/runInMenu';
import { serveGuest } from '../../../tests/support/serveGuest';

const { CartScreen, Menu, MultiStepDealScreen, PizzaBuilder, PizzaScreen } = ScreenNames;
const QuickView = ScreenNames.PizzaInterstitialModal;
const tollan = 'CLSS001P|PROD129S';

const { dispatch, getState } = CustomStore;
const pizza = () => getState().pizzaBuilder;
let services: Services;
let cart: Cart;

beforeAll(async () => {
  services = await serveGuest();
  cart = await fillCart(services);
});
afterAll(() => services.close());
beforeEach(() => {
  dispatch(PizzaBuilderActions.clearBuilder());
});

const isLoaded = () => waitFor(() => expect(pizza().selectedCrust).not.toBeNull());

test('a pizza that fails to load shows an error and can be loaded again', async () => {
  dispatch(menuApi.util.resetApiState());
  dispatch(menuApiContentGateway.util.resetApiState());
  services.fail('GET /stores/*/menu');
  showInMenu(<PizzaBuilderScreen />, [{ name: Menu }, { name: PizzaBuilder, params: { itemId: tollan } }]);
  const retry = await screen.findByText('Try Again');
  services.recover();
  fireEvent.press(retry);
  await isLoaded();
  await screen.findByText('TOLLAN PIZZA');
});

test('a screen reader can reach the amounts and halves of the chosen toppings', async () => {
  showInMenu(<PizzaBuilderScreen sectionListItemRender={60} />, [
    { name: Menu },
    { name: PizzaBuilder, params: { itemId: tollan } },
  ]);
  await screen.findByLabelText('Pepperoni side');
  expect(screen.getAllByRole('radio', { name: 'Extra' }).length).toBeGreaterThan(2);
  expect(outOfReach()).toEqual([]);
});

test('a melt opened by a link only has whole toppings in their regular amount, and no size of the lineup', async () => {
  const params = { itemId: 'CLSS001P|PROD231PP' };
  showInMenu(<PizzaBuilderScreen sectionListItemRender={60} />, [
    { name: Menu },
    { name: PizzaBuilder, params },
  ]);
  await screen.findByRole('checkbox', { name: 'Pepperoni Topping', checked: true });
  expect(screen.queryByLabelText('Pepperoni side')).not.toBeOnTheScreen();
  expect(screen.queryByTestId('Half-PizzaSizeSelectionButton')).not.toBeOnTheScreen();
});

test('instructions that are typed and erased leave those of an edited line', () => {
  dispatch(PizzaBuilderActions.setSpecialInstructions('No onions'));
  const field = createRef<SpecialInstructionsHandle>();
  showInMenu(<SpecialInstructions ref={field} />);
  for (const [typed, kept] of [
    ['Well done', 'Well done'],
    ['', 'No onions'],
  ] as const) {
    fireEvent.changeText(screen.getByTestId('PizzaBuilderSpecialInstructionsInput'), typed);
    act(() => field.current?.settle());
    expect(pizza().specialInstructions).toBe(kept);
  }
});

test('a cart line is changed in its builder, which stays open when the cart refuses the change', async () => {
  const { cartItemId = '' } = cart.items[0] ?? {};
  const params = { itemId: tollan, cartItemId };
  const builder = runInMenu(usePizzaBuilder, [{ name: CartScreen }, { name: PizzaBuilder, params }]);
  await isLoaded();
  expect(builder.current.buttonCopy).toBe('Update Cart');
  act(() => builder.current.increment());

  services.fail('PUT /carts/items', {}, 1);
  await act(() => builder.current.handleAddToCart());
  expect(openScreens().names).toEqual([CartScreen, PizzaBuilder]);
  expect(pizza()).toMatchObject({ quantity: 2, isCartLoading: false });
  await act(() => builder.current.handleAddToCart());
  expect(openScreens().names).toEqual([CartScreen]);
  expect(getState().order.cart?.items).toMatchObject([{ cartItemId, quantity: 2 }]);
});

test('the quick view passes its pizza on to the builder, and otherwise clears it when it closes', async () => {
  const params = { itemId: tollan };
  const open = async () => {
    showInMenu(<PizzaInterstitialModal />, [{ name: Menu }, { name: QuickView, params }]);
    await isLoaded();
  };
  await open();
  act(() => navigationRef.goBack());
  expect(pizza().builder.id).toBe('');

  await open();
  fireEvent.press(await screen.findByText('Customize'));
  expect(openScreens()).toMatchObject({ names: [Menu, PizzaBuilder], params: { fromInterstitial: true } });
  expect(pizza().builder.id).toBe(tollan);
});

test('the quick view of a deal offers the sizes and fills the step', async () => {
  const { getMenu } = menuApiContentGatewayHub.endpoints;
  const storeNumber = getState().order.store?.storeId ?? '';
  const menu = await dispatch(getMenu.initiate(storeNumber, { subscribe: false })).unwrap();
  const recipe = transformKorvuMenu(menu, 'CARRYOUT')
    .categories.flatMap(({ products }) => products)
    .find(({ id }) => id === tollan);
  const dealStep = {
    id: '1',
    name: 'Any pizza',
    recipes: [recipe],
    rules: [] as MenuRule[],
  } as Partial<DealStep> as DealStep;
  const dealInfo = { dealId: 'D', dealName: 'Deal', dealStep, dealStepIndex: 1, isMultiStepDeal: true };
  const params = { itemId: tollan, dealInfo };
  showInMenu(<PizzaInterstitialModal />, [
    { name: Menu },
    { name: MultiStepDealScreen },
    { name: QuickView, params },
  ]);
  await isLoaded();
  fireEvent.press(await screen.findByText('Medium'));
  fireEvent.press(await screen.findByText(/Add to Deal/));
  await waitFor(() => expect(openScreens().names).toEqual([Menu, MultiStepDealScreen]));
  expect(getState().dealBuilder.stepSelections[1]).toMatchObject({
    builder: { id: tollan },
    selectedSize: { name: 'Medium' },
    selectedCrust: { name: 'Hand-Tossed Pizza' },
  });
});

test('the quick view selects options in stock, and a size without crusts counts as sold out', () => {
  const choice = (id: string, fields: Partial<MenuModifier> = {}): MenuModifier => ({
    id,
    name: id,
    displayOrder: 0,
    type: 'MODIFIER',
    ...fields,
  });
  const soldOut = { outOfStock: true };
  const large = choice('Large', { selected: true, modifiers: [choice('thin', soldOut)] });
  const medium = choice('Medium', { modifiers: [choice('thin', soldOut), choice('pan')] });
  const load = (...sizesAndCrusts: MenuModifier[]) => {
    dispatch(
      PizzaBuilderActions.setPizza({ pizzaBuilder: { ...EmptyPizzaBuilder, id: 'p', sizesAndCrusts } }),
    );
    dispatch(chooseWhatIsInStock());
  };
  load(large, medium);
  expect(pizza()).toMatchObject({ selectedSize: { id: 'Medium' }, selectedCrust: { id: 'pan' } });
  expect(isSoldOutSelector(getState())).toBe(false);
  load(large);
  expect(pizza().selectedCrust).toBeNull();
  expect(isSoldOutSelector(getState())).toBe(true);
});

test('a pizza that is added late does not take the customer away from another screen', async () => {
  const stack = [{ name: Menu }, { name: PizzaScreen }, { name: PizzaBuilder, params: { itemId: tollan } }];
  showInMenu(<PizzaBuilderScreen />, stack);
  await isLoaded();
  const lines = getState().order.cart?.items.length ?? 0;
  services.slowDown('POST /carts/items', 200);
  fireEvent.press(screen.getByTestId('QuantityPickerFooterButton'));
  act(() => navigationRef.goBack());
  await waitFor(() => expect(getState().order.cart?.items).toHaveLength(lines + 1));
  services.recover();
  expect(openScreens().names).toEqual([Menu, PizzaScreen]);
});

test('after another screen has used the builder, its pizza is loaded again', async () => {
  const params = { itemId: tollan, fromInterstitial: true };
  runInMenu(usePizzaBuilder, [{ name: Menu }, { name: PizzaBuilder, params }]);
  await isLoaded();
  act(() => openScreen(Navigators.MenuNavigator, ScreenNames.Inbox));
  expect(pizza().builder.id).toBe(tollan);
  dispatch(PizzaBuilderActions.clearBuilder());
  act(() => navigationRef.goBack());
  await isLoaded();
});
