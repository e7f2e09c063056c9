import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { MenuCardLean } from '#/features/product-cards/MenuCardLean';
import type { MenuCardLeanProps } from '#/features/product-cards/menuCardRecords';
import type { MenuHubProduct } from '#/features/product-cards/menuHubRecords';
import { getOptimizelyInstance, optimizelyUser } from '#/foundation/settings/getOptimizelyInstance';
import { ScreenNames } from '#/foundation/settings/screenNames';
import { recorded } from '#/platform/browser/recorded';
import { ExperimentProvider } from '#/platform/experiments';
import { showToast } from '#/platform/toast';
import { CustomStore } from '#/shell/store/store';
import { MenuHubListItem } from './hub/MenuHubListItem';
import type { Services } from '../../../tests/stand-in/startServices';
import { fillCart } from '../../../tests/support/fillCart';
import { outOfReach } from '../../../tests/support/outOfReach';
import { openScreens, showInMenu } from '../../../tests/support/runInMenu';
import { serveGuest } from '../../../tests/support/serveGuest';

jest.mock('#/platform/toast', () => ({ showToast: jest.fn(), hideError: jest.fn() }));

const { getState } = CustomStore;
const lines = () => getState().order.cart?.items ?? [];
const events = () =>
  recorded.filter(({ call }) => call === 'logEvent').map(({ args }) => args as [string, object]);

const knots: MenuHubProduct = {
  key: 'knots',
  cardVariant: 'half-variant-3',
  id: 'CLSS070A|PROD843RG',
  name: 'Knots &amp; Dip',
  description: 'Tied by <b>hand</b>',
  type: 'PRODUCT',
  price: 599,
  quantity: 1,
  parentCategoryID: 'sides',
  nutritionCopy: ['8 knots | 110 cal/knot'],
  glutenFree: false,
  outOfStock: false,
  shouldShowNewBadge: true,
};

let services: Services;
beforeAll(async () => {
  services = await serveGuest();
  await fillCart(services);
});
afterAll(async () => {
  getOptimizelyInstance.close();
  await services.close();
});
beforeEach(() => {
  recorded.splice(0);
  jest.mocked(showToast).mockClear();
});

const element = (id: string) => screen.getByTestId(id, { includeHiddenElements: true });
const press = (id: string) => fireEvent.press(element(id));
const quantity = () => element('PickerValue');

async function showCard(props: Partial<MenuCardLeanProps>) {
  const onPress = jest.fn();
  showInMenu(
    <ExperimentProvider optimizely={getOptimizelyInstance} user={optimizelyUser}>
      <MenuCardLean product={knots} variant="half-variant-3" testID="card" onPress={onPress} {...props} />
    </ExperimentProvider>,
  );
  await act(() => getOptimizelyInstance.onReady());
  return onPress;
}

const parts = {
  title: 'MenuCardTitle',
  description: 'MenuCardDescription',
  nutrition: 'MenuCardNutrition',
  price: 'NumericPriceTag',
  upcharge: 'UpchargeBadge',
  info: 'InfoIconButton',
  picker: 'QuantityPickerWrapper',
  add: `${knots.id}-AddToCartButton`,
  addToDeal: `SelectableDelectableDealCard-${knots.id}-CTA`,
  start: 'card-GetStartedButton',
  soldOut: 'OutOfStockMsg',
};
const shownParts = () =>
  Object.entries(parts)
    .filter(([, id]) => screen.queryByTestId(id))
    .map(([part]) => part)
    .join(' ');

test.each([
  ['half-variant-1', 'title description price', 'soldOut title description price'],
  ['half-variant-2', 'title description upcharge', 'soldOut title description upcharge'],
  ['half-variant-3', 'title nutrition price info picker add', 'soldOut title nutrition price info'],
  ['half-variant-5', 'title description price start', 'soldOut title description price start'],
  ['half-variant-deal', 'title nutrition upcharge info addToDeal', 'soldOut title nutrition upcharge info'],
  ['menu-large', 'title description upcharge start', 'soldOut title description upcharge start'],
  ['menu-variant-2', 'title description start', 'soldOut title description start'],
  ['menu-variant-3', 'title description', 'soldOut title description'],
  ['menu-variant-4', 'title', 'soldOut title'],
] as const)(
  'a %s card shows what belongs to it, in stock and sold out',
  async (variant, inStock, soldOut) => {
    const sorted = (list: string) => list.split(' ').sort();
    await showCard({ variant, override: { upcharge: 150 } });
    expect(sorted(shownParts())).toEqual(sorted(inStock));
    expect(screen.queryByText('NEW')).toBeOnTheScreen();
    expect(outOfReach()).toEqual([]);
    screen.unmount();

    const onPress = await showCard({
      variant,
      override: { upcharge: 150 },
      product: { ...knots, outOfStock: true },
    });
    expect(sorted(shownParts())).toEqual(sorted(soldOut));
    expect(screen.queryByText('NEW')).not.toBeOnTheScreen();
    // Presses like a finger. Other methods would call the card's own props.
    await userEvent.press(screen.getByTestId('card'));
    if (soldOut.includes('start')) await userEvent.press(screen.getByTestId(parts.start));
    expect(onPress).not.toHaveBeenCalled();
  },
);

