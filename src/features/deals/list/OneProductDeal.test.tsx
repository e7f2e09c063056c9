/*
 * Checks that a slow cart answer about one deal leaves the popup opened after it alone. The test
 * holds back the first answer, closes the popup, opens another one, and only then lets the answer
 * through. Both deals must end up in the cart.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { testIds } from '#/foundation/texts/testIds';
import { CustomStore } from '#/shell/store/store';
import { OneProductDeal } from './OneProductDeal';
import { useDealPress } from './useDealPress';
import { fillCart } from '../../../../tests/support/fillCart';
import { showInMenu } from '../../../../tests/support/runInMenu';
import { shopAsGuest } from '../../../../tests/support/shopAsGuest';

const shop = shopAsGuest();

const Deals = () => {
  const { pressDeal, oneProductDeal } = useDealPress();
  return (
    <>
      <Text onPress={() => void pressDeal('MEALT9898')}>Breadsticks deal</Text>
      <Text onPress={() => void pressDeal('MEALT92TB')}>Brownie deal</Text>
      <OneProductDeal {...oneProductDeal} />
    </>
  );
};

// The second row matters because the deal's id is the same both times, so comparing ids couldn't
// tell the two popups apart.
test.each([
  ['the next one', 'Brownie deal', 'Double Chocolate Brownie'],
  ['the same one again', 'Breadsticks deal', 'Breadsticks'],
])('a deal that is added late leaves %s open, which can be added too', async (_which, next, product) => {
  await fillCart(shop.services);
  showInMenu(<Deals />);
  const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));
  const addButton = () => screen.getByTestId(testIds.menu.dealInterstitialAddToDealButton);
  await press('Breadsticks deal');
  // Must come before the press on the add button, or the answer could arrive before the popup is
  // closed.
  const answer = shop.services.holdAnswer('POST /carts/items');
  await act(async () => fireEvent.press(addButton()));
  await act(async () => fireEvent.press(screen.getByTestId(testIds.menu.pizzaInterstitial.closeButton)));
  await press(next);
  await screen.findByText(product);
  answer();
  const { getState } = CustomStore;
  await waitFor(() => expect(getState().order.cart?.items).toHaveLength(2));
  await waitFor(() => expect(addButton()).toBeEnabled());
  await act(async () => fireEvent.press(addButton()));
  await waitFor(() => expect(screen.queryByText(product)).toBeNull());
  // In the second row the same deal is added twice and must stay two lines of one, not become one
  // line of two.
  expect(getState().order.cart?.items.flatMap(({ quantity }) => quantity)).toEqual([1, 1, 1]);
});
