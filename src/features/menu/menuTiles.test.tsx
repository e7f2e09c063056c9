import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import type { MenuModifier, MenuProduct } from 'client-core';
import type { MenuHubProduct } from '#/features/product-cards/menuHubRecords';
import { DrinksMenuSection } from '#/for-outsiders/DrinksMenuSection';
import { ScreenNames } from '#/foundation/settings/screenNames';
import { webViewLinks } from '#/foundation/settings/webViewLinks';
import { recorded } from '#/platform/browser/recorded';
import { showToast } from '#/platform/toast';
import { type CustomAlertOptions, customAlertRef } from '#/ui/customAlert';
import { FooterSeeAll } from './FooterSeeAll';
import { DrinksMenuHubList } from './hub/DrinksMenuHubList';
import { PizzaMenuHubList } from './hub/PizzaMenuHubList';
import { openScreens, showInMenu } from '../../../tests/support/runInMenu';

jest.mock('#/platform/toast', () => ({ showToast: jest.fn(), hideError: jest.fn() }));

const events = () =>
  recorded.filter(({ call }) => call === 'logEvent').map(({ args }) => args as [string, object]);
let alert: CustomAlertOptions | undefined;

beforeEach(() => {
  recorded.splice(0);
  alert = undefined;
  customAlertRef.current = { show: (options) => (alert = options), hide: () => undefined };
});

const tile = (name: string, more: Partial<MenuHubProduct> = {}): MenuHubProduct => ({
  key: name,
  cardVariant: 'half-variant-3',
  id: `CLSS|${name}`,
  name,
  type: 'PIZZA',
  price: 1250,
  quantity: 1,
  parentCategoryID: 'pizza',
  nutritionCopy: [''],
  glutenFree: false,
  outOfStock: false,
  shouldShowNewBadge: false,
  ...more,
});
const lacking = (oosDefaults: object) => ({ pizzaProductData: { oosDefaults, isCYO: false } });

const pizzas = [
  tile('Create Your Own'),
  tile('Plain', lacking({})),
  tile('Crustless', { ...lacking({ crusts: true }), glutenFree: true }),
  tile('Gluten<br>Free', { glutenFree: true }),
  tile('Gone', { outOfStock: true }),
  tile('Cauliflower', { id: 'CLSS001P|PROD554CA' }),
  tile('CREATE your own'),
];
const showPizzas = () => showInMenu(<PizzaMenuHubList products={pizzas} testID="grid" />);

test.each([
  ['Plain', 1, ScreenNames.PizzaInterstitialModal, { itemId: 'CLSS|Plain', isMelt: false }],
  ['Crustless', 2, ScreenNames.PizzaBuilder, { itemId: 'CLSS|Crustless', oosDefaults: { crusts: true } }],
  ['CREATE your own', 6, ScreenNames.PizzaInterstitialModal, { itemId: 'CLSS|CREATE your own' }],
])('the pizza %s opens', async (name, index, expected, params) => {
  showPizzas();
  await act(async () => fireEvent.press(screen.getByLabelText(`${name} pizza`)));
  expect(openScreens()).toMatchObject({ names: [ScreenNames.Menu, expected], params });
  expect(events()).toEqual([['select_item', expect.objectContaining({ index, item_list_name: 'pizza' })]]);
  expect(alert).toBeUndefined();
});

test.each([
  ['Gluten Free', webViewLinks.moreInfoGlutenFree],
  ['Cauliflower', webViewLinks.moreInfoCauliCrust],
])('the pizza %s opens after the warning about its crust', async (name, webViewLink) => {
  showPizzas();
  fireEvent.press(screen.getByText(name));
  expect(openScreens().names).toEqual([ScreenNames.Menu]);
  expect(alert).toMatchObject({ webViewLink });
  await act(async () => alert?.onRedButtonPress?.());
  expect(openScreens().names).toContain(ScreenNames.PizzaInterstitialModal);
});

test('"Create Your Own" opens the builder', async () => {
  showPizzas();
  await act(async () => fireEvent.press(screen.getByTestId('CYOPizza')));
  expect(openScreens().names).toContain(ScreenNames.PizzaBuilder);
  expect(events()).toMatchObject([
    ['select_item', {}],
    ['customize_item', { tap_text: 'Create Your Own', value: 12.5, item_id: 'CLSS|Create Your Own' }],
  ]);
});

test('a long press on a tile copies the product id, unless the product is sold out', async () => {
  const user = userEvent.setup();
  const drinks = [
    tile('Cola', { parentCategoryID: 'drinks' }),
    tile('Tea', { parentCategoryID: 'drinks', outOfStock: true }),
  ];
  showInMenu(
    <>
      <PizzaMenuHubList products={pizzas} testID="pizzas" />
      <DrinksMenuHubList products={drinks} testID="drinks" />
    </>,
  );
  for (const label of ['Plain pizza', 'Gone pizza', 'Cola, button', 'Tea, button']) {
    await user.longPress(screen.getByLabelText(label));
  }
  const copied = jest.mocked(showToast).mock.calls.map(([{ text1 }]) => text1);
  expect(copied).toEqual(['Copied product id: CLSS|Plain', 'Copied product id: CLSS|Cola']);
  expect(openScreens().names).toEqual([ScreenNames.Menu]);
  expect(screen.getByTestId('Tea, OOS')).toHaveTextContent('Sold Out');

  await user.press(screen.getByLabelText('Tea, button'));
  expect(events()).toEqual([]);
  await user.press(screen.getByLabelText('Cola, button'));
  expect(openScreens().params).toMatchObject({ productId: 'CLSS|Cola', category: 'drinks' });
});

test('a drink without a picture shows its name', () => {
  showInMenu(<DrinksMenuHubList products={[tile('Iced &amp; Sweet')]} testID="drinks" />);
  fireEvent(screen.getByTestId('Iced &amp; Sweet, MiniDrinksCardImage'), 'error', {
    nativeEvent: { error: 'not found' },
  });
  expect(screen.getByTestId('Iced &amp; Sweet, BackupText')).toHaveTextContent('Iced & Sweet');
});

test('the drinks section leaves out packs, and only counts the drinks that it shows', async () => {
  const choice = (name: string): MenuModifier => ({ id: name, name, displayOrder: 0, type: 'MODIFIER' });
  const drink = (name: string, ...sizes: string[]): MenuProduct => ({
    id: name,
    qoId: name,
    name,
    displayOrder: 0,
    type: 'PRODUCT',
    outOfStock: false,
    options: [{ id: 'size', name: 'Size', displayOrder: 0, type: 'GROUP', modifiers: sizes.map(choice) }],
    selectedOptions: [],
  });
  const drinks = [drink('Cola Pack', '20 oz', '4 Pack'), drink(''), drink('Cola', '20 oz', '14 Pack')];
  showInMenu(<DrinksMenuSection items={drinks} category="Drinks" />);
  expect(screen.getAllByTestId('MenuHubDrinkItemCard')).toHaveLength(1);
  await act(async () => fireEvent.press(screen.getByLabelText('Cola, button')));
  expect(events()).toMatchObject([
    ['select_item', { index: 0, item_list_name: 'Drinks' }],
    ['view_item', { items: [{ item_name: 'Cola' }] }],
  ]);
});

test('the link below a section contains the category', () => {
  showInMenu(<FooterSeeAll title="party of one" onPress={jest.fn()} />);
  expect(screen.getByTestId('LowerSeeAllButton-party of one')).toHaveTextContent('See All Party of One');
});