test('half cards show HTML as plain text', async () => {
  await showCard({ variant: 'half-variant-1' });
  expect(screen.getByTestId(parts.title)).toHaveTextContent('Knots & Dip');
  expect(screen.getByTestId(parts.description)).toHaveTextContent('Tied by hand');
});

test('a side is added once with the chosen quantity, from 1 to 25', async () => {
  await showCard({});
  for (let step = 0; step < 26; step += 1) press('PlusIcon');
  expect(quantity()).toHaveTextContent('25');
  for (let step = 0; step < 26; step += 1) press('MinusIcon');
  expect(quantity()).toHaveTextContent('1');
  press('PlusIcon');
  press(parts.add);
  press(parts.add);
  await waitFor(() => expect(lines()).toHaveLength(2));
  expect(lines()[1]).toMatchObject({ id: knots.id, quantity: 2 });
  await waitFor(() => expect(screen.getByTestId(parts.add)).toBeEnabled());
  expect(lines()).toHaveLength(2);
  expect(openScreens().names).toEqual([ScreenNames.Menu]);
});

test('a side that is missing in the menu is reported, and its popup opens', async () => {
  const product = { ...knots, id: 'CLSS070A|GONE' };
  showInMenu(<MenuHubListItem product={product} index={2} testID="row" />);
  press(`${product.id}-AddToCartButton`);
  await waitFor(() => expect(openScreens().names).toContain(ScreenNames.ProductInterstitialModal));
  expect(openScreens().params).toMatchObject({ productId: product.id, category: 'sides' });
  expect(showToast).toHaveBeenCalledWith(expect.objectContaining({ text1: 'Could not add item to cart' }));
  expect(events()).toContainEqual([
    'select_item',
    expect.objectContaining({ index: 2, item_list_name: 'sides' }),
  ]);
});

const personal = { sizeId: 'personal' };
test.each([
  ['melts', 'MELT', ScreenNames.PizzaInterstitialModal, { itemId: knots.id, isMelt: true }],
  ['partyofone', 'MELT', ScreenNames.PizzaInterstitialModal, { itemId: knots.id, isMelt: true }],
  ['partyofone', 'DISCOUNT', ScreenNames.MultiStepDealScreen, { itemId: knots.id }],
  ['partyofone', 'PIZZA', ScreenNames.PizzaInterstitialModal, { isMelt: false, defaults: personal }],
  ['pasta', 'PRODUCT', ScreenNames.ProductInterstitialModal, { productId: knots.id, category: 'pasta' }],
  ['salads', 'PRODUCT', ScreenNames.ProductInterstitialModal, { modifierGroupsToShowAlways: ['SIZE'] }],
  ['salads', 'PIZZA', ScreenNames.Menu, undefined],
  ['wings', 'STEP', ScreenNames.WingsScreen, { shouldLogSelectItem: true }],
  ['soups', 'PRODUCT', ScreenNames.Menu, undefined],
] as const)('a card of %s that is a %s leads to %s', async (parentCategoryID, type, name, params) => {
  const product: MenuHubProduct = {
    ...knots,
    parentCategoryID,
    type,
    cardVariant: 'menu-variant-4',
    pizzaDefaults: personal,
  };
  showInMenu(<MenuHubListItem product={product} index={0} testID="row" />);
  await act(async () => press('row'));
  expect(openScreens().names.at(-1)).toBe(name);
  if (params) expect(openScreens().params).toMatchObject(params);
  expect(events().map(([event]) => event)).toEqual(parentCategoryID === 'wings' ? [] : ['select_item']);
});
