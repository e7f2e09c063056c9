/*
 * Tests the wing builder from its slice through its thunks to the requests they send, with small
 * menu products and a fake network. Each test gets a new store, and `wings()` reads the builder's
 * current state from it. The products are made so that a wrong choice shows: sauces share ids
 * between sizes but not variant codes, one dip is excluded by one variant, and the two kinds of
 * wings differ in their defaults.
 */
import { CoreConfigActions } from './coreConfigSlice';
import { makeStore } from './makeStore';
import { OrderActions } from './orderSlice';
import { WingBuilderActions } from './wingsBuilderSlice';
import { addWingsToCart, editWings, priceWings } from './wingsBuilderThunks';
import { aChoice, aMenu } from '../menu/smallMenu';
import type { WingBuilder } from '../model/builderState';
import type { MenuModifier } from '../model/menu';
import { loopbackServices } from '../network/loopbackServices';
import { menuApiWingBuilder } from '../ordering/menuApiWingBuilder';
import { aMenuProduct } from '../ordering/smallCart';
import { transformKorvuWingsProductToWingBuilderState } from '../ordering/wingsOffer';

const services = loopbackServices();
let store: ReturnType<typeof makeStore>;

beforeEach(() => {
  // Unless a test sets another answer, each request gets an empty cart.
  services.answerWith(() => ({ body: { cart_id: 'c1', items: [] } }));
  store = makeStore();
});

const wings = () => store.getState().wingBuilder;
const { addDip, decrementDipQuantity, incrementDipQuantity, setSauce, setSize, setWingBuilder, setWings } =
  WingBuilderActions;

/**
 * The calories and servings end up in the nutrition text: 81 calories and 8 servings read as `81
 * cal/Wing, 8 Wings`.
 */
const sauce = (id: string, variantCode: string, calories: number): MenuModifier =>
  aChoice(id, { nutrition: [{ calories, servings: '8' }], selected: true, variantCode });
const size = (id: string, price: number, sauces: MenuModifier[]): MenuModifier =>
  aChoice(id, { modifiers: sauces, optionTypeCode: 'wing_size', price, type: 'SIZE' });
/**
 * The hot sauce has the same id in both sizes but the variant code `8-hot` here and `16-hot`
 * there. Mild comes only with eight wings.
 */
const eight = size('8', 900, [sauce('hot', '8-hot', 80), sauce('mild', '8-mild', 70)]);
const sixteen = size('16', 1700, [sauce('hot', '16-hot', 81)]);

const group = (id: string, modifiers: MenuModifier[]) =>
  ({ displayOrder: 0, id, modifiers, name: id, type: 'GROUP' }) as const;
/** Not available with eight mild wings. */
const ranch = aChoice('CLSS010AD|TOPP938RN', { excludedVariants: { NONE: ['8-mild'] }, weightCode: 'NONE' });
const dipCup = group('slot_ardelo_wings_dip_cup', [ranch]);
/**
 * The choice `other` stands before the hot sauce, so the default sauce can't be found by taking
 * whatever follows the size.
 */
const boneless = aMenuProduct('boneless', {
  options: [group('wing_size', [eight, sixteen]), dipCup],
  price: 900,
  selectedOptions: [eight, aChoice('other'), ...(eight.modifiers ?? []).slice(0, 1)],
});
/**
 * These wings have a default size but neither a default sauce nor a dip cup, so choosing them has
 * to clear the sauce.
 */
const classic = aMenuProduct('classic', { options: [group('wing_size', [eight])], selectedOptions: [eight] });
const ranchDip = aMenuProduct('ranch', {
  options: [group('ardelo_base', [aChoice('CLSS070A|TOPP952RN', { price: 99 })])],
  selectedOptions: [
    aChoice('cup', { optionTypeCode: 'ardelo_size', price: 99 }),
    aChoice('CLSS070A|TOPP952RN', { optionTypeCode: 'ardelo_base' }),
  ],
});
const offer: WingBuilder = { dips: [ranchDip], wings: [boneless, classic] };

