/*
 * Runs the wings screen against a local server and the real store, to check where wings end up and
 * which screens remain afterwards. Each test puts the screen on top of a given stack, chooses a
 * sauce, presses the button and then looks at the open screens and at the deal or the cart. The
 * store and its cart are shared, so lines added by one test are still there in the next.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import {
  type DealBuilder,
  DealBuilderActions,
  type DealStep,
  editDeal,
  isWingsSelection,
  menuApiDealBuilder,
  type WingBuilderState,
} from 'client-core';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { openScreen } from '#/navigation/navigationRef';
import type { WingsScreenParams } from '#/navigation/routeParameters';
import { CustomStore } from '#/shell/store/store';
import { WingBuilderScreen } from './WingsBuilderScreen';
import type { Services } from '../../../tests/stand-in/startServices';
import { fillCart } from '../../../tests/support/fillCart';
import { openScreens, showInMenu } from '../../../tests/support/runInMenu';
import { serveGuest } from '../../../tests/support/serveGuest';

const { Menu, CartScreen, DealsScreen, DealProductScreen, MultiStepDealScreen, WingsScreen } = ScreenNames;
const wingsAlone = 'MEALT22JC';
const twoKindsOfWings = 'MEALT25JF';

const { dispatch, getState } = CustomStore;
/**
 * Assigned in beforeAll, so it can be used inside the tests but not while the file loads.
 */
let services: Services;

beforeAll(async () => {
  services = await serveGuest();
  await fillCart(services, 0);
});
afterAll(() => services.close());

/**
 * Loads the deal for the current store and makes it the active one. This has to happen before the
 * wings screen opens, because the screen's choices are kept in that deal's steps.
 */
async function startDeal(itemId: string): Promise<{ deal: DealBuilder; steps: DealStep[] }> {
  const request = { itemId, storeNumber: getState().order.store?.storeId ?? '' };
  const { getDealBuilder } = menuApiDealBuilder.endpoints;
  const deal = await dispatch(getDealBuilder.initiate(request, { subscribe: false })).unwrap();
  dispatch(DealBuilderActions.setDeal(deal));
  return { deal, steps: deal.steps };
}

/** Chooses a sauce on the wings screen, which is on top, and presses the button. */
async function build(below: ScreenNames[], params: WingsScreenParams, sauce: string, title: string) {
  showInMenu(<WingBuilderScreen />, [...below.map((name) => ({ name })), { name: WingsScreen, params }]);
  // Waiting for the button makes sure that the screen has loaded before a sauce is pressed.
  const button = await screen.findByTestId('WingBuilderAddToCartButton');
  await act(async () => fireEvent.press(screen.getByLabelText(sauce)));
  // Checked after the sauce is chosen, so the title reflects the final selection.
  expect(button).toHaveTextContent(title);
  await act(async () => fireEvent.press(button));
}

/**
 * Gives undefined both for a step that is still empty and for one that holds something other than
 * wings.
 */
const sauceOfStep = (step: number) => {
  const selection = getState().dealBuilder.stepSelections[step];
  return selection && isWingsSelection(selection) ? selection.selectedSauce?.name : undefined;
};
const cartLines = () => getState().order.cart?.items ?? [];

test('in a deal with several steps, wings fill their step and return to the deal', async () => {
  const { deal, steps } = await startDeal(twoKindsOfWings);
  // The second step is used on purpose: the check at the end shows that the first one stays empty.
  const step = { dealId: deal.id, dealName: deal.name, dealStep: steps[1], dealStepIndex: 1 };
  const below = [Menu, MultiStepDealScreen, DealProductScreen];
  await build(below, { ...step, isComboDeal: true }, 'Hot Buffalo', 'Add to Deal');
  // Both the wings screen and the product screen below it are gone, so the customer is back at the
  // list of steps.
  expect(openScreens().names).toEqual([Menu, MultiStepDealScreen]);
  expect([sauceOfStep(0), sauceOfStep(1)]).toEqual([undefined, 'Hot Buffalo']);
});

test('a deal with only wings is added directly, and can be changed in the cart', async () => {
  const { deal, steps } = await startDeal(wingsAlone);
  const step = { dealId: deal.id, dealName: deal.name, dealStep: steps[0], isSingleStepWingDeal: true };
  // One request to add to the cart fails, so the first press is refused and the second goes
  // through.
  services.fail('POST /carts/items', {}, 1);
  await build([Menu, DealsScreen], step, 'Hot Buffalo', '$9.99 - Add to Cart');
  // If the cart refuses the wings, the screen stays open for another try.
  const again = await screen.findByRole('button', { name: 'Add Wings to Cart', busy: false });
  expect(openScreens().names).toEqual([Menu, DealsScreen, WingsScreen]);
  await act(async () => fireEvent.press(again));
  await waitFor(() => expect(openScreens().names).toEqual([Menu, DealsScreen]));
  const [line] = cartLines();
  if (!line) throw new Error('The deal is not in the cart.');

  // Loads the line from the cart back into the deal builder, from where the earlier sauce can be
  // read and handed to the screen.
  await dispatch(editDeal(line));
  const kept = getState().dealBuilder.stepSelections[0] as WingBuilderState;
  expect(kept.selectedSauce?.name).toBe('Hot Buffalo');
  const edition = { ...step, cartItem: line, dealWingsBuilderState: kept };
  await build([Menu, CartScreen], edition, 'Garlic Parmesan', '$9.99 - Update Cart');
  await waitFor(() => expect(openScreens().names).toEqual([Menu, CartScreen]));
  // The same single id shows that the line was replaced in place rather than added a second time.
  expect(cartLines().map(({ cartItemId }) => cartItemId)).toEqual([line.cartItemId]);
  expect(JSON.stringify(cartLines())).toContain('Garlic Parmesan');
});

test('wings that are added late close their own screen, but not the one above it', async () => {
  // Counted first, because the cart may still hold the deal from the test before.
  const before = cartLines().length;
  // The delay leaves time to open the cart while the wings are still on their way.
  services.slowDown('POST /carts/items', 300, 1);
  await build([Menu], {}, 'Hot Buffalo', '$9.49 - Add to Cart');
  act(() => openScreen(Navigators.MenuNavigator, CartScreen));
  await waitFor(() => expect(cartLines()).toHaveLength(before + 1));
  // The wings screen has been taken out from below the cart, which stays on top.
  await waitFor(() => expect(openScreens().names).toEqual([Menu, CartScreen]));
});
