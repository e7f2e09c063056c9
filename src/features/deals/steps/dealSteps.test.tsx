import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { DealBuilderActions, menuApiDealBuilder } from 'client-core';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { navigationRef, openScreen } from '#/navigation/navigationRef';
import { CustomStore } from '#/shell/store/store';
import { useDealBuilderItem } from '../builder/useDealBuilderItem';
import dealBuilderSelectors from '../dealBuilderSelectors';
import { DealProductScreen } from './DealProductScreen';
import type { Services } from '../../../../tests/stand-in/startServices';
import { fillCart } from '../../../../tests/support/fillCart';
import { openScreens, runInMenu, showInMenu } from '../../../../tests/support/runInMenu';
import { serveGuest } from '../../../../tests/support/serveGuest';

jest.mock('#/platform/toast', () => ({ showToast: jest.fn(), hideError: jest.fn() }));

const { dispatch, getState } = CustomStore;
const lines = () => getState().order.cart?.items ?? [];

let services: Services;
beforeAll(async () => {
  services = await serveGuest();
  await fillCart(services);
});
afterAll(() => services.close());

/** Opens the product list of a single-step deal above the menu. */
async function openOnlyStep() {
  const request = { itemId: 'MEALT9898', storeNumber: getState().order.store?.storeId ?? '' };
  const { getDealBuilder } = menuApiDealBuilder.endpoints;
  const deal = await dispatch(getDealBuilder.initiate(request, { subscribe: false })).unwrap();
  const [dealStep] = deal.steps;
  if (!dealStep) throw new Error('The deal has nothing to choose.');
  dispatch(DealBuilderActions.setDeal(deal));
  const step = { dealStep, dealStepIndex: 0, dealId: deal.id, dealName: deal.name, isMultiStepDeal: false };
  showInMenu(<DealProductScreen />, [
    { name: ScreenNames.Menu },
    { name: ScreenNames.DealProductScreen, params: step },
  ]);
  services.forgetRequests();
  return { deal, card: await screen.findByTestId('MenuCardTitle') };
}

test('choosing the product of a single-step deal adds the deal once, however often it is tapped', async () => {
  const { deal, card } = await openOnlyStep();
  fireEvent.press(card);
  fireEvent.press(card);
  await waitFor(() => expect(lines().at(-1)).toMatchObject({ id: deal.id, type: 'DISCOUNT' }));
  expect(services.requests('POST /carts/items')).toHaveLength(1);
});

test('a deal that is added late does not take the customer away from another screen', async () => {
  const { card } = await openOnlyStep();
  const count = lines().length;
  services.slowDown('POST /carts/items', 300, 1);
  fireEvent.press(card);
  act(() => navigationRef.goBack());
  act(() => openScreen(Navigators.MenuNavigator, ScreenNames.CartScreen));
  await waitFor(() => expect(lines()).toHaveLength(count + 1));
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(openScreens().names).toEqual([ScreenNames.Menu, ScreenNames.CartScreen]);
});

test('fries are reopened with the chosen seasoning, and named with it', async () => {
  const { getDealBuilder } = menuApiDealBuilder.endpoints;
  const request = { itemId: 'MEALG13GM', storeNumber: getState().order.store?.storeId ?? '' };
  const deal = await dispatch(getDealBuilder.initiate(request, { subscribe: false })).unwrap();
  const step = deal.steps.length - 1;
  const dealStep = deal.steps[step];
  const [fries] = dealStep?.recipes ?? [];
  const [size] = fries?.options[0]?.modifiers ?? [];
  const seasoning = size?.modifiers?.find(({ name }) => name === 'Lemon Pepper');
  if (!dealStep || !fries || !size || !seasoning) throw new Error('The deal has no fries.');
  dispatch(DealBuilderActions.setDeal(deal));
  const selection = { ...fries, selectedOptions: [size, seasoning] };
  dispatch(DealBuilderActions.setDealStep({ step, selection }));

  const [chosen] = dealBuilderSelectors.dealBuilderSectionsSelector(getState()).dealBuilderSections;
  const [row] = chosen?.data ?? [];
  if (!row) throw new Error('No step is filled.');
  const ids = { dealId: deal.id, dealName: deal.name };
  const item = { dealBuilderStep: row, index: step, addedToDeal: true, ...ids };
  expect(runInMenu(() => useDealBuilderItem(item)).current.selectedItemDetails).toBe(
    'Ardelo Fries, Lemon Pepper',
  );

  const params = { dealStep, dealStepIndex: step, isMultiStepDeal: true, ...ids };
  showInMenu(<DealProductScreen />, [
    { name: ScreenNames.MultiStepDealScreen },
    { name: ScreenNames.DealProductScreen, params },
  ]);
  fireEvent.press(await screen.findByTestId('MenuCardTitle'));
  expect(screen.getByRole('radio', { name: /Lemon Pepper/ })).toBeChecked();
});