it('loads the first or the requested wings, with their defaults and the dips that go with them', () => {
  store.dispatch(setWingBuilder({ wingBuilder: offer }));
  // The default sauce is hot, with the variant `8-hot`. Ranch is excluded only with `8-mild`, so
  // it stays among the additional options and the dips.
  expect(wings()).toMatchObject({
    additionalOptions: [{ id: ranch.id }],
    dips: [{ id: 'ranch' }],
    dipsNutrition: [{ id: 'ranch', price: 99 }],
    price: 900,
    selectedSauce: { id: 'hot' },
    selectedSize: { id: '8' },
    selectedWings: { id: 'boneless' },
  });

  // An unknown id selects nothing, rather than falling back to the first wings, and the price
  // becomes 0.
  store.dispatch(setWingBuilder({ itemId: 'gone', wingBuilder: offer }));
  expect(wings()).toMatchObject({ price: 0, selectedSauce: null, selectedSize: null, selectedWings: null });

  // An empty list of rules isn't the same as no rules: it is applied, and as it includes nothing,
  // no modifier is left.
  store.dispatch(setWingBuilder({ includeRules: [], wingBuilder: offer }));
  expect(wings().wings.flatMap(({ options }) => options.flatMap(({ modifiers }) => modifiers))).toEqual([]);
});

it('keeps the choices for the same wings, and resets them for others', () => {
  store.dispatch(setWingBuilder({ wingBuilder: offer }));
  store.dispatch(setSize(sixteen));
  // Setting the wings that are already selected must not bring back the default size of eight.
  store.dispatch(setWings(boneless));
  expect(wings().selectedSize?.id).toBe('16');
  store.dispatch(setWings(classic));
  expect(wings()).toMatchObject({ selectedSauce: null, selectedSize: { id: '8' } });
});

// Each row gives the id of the chosen sauce, its id in the new size and the expected nutrition. In
// the second, only the part after `/modifiers/` agrees. In the last, mild isn't offered, so it
// stays selected but its nutrition is emptied.
it.each([
  ['by its id', 'hot', 'hot', '81 cal/Wing, 8 Wings'],
  ['by the end of its path', 'w/modifiers/hot', 'w16/modifiers/hot', '81 cal/Wing, 8 Wings'],
  ['not at all', 'mild', undefined, ''],
])('finds the sauce in another size %s', (_, id, found, nutrition) => {
  store.dispatch(setSauce(sauce(id, '8', 80)));
  // Another sauce comes first in the new size, so a search that took the first one would fail.
  store.dispatch(
    setSize(size('16', 0, [sauce('w16/modifiers/bbq', '', 1), sauce(found ?? 'hot', '16', 81)])),
  );
  expect(wings()).toMatchObject({ nutrition, selectedSauce: { id: found ?? id } });
});

it('lists each dip once with its quantity, and removes it with its last cup', () => {
  const quantities = () => wings().selectedDips.map(({ id, quantity }) => [id, quantity]);
  const other = aMenuProduct('other');
  // Ranch is added with 3 and then again with 2, which replaces the 3 and keeps its place in the
  // list. One less makes 1, while `other` goes from 1 to 2.
  store.dispatch(addDip({ ...ranchDip, quantity: 3 }));
  store.dispatch(addDip(other));
  store.dispatch(addDip({ ...ranchDip, quantity: 2 }));
  store.dispatch(incrementDipQuantity(other));
  store.dispatch(decrementDipQuantity(ranchDip));
  expect(quantities()).toEqual([
    ['ranch', 1],
    ['other', 2],
  ]);
  store.dispatch(decrementDipQuantity(ranchDip));
  expect(quantities()).toEqual([['other', 2]]);
});

it('starts over after an abandoned edit', () => {
  store.dispatch(setWingBuilder({ wingBuilder: offer }));
  // The whole state is compared later, so a sauce, dip or quantity left over from the edit would
  // show.
  const fresh = wings();
  store.dispatch(setSauce(sauce('mild', '8-mild', 70)));
  store.dispatch(addDip(ranchDip));
  store.dispatch(WingBuilderActions.incrementQuantity());
  store.dispatch(setWingBuilder({ wingBuilder: offer }));
  expect(wings()).toEqual(fresh);
});

it('computes the price of one order of wings on the phone, counting each dip once', async () => {
  store.dispatch(CoreConfigActions.setIsKorvuEcomm(true));
  store.dispatch(setWingBuilder({ wingBuilder: offer }));
  store.dispatch(addDip({ ...ranchDip, quantity: 3 }));
  store.dispatch(WingBuilderActions.incrementQuantity());
  // The wings cost 900 and the dip 99, which makes 999. Neither the two orders of wings nor the
  // three cups of ranch multiply it.
  expect(await store.dispatch(priceWings()).unwrap()).toBe(999);
});

