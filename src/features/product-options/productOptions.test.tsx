/*
 * Runs the product popups against a local set of services and checks prices, sent requests and
 * closing. The setup starts the services, fills a cart and loads the menu once; the tests then
 * look products up by name or build their own from them. The store, the services and the product
 * list are shared, while recorded requests and toast calls are cleared before each test. Most
 * tests press pills or the cart button and read the result from the button's text.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { type MenuModifier, menuApiHub, type MenuProduct } from 'client-core';
import { useState } from 'react';
import { Text } from 'react-native';
import { ScreenNames } from '#/foundation/settings/screenNames';
import { createExperimentClient, ExperimentProvider } from '#/platform/experiments';
import { showToast } from '#/platform/toast';
import { CustomStore } from '#/shell/store/store';
import { choose } from './optionChoices';
import { ProductInterstitial } from './ProductInterstitial';
import { ProductIntersitialModal } from './ProductInterstitialModal';
import type { Services } from '../../../tests/stand-in/startServices';
import { fillCart } from '../../../tests/support/fillCart';
import { openScreens, showInMenu } from '../../../tests/support/runInMenu';
import { serveGuest } from '../../../tests/support/serveGuest';

// Jest hoists this above the imports, so the popups and the assertions below get the same mocked
// showToast.
jest.mock('#/platform/toast', () => ({ showToast: jest.fn(), hideError: jest.fn() }));

const { dispatch, getState } = CustomStore;
let services: Services;
let products: MenuProduct[];

// The order matters: the services must run before the cart can be filled, and the store id is read
// from the state only after that.
beforeAll(async () => {
  services = await serveGuest();
  await fillCart(services);
  const request = { storeNumber: getState().order.store?.storeId ?? '', occasion: 'CARRYOUT' };
  const { getMenuHub } = menuApiHub.endpoints;
  // Without a subscription the query leaves no cache entry in use, and unwrap throws on failure,
  // so a broken menu stops the setup instead of giving an empty list.
  const hub = await dispatch(getMenuHub.initiate(request, { subscribe: false })).unwrap();
  products = hub.categories.flatMap((category) => category.products);
});
afterAll(() => services.close());
// Both records must start empty, since the tests count requests and toasts exactly.
beforeEach(() => {
  services.forgetRequests();
  jest.mocked(showToast).mockClear();
});

/** If several products have the same id, the last one has all sizes. */
const product = (name: string) => products.findLast((candidate) => candidate.name === name);
/**
 * A function, so that each use finds the button as currently rendered. The same button shows the
 * price and adds to the cart.
 */
const price = () => screen.getByTestId('QuantityPickerFooterButton');
/**
 * The async act lets state updates and promises that are already settled finish before the next
 * assertion.
 */
const press = (element: Parameters<typeof fireEvent.press>[0]) => act(async () => fireEvent.press(element));
/**
 * One entry for each request, holding its lines, so the length of the result counts requests and
 * not products.
 */
const sentChoices = () =>
  services.requests('POST /carts/items').map(({ body }) => {
    const { products: lines } = body as { products: { quantity: number; configuredProduct: object }[] };
    return lines;
  });

// A seasoning has the same id in both sizes and only its variantCode differs. If choices were
// compared by id alone, the pill in the other row would be checked too.
test('choosing a seasoning also chooses its size and updates the price', async () => {
  const close = jest.fn();
  showInMenu(<ProductInterstitial visible close={close} item={product('Ardelo Fries')} />);
  expect(price()).toHaveTextContent('$3.99 - Add to Cart');
  // The first match belongs to the first size's row and is skipped; the second is in the double's.
  const [, cajunOfDouble] = screen.getAllByText('Cajun');
  if (cajunOfDouble) await press(cajunOfDouble);
  expect(price()).toHaveTextContent('$6.99 - Add to Cart');
  // The size is also among the choices, but it is drawn as a heading and not as a pill, so one
  // radio is checked.
  expect(screen.getAllByRole('radio', { checked: true })).toHaveLength(1);

  await press(screen.getByTestId('QuantityPickerFooterIncrement', { includeHiddenElements: true }));
  // The second press comes before the next render.
  await act(async () => {
    fireEvent.press(price());
    fireEvent.press(price());
  });
  await waitFor(() => expect(close).toHaveBeenCalledTimes(1));
  // The outer array has one entry, so the two presses must have sent a single request.
  expect(sentChoices()).toMatchObject([
    [{ quantity: 2, configuredProduct: { variantCode: 'variant_CLSS010_522S_SIZE553DO_PROD266CF' } }],
  ]);
});

