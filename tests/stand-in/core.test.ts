/*
 * Checks that the services charge what the core shows on the menu, for products as well as deals.
 * Both tests turn menu entries into cart input, add them one after the other through `addedPrice`,
 * and collect pairs of a code and a price. The lists are compared as a whole at the end, so that
 * one run reveals each mismatch. Nothing empties the cart in between, which is why the price is
 * taken from its last line.
 */
import {
  makeStore,
  menuApiContentGatewayHub,
  menuApiHub,
  orderApiCart,
  transformKorvuBundleToDealBuilder,
  transformProductToCartLineItemInput,
  type KorvuBuilderProductEntry,
  type KorvuBundleLineInput,
  type MenuProduct,
} from 'client-core';
import { shopAtNearestStore } from './shopAtNearestStore';
import { startServices, type Services } from './startServices';

let services: Services;
let store: ReturnType<typeof makeStore>;
let storeNumber: string;

beforeAll(async () => {
  services = await startServices();
  ({ store, storeNumber } = await shopAtNearestStore(services));
});
afterAll(() => services.close());

type Line = KorvuBuilderProductEntry | KorvuBundleLineInput;

/** The price of the new line in the cart, or the error if it was refused. */
async function addedPrice(item: Line) {
  const add = orderApiCart.endpoints.addBuilderItemToCart.initiate({
    cartItem: { item },
    isDeal: 'bundles' in item,
  });
  const { data, error } = await store.dispatch(add);
  // An error is returned rather than thrown, so it shows up beside the product's code and the loop
  // goes on.
  return data ? data.items.at(-1)?.price : error;
}

test('every product costs as much in the cart as the app shows on the menu', async () => {
  const hub = await store
    .dispatch(menuApiHub.endpoints.getMenuHub.initiate({ storeNumber, occasion: 'CARRYOUT' }))
    .unwrap();
  const products = hub.categories
    .flatMap((category): MenuProduct[] => category.products ?? [])
    .filter((product) => product.type !== 'DISCOUNT');
  const shown = products.map((product) => [product.id, product.price]);
  const charged: unknown[] = [];
  for (const product of products) {
    const [entry] = transformProductToCartLineItemInput(product).products;
    charged.push([product.id, entry && (await addedPrice({ ...entry, raiseOnConflict: true }))]);
  }

  // Two empty lists would be equal, so a menu that has lost its products must fail here.
  expect(products.length).toBeGreaterThan(100);
  expect(charged).toEqual(shown);
});

test('every deal can be added with the first recipe of each step, at its price plus upcharges', async () => {
  const menu = await store
    .dispatch(menuApiContentGatewayHub.endpoints.getMenu.initiate(storeNumber))
    .unwrap();
  // A missing or empty schedule means no restriction.
  const isForCarryout = (schedule: { occasion: string }[] = []) =>
    schedule.length === 0 || schedule.some(({ occasion }) => occasion === 'CARRYOUT');
  const bundles = menu.bundles.filter(
    ({ redeemableOnline, availability }) => redeemableOnline && isForCarryout(availability?.schedule),
  );
  const shown: unknown[] = [];
  const charged: unknown[] = [];
  for (const { bundleCode } of bundles) {
    const deal = transformKorvuBundleToDealBuilder(bundleCode, menu);
    // Steps without a recipe are left out, of the price as well as of the choices.
    const recipes = deal.steps.flatMap(({ id, recipes: [first] }) => (first ? [{ id, recipe: first }] : []));
    const upcharges = recipes.map(
      ({ recipe }) => recipe.selectedOptions?.find((option) => option.variantCode)?.upcharge ?? 0,
    );
    // The sum starts with the deal's own price: 2000 with upcharges of 0 and 150 gives 2150.
    shown.push([bundleCode, upcharges.reduce((sum, upcharge) => sum + upcharge, deal.price ?? 0)]);
    const configuredChoices = recipes.flatMap(({ id, recipe }) =>
      transformProductToCartLineItemInput(recipe).products.map(({ configuredProduct }) => ({
        choiceID: id,
        configuredProduct,
        quantity: 1,
      })),
    );
    const line = { configuredBundle: { bundleCode, configuredChoices }, quantity: 1 };
    charged.push([bundleCode, await addedPrice({ bundles: [line], raiseOnConflict: true })]);
  }

  expect(bundles.length).toBeGreaterThan(50);
  expect(charged).toEqual(shown);
});