it('sends the wings and then each dip to the legacy service, even if one is refused', async () => {
  // Without selected wings the thunk ends with a message before anything is sent.
  const { payload } = await store.dispatch(addWingsToCart());
  expect(payload).toBe('No selected wing to add to cart');
  expect(services.requests).toEqual([]);

  // Only the ranch line is refused. The thunk must still send the dip after it and end as
  // fulfilled.
  services.answerWith(({ body }) =>
    body.includes('"name":"ranch"')
      ? { status: 400, body: { code: 1 } }
      : { body: { cart_id: 'c1', items: [] } },
  );
  store.dispatch(OrderActions.setCartId('c1'));
  store.dispatch(setWingBuilder({ wingBuilder: offer }));
  store.dispatch(addDip(ranchDip));
  store.dispatch(addDip(aMenuProduct('other')));
  const added = await store.dispatch(addWingsToCart());
  expect(added.type).toBe('wingBuilder/addWingsToCart/fulfilled');
  // The order of the requests matters here: the wings come first, then the dips in the order they
  // were added.
  const lines = services.requests.map(({ body }) => JSON.parse(body).item);
  expect(lines.map(({ name }) => name)).toEqual(['boneless', 'ranch', 'other']);
  expect(lines[1].modifiers).toMatchObject([{ name: 'CLSS070A|TOPP952RN', quantities: [1] }]);
  expect(wings().selectedWings).toBeNull();
});

it('takes the quantity of an edited line from the cart', async () => {
  store.dispatch(setWingBuilder({ wingBuilder: offer }));
  // The kept state has a quantity of one and the line below has four, so the result shows which of
  // them wins.
  store.dispatch(OrderActions.setWingHistory({ cartItemId: 'a', state: wings() }));
  const line = {
    cartItemId: 'a',
    id: 'boneless',
    isLineup: false,
    name: '',
    price: 1,
    quantity: 4,
    type: 'WINGS',
  } as const;
  await store.dispatch(editWings(line));
  expect(wings()).toMatchObject({ quantity: 4, selectedSauce: { id: 'hot' } });
});

it("offers only dips that can be in the dip cup of a deal's wings", () => {
  const dip = (id: string) =>
    aMenuProduct(id, { options: [group('slot_ardelo_extra_dip_sauce', [ranch, aChoice('blue')])] });
  // The dip cup allows only ranch, so `blue` is dropped from the first dip. `ranchDip` has no
  // group of extra dip sauces and isn't offered. The dip cup itself is no longer among the options
  // of the wings.
  const built = transformKorvuWingsProductToWingBuilderState(boneless, [dip('dip'), ranchDip]);
  expect(built.wings[0]?.options.map(({ id }) => id)).toEqual(['wing_size']);
  expect(built.dips.map(({ id, options }) => [id, options[0]?.modifiers.map((choice) => choice.id)])).toEqual(
    [['dip', [ranch.id]]],
  );
});

it('offers the wings of a deal even when the menu cannot be loaded', async () => {
  store.dispatch(CoreConfigActions.setIsKorvuEcomm(true));
  const { getWingBuilder } = menuApiWingBuilder.endpoints;
  services.answerWith(() => ({ status: 500, body: { code: 1 } }));
  // The deal brings its own wings, so a failed menu costs only the dips. Without a deal there is
  // nothing to offer, and the error is passed on.
  const request = { dealRecipe: boneless, storeNumber: '1' };
  const { data } = await store.dispatch(getWingBuilder.initiate(request));
  expect(data).toMatchObject({ dips: [], wings: [{ id: 'boneless' }] });
  expect((await store.dispatch(getWingBuilder.initiate({ storeNumber: '1' }))).error).toMatchObject({
    status: 500,
  });
  services.answerWith(() => ({ body: aMenu() }));
  // Another store number gives this request its own cache entry, apart from the failed one for
  // store 1.
  const whole = await store.dispatch(getWingBuilder.initiate({ storeNumber: '2' }));
  expect(whole.data).toEqual({ dips: [], wings: [] });
});