// useSubmitProduct counts visits by changes of visible. Leaving and opening again move the counter
// from 0 to 2, so an answer that belongs to visit 0 must not call close.
test('an answer that arrives after the popup was closed does not close the next one', async () => {
  const close = jest.fn();
  // One popup stays mounted while its item and visibility change. Separate popups would each have
  // their own counter and wouldn't cover this case.
  const Drinks = () => {
    const [item, setItem] = useState(product('Porchside Lemonade'));
    const [visible, setVisible] = useState(true);
    return (
      <>
        <Text onPress={() => setVisible(false)}>leave</Text>
        <Text
          onPress={() => {
            setItem(product('Pavola Cola'));
            setVisible(true);
          }}
        >
          next
        </Text>
        <ProductInterstitial visible={visible} close={close} item={item} />
      </>
    );
  };
  showInMenu(<Drinks />);
  // The answer has to be slow enough to arrive after both the leaving and the reopening below.
  services.slowDown('POST /carts/items', 200, 1);
  await press(price());
  await press(screen.getByText('leave'));
  await press(screen.getByText('next'));
  await waitFor(() => expect(price()).toBeEnabled());
  expect(sentChoices()).toHaveLength(1);
  expect(close).not.toHaveBeenCalled();
});

test('the price of a pasta includes its upgrade', async () => {
  showInMenu(<ProductInterstitial visible close={jest.fn()} item={product('Chicken Alfredo')} />);
  const upgrade = screen.getByText('Upgrade to Cheese Sticks');
  // The first press adds the upgrade of $2.99 to $10.99, and the second takes it off again.
  for (const text of ['$13.98 - Add To Cart', '$10.99 - Add To Cart']) {
    await press(upgrade);
    expect(price()).toHaveTextContent(text);
  }
});

test.each([
  ['withheld', true],
  ['offered all the same', false],
])('an upgrade that the pasta’s size excludes is %s with the flag at %s', async (_what, enabled) => {
  const pasta = product('Chicken Alfredo');
  // The size is the chosen option that has a variantCode, which is also how useHandleProduct finds
  // it.
  const variantCode = pasta?.selectedOptions.find((choice) => choice.variantCode)?.variantCode;
  if (!pasta || !variantCode) throw new Error('The pasta has no size.');
  // An option is dropped only if each of its weights excludes the variant. With NONE as the single
  // weight, one entry is enough.
  const excluded = { weights: ['NONE'], excludedVariants: { NONE: [variantCode] } };
  // Only the offered options are copied with the exclusion. The pasta's selectedOptions stay as
  // they were, so its size remains chosen and the price stays at $10.99 in both cases.
  const options = pasta.options.map((group) => ({
    ...group,
    modifiers: group.modifiers.map((choice) => ({ ...choice, ...excluded })),
  }));
  // Set before rendering, so that the provider decides with this value.
  globalThis.__flags = { 'fr-dtg-1455-excluded-variants': { enabled } };
  showInMenu(
    <ExperimentProvider optimizely={createExperimentClient({ sdkKey: '' })} user={{ id: 'customer' }}>
      <ProductInterstitial visible close={jest.fn()} item={{ ...pasta, options }} />
    </ExperimentProvider>,
  );
  await act(async () => {}); // The flags are decided.
  expect(price()).toHaveTextContent('$10.99 - Add To Cart');
  expect(screen.queryAllByText('Upgrade to Cheese Sticks')).toHaveLength(enabled ? 0 : 1);
});

test('an option that the new size excludes is neither charged nor ordered', async () => {
  const fries = product('Ardelo Fries');
  if (!fries) throw new Error('There are no fries.');
  const choice = (id: string, more: Partial<MenuModifier>): MenuModifier => ({
    id,
    name: id,
    displayOrder: 0,
    type: 'MODIFIER',
    ...more,
  });
  // The size group below has no slotCode, so its options are offered whatever the variant, and the
  // customer can still switch between sizes.
  const sizes = [
    choice('small', { variantCode: 'small', price: 300 }),
    choice('big', { variantCode: 'big', price: 500 }),
  ];
  // Excluded for the big size only, so it can be chosen while small is selected.
  const cheese = choice('cheese', {
    slotCode: 'extras',
    price: 100,
    weights: ['NONE'],
    excludedVariants: { NONE: ['big'] },
  });
  const group = { displayOrder: 0, type: 'GROUP' } as const;
  // The name matters: a product with fries in its name can get a row for each size instead of one
  // for each group.
  const salad: MenuProduct = {
    ...fries,
    name: 'Salad',
    options: [
      { ...group, id: 'size', name: 'Size', modifiers: sizes },
      { ...group, id: 'extras', name: 'Extras', slotCode: 'extras', modifiers: [cheese] },
    ],
    selectedOptions: sizes.slice(0, 1),
  };
  globalThis.__flags = { 'fr-dtg-1455-excluded-variants': { enabled: true } };
  showInMenu(
    <ExperimentProvider optimizely={createExperimentClient({ sdkKey: '' })} user={{ id: 'customer' }}>
      <ProductInterstitial visible close={jest.fn()} item={salad} />
    </ExperimentProvider>,
  );
  await act(async () => {}); // The flags are decided.
  await press(screen.getByTestId('ModifierPill-cheese'));
  // Small at 300 plus cheese at 100.
  expect(price()).toHaveTextContent('$4.00 - Add to Cart');
  // Choosing big replaces small and leaves cheese in the raw choices, but the filter for the
  // variant big removes it, so only 500 is charged.
  await press(screen.getByTestId('ModifierPill-big'));
  expect(price()).toHaveTextContent('$5.00 - Add to Cart');
});

test('a choice only replaces that of its own group, and sold-out ones cannot be pressed', async () => {
  const choice = (id: string, more: Partial<MenuModifier> = {}): MenuModifier => ({
    id,
    name: id,
    displayOrder: 0,
    type: 'MODIFIER',
    ...more,
  });
  const group = (id: string, ids: string[]) => ({
    id,
    name: id,
    slotCode: id,
    displayOrder: 0,
    type: 'GROUP' as const,
    modifiers: ids.map((name) => choice(name, { slotCode: id, outOfStock: name === 'gone' })),
  });
  // An explicit false gives this group a None pill. The topping group has no such field and gets
  // none.
  const dressing = { ...group('dressing', ['ranch', 'caesar', 'gone']), optionRequired: false };
  const topping = group('topping', ['bacon', 'egg']);
  const [ranch, , gone] = dressing.modifiers;
  const [bacon, egg] = topping.modifiers;
  if (!ranch || !gone || !bacon || !egg) throw new Error('Nothing to choose.');
  // Bacon is the current topping, so it is removed and egg is appended, while ranch from the other
  // group stays.
  expect(choose([bacon, ranch], egg, topping, [dressing, topping])).toEqual([ranch, egg]);

  // The default dressing is gone, so startingChoices replaces it with ranch, the first one in
  // stock. Bacon is in stock and is kept.
  const salad: MenuProduct = {
    id: 'salad',
    qoId: 'salad',
    name: 'Salad',
    displayOrder: 0,
    type: 'PRODUCT',
    outOfStock: false,
    options: [dressing, topping],
    selectedOptions: [bacon, gone],
  };
  showInMenu(<ProductInterstitial visible close={jest.fn()} item={salad} />);
  // The default dressing is sold out.
  const checked = () =>
    screen.getAllByRole('radio', { checked: true }).map((pill) => String(pill.props.testID).split('-')[1]);
  // The pills are read row by row, so the dressing comes first although bacon was first in
  // selectedOptions.
  expect(checked()).toEqual(['ranch', 'bacon']);
  await press(screen.getByTestId('ModifierPill-gone'));
  expect(checked()).toEqual(['ranch', 'bacon']);
  // None clears the dressing's slot and is then checked itself, because no choice has that slot
  // any more.
  await press(screen.getByTestId('ModifierPill-none'));
  expect(checked()).toEqual(['none', 'bacon']);
});

// The menu lies beneath the popup, so going back has a screen to return to. The list of open
// screens also shows that this failure doesn't lead to Home.
test('the popup of a missing product closes with a message', async () => {
  const params = { productId: 'gone', category: 'sides' };
  showInMenu(<ProductIntersitialModal />, [
    { name: ScreenNames.Menu },
    { name: ScreenNames.ProductInterstitialModal, params },
  ]);
  await waitFor(() => expect(openScreens().names).toEqual([ScreenNames.Menu]));
  expect(jest.mocked(showToast).mock.calls).toMatchObject([
    [{ text1: 'There was an error loading the details for that product.' }],
  ]);
});
