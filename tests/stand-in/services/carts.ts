/*
 * Handles the cart routes of the ordering gateway, with carts kept in the shared world by customer
 * id. A handler resolves the token to a customer, takes that customer's live cart, changes it in
 * place and answers with a reply worked out from the cart's present state. A cart comes into being
 * when a store and an occasion are chosen, and the handlers that look one up refuse until then. A
 * line is checked against the store's menu before it is stored, together with the description made
 * for it at that moment. Ordering uses the same lookup, and empties the cart afterwards without
 * removing it.
 */
import type { CartCreationRequest, CartRecipient, KorvuCartLineItem } from 'client-core';
import { randomUUID } from 'node:crypto';
import { z } from 'zod';
import { callerOf } from './customers';
import { findStore } from './stores';
import { expectBody } from '../http/readBody';
import { Refusal } from '../http/refusal';
import type { Call, RouteTable } from '../http/routes';
import { describeLine, lineConflicts, type CartLine } from '../rules/cartLine';
import { cartReply } from '../rules/cartReply';
import { findPromotion, findReward, promotionDefinition, promotions } from '../rules/promotions';
import { storeMenu } from '../rules/storeMenu';

/**
 * The picked fields come from the creation request and are replaced together when the customer
 * chooses a store again. The rest belongs to this service and outlives a change of store, except
 * for the channel, which is read anew from the query.
 */
export type Cart = Pick<
  CartCreationRequest,
  'storeNumber' | 'occasion' | 'deliveryAddress' | 'requestedTime'
> & {
  id: string;
  customerId: string;
  channel: string;
  /** The lines, each with its last reply to the customer. */
  lines: (CartLine & { reply: KorvuCartLineItem })[];
  /**
   * A whole number, not negative, because the tip route's schema lets nothing else through. It is
   * 0 until the customer sets it.
   */
  tip: number;
  /**
   * Absent until the recipient route sets it, and undefined again after the cart is emptied.
   */
  recipient?: CartRecipient;
  /**
   * Upper-case codes without duplicates; a code that matches no promotion isn't stored.
   */
  promoCodes: string[];
  /** Ids of the rewards to redeem. */
  rewards: string[];
};

const base = '/ordering-gateway/carts';

/**
 * The address is a loose object so that keys not named here survive, where a plain Zod object
 * would drop them. A requested time without an offset or Z is refused, since it wouldn't name one
 * moment.
 */
const creationSchema = z.object({
  storeNumber: z.string().min(1),
  occasion: z.enum(['CARRYOUT', 'DELIVERY']),
  deliveryAddress: z.looseObject({}).optional(),
  requestedTime: z.iso.datetime({ offset: true }).optional(),
});

const modifiersSchema = z
  .array(z.object({ modifierCode: z.string(), modifierWeightCode: z.string(), slotCode: z.string() }))
  .optional();
const productSchema = z.object({
  productCode: z.string(),
  variantCode: z.string(),
  selectedModifiers: modifiersSchema,
});
const choicesSchema = z.array(
  z.object({
    choiceID: z.string(),
    configuredProduct: productSchema,
    quantity: z.int().positive(),
    specialInstructions: z.string().optional(),
  }),
);
/**
 * Shared by products and bundles. The quantity starts at 1, so a line can't be removed by setting
 * it to 0; that takes the DELETE route.
 */
const common = { quantity: z.int().positive(), specialInstructions: z.string().optional() };

/**
 * The defaults let a request name just products or just bundles. A body with neither passes this
 * schema and is refused in the route.
 */
const additionSchema = z.object({
  products: z.array(z.object({ ...common, configuredProduct: productSchema })).default([]),
  bundles: z
    .array(
      z.object({
        ...common,
        configuredBundle: z.object({ bundleCode: z.string(), configuredChoices: choicesSchema }),
      }),
    )
    .default([]),
});

/**
 * A change names the line by its id and leaves out the product or bundle code, which the route
 * works out itself.
 */
const changeSchema = z.object({
  products: z
    .array(
      z.object({
        ...common,
        lineItemId: z.string(),
        variantCode: z.string(),
        selectedModifiers: modifiersSchema,
      }),
    )
    .default([]),
  bundles: z
    .array(z.object({ ...common, lineItemId: z.string(), configuredChoices: choicesSchema }))
    .default([]),
});

const recipientSchema = z.object({
  email: z.string(),
  firstName: z.string(),
  lastName: z.string(),
  phoneNumber: z.string(),
});

export const cartRoutes: RouteTable = {
  /** Changes the cart's store, occasion and time, and keeps its lines. */
  [`POST ${base}`]: (call) => {
    const wanted = expectBody(creationSchema, call.body);
    findStore(wanted.storeNumber);
    // The schema can't see that the address depends on the occasion, so the rule is checked here,
    // before the stored cart is touched.
    if (wanted.occasion === 'DELIVERY' && !wanted.deliveryAddress) {
      throw new Refusal(400, 'DeliveryAddressMissing', 'A delivery needs an address.');
    }
    const customerId = callerOf(call).id;
    // A customer who already has a cart keeps its id, lines, tip, codes and rewards; a new
    // customer starts with an empty one.
    const former = call.world.carts.get(customerId) ?? emptyCart(customerId);
    // Takes the old address and time out before merging. Both are optional in the request, so
    // without this step a change from delivery to carryout that sends neither would still carry
    // the former address.
    const { deliveryAddress, requestedTime, ...kept } = former;
    const cart = { ...kept, ...wanted, channel: call.query.get('channel') ?? 'WEB' };
    call.world.carts.set(customerId, cart);
    // Updates the lines in place for the new store and occasion, and so has to run before the
    // reply is built.
    for (const line of cart.lines) describe(cart, line);
    return cartReply(call.world, cart);
  },

  [`GET ${base}`]: (call) => cartReply(call.world, cartOf(call)),

  [`PUT ${base}/reassign`]: (call) => {
    const { newCustomerID, currentCustomerID } = expectBody(
      z.object({ newCustomerID: z.string(), currentCustomerID: z.string() }),
      call.body,
    );
    const { carts, customers } = call.world;
    // The token has to belong to the new owner, and the present owner has to be a known guest. An
    // unknown id yields undefined here and gets the same 403 as a member's id.
    if (callerOf(call).id !== newCustomerID || !customers.get(currentCustomerID)?.isGuest) {
      throw new Refusal(
        403,
        'Forbidden',
        'Only a guest’s cart can be taken over, and only by its new owner.',
      );
    }
    const cart = carts.get(currentCustomerID);
    if (!cart) throw notLocalized();
    // Deleting comes before setting, so the cart survives even if both ids are the same. A cart
    // that the new owner already had is replaced, not merged.
    carts.delete(currentCustomerID);
    cart.customerId = newCustomerID;
    carts.set(newCustomerID, cart);
    return cartReply(call.world, cart);
  },

  [`POST ${base}/clear`]: (call) => {
    const cart = cartOf(call);
    emptyOut(cart);
    return cartReply(call.world, cart);
  },

  [`POST ${base}/items`]: (call) => {
    const cart = cartOf(call);
    const { products, bundles } = expectBody(additionSchema, call.body);
    // Renames the configured product or bundle to the key that a cart line uses and gives each
    // line a fresh id. Quantity and instructions pass through in the rest object.
    const lines = [
      ...products.map(({ configuredProduct: product, ...line }) => ({ ...line, id: randomUUID(), product })),
      ...bundles.map(({ configuredBundle: bundle, ...line }) => ({ ...line, id: randomUUID(), bundle })),
    ];
    if (lines.length === 0) throw new Refusal(400, 'BadRequest', 'There is nothing to add.');
    // All lines are checked before push receives any of them, so one refused line means that none
    // of the request's lines is added.
    cart.lines.push(...lines.map((line) => accept(cart, line)));
    return cartReply(call.world, cart);
  },

  [`PUT ${base}/items`]: (call) => {
    const cart = cartOf(call);
    const { products, bundles } = expectBody(changeSchema, call.body);
    for (const { lineItemId, variantCode, selectedModifiers, ...line } of products) {
      const productCode = findLine(cart, lineItemId).product?.productCode ?? '';
      // The menu tells which product the variant belongs to, so choosing a variant of another
      // product also changes the product code. The line's former code serves if the menu doesn't
      // know the variant.
      const owner = storeMenu(cart.storeNumber).variants.get(variantCode)?.product.productCode;
      const product = { productCode: owner ?? productCode, variantCode, selectedModifiers };
      replace(cart, { ...line, id: lineItemId, product });
    }
    for (const { lineItemId, configuredChoices, ...line } of bundles) {
      // The bundle itself can't be changed here, just its choices, so its code is taken from the
      // stored line.
      const bundleCode = findLine(cart, lineItemId).bundle?.bundleCode ?? '';
      replace(cart, { ...line, id: lineItemId, bundle: { bundleCode, configuredChoices } });
    }
    return cartReply(call.world, cart);
  },

  [`DELETE ${base}/items`]: (call) => {
    const cart = cartOf(call);
    // Accepts repeated parameters and comma-separated lists alike: ids=a,b&ids=c gives a, b and c.
    // Without the parameter the list is empty and nothing is removed.
    const ids = call.query.getAll('ids').flatMap((list) => list.split(','));
    // Looks up every id before anything is removed, so a single unknown one answers 404 and leaves
    // the cart as it was.
    for (const id of ids) findLine(cart, id);
    cart.lines = cart.lines.filter((line) => !ids.includes(line.id));
    return cartReply(call.world, cart);
  },

  [`POST ${base}/promocode/:code`]: (call) => {
    const cart = cartOf(call);
    const code = call.param('code').toUpperCase();
    // An unknown code is no error: the cart stays unchanged, and the code goes to the reply
    // builder separately.
    if (!findPromotion(code)) return cartReply(call.world, cart, code);
    // The set makes entering the same code twice harmless, and keeps the codes in the order of
    // their first entry.
    cart.promoCodes = [...new Set([...cart.promoCodes, code])];
    return cartReply(call.world, cart);
  },

  [`DELETE ${base}/promocode/:code`]: (call) => {
    const cart = cartOf(call);
    cart.promoCodes = cart.promoCodes.filter((code) => code !== call.param('code').toUpperCase());
    return cartReply(call.world, cart);
  },

  [`POST ${base}/loyalty`]: (call) => {
    const cart = cartOf(call);
    const { loyaltyOfferId, operation } = expectBody(
      z.object({ loyaltyOfferId: z.string(), operation: z.enum(['apply', 'remove']) }),
      call.body,
    );
    // Leaving out the named reward first does the whole work of "remove", and makes a repeated
    // "apply" count and store the reward once.
    const others = cart.rewards.filter((id) => id !== loyaltyOfferId);
    if (operation === 'apply') {
      // Rewards already in the cart claim their points too. With one of 60 points in the cart,
      // applying another of 40 takes a balance of 100. Nothing is deducted here; that happens when
      // the order is placed.
      const spent = others.reduce((points, id) => points + (findReward(id)?.reward?.points ?? 0), 0);
      const price = findReward(loyaltyOfferId)?.reward?.points;
      // Compares with undefined, not for falsiness, so that a reward costing 0 points would still
      // count as found.
      if (price === undefined) throw new Refusal(404, 'NotFound', 'There is no such reward.');
      if (callerOf(call).points < spent + price) {
        throw new Refusal(400, 'OFFER_NOT_REDEEMABLE', 'There are not enough points for this reward.');
      }
      others.push(loyaltyOfferId);
    }
    cart.rewards = others;
    return cartReply(call.world, cart);
  },

  [`PUT ${base}/tip`]: (call) => {
    const cart = cartOf(call);
    cart.tip = expectBody(
      z.object({ amount: z.int().nonnegative(), currencyCode: z.literal('USD') }),
      call.body,
    ).amount;
    return cartReply(call.world, cart);
  },

  [`PUT ${base}/recipient`]: (call) => {
    const cart = cartOf(call);
    cart.recipient = expectBody(recipientSchema, call.body);
    return cartReply(call.world, cart);
  },

  'GET /ordering-gateway/promotions/:id': (call) => {
    const promotion = promotions.find((candidate) => candidate.id === call.param('id'));
    if (!promotion) throw new Refusal(404, 'NotFound', 'There is no such promotion.');
    // The definition is built from the menu of the cart's store, so this route needs a cart as
    // well.
    return promotionDefinition(storeMenu(cartOf(call).storeNumber), promotion);
  },
};

/**
 * Returns the stored object, not a copy, so handlers change it without putting it back into the
 * map. A bad token is refused with 401 before a missing cart is with 400.
 */
export function cartOf(call: Call): Cart {
  const cart = call.world.carts.get(callerOf(call).id);
  if (!cart) throw notLocalized();
  return cart;
}

/** Empties the cart after an order, but keeps its store. */
export function emptyOut(cart: Cart) {
  // The id, occasion, delivery address and channel stay as well. The lists are replaced by new
  // arrays, so whoever still holds a former one doesn't see it change.
  Object.assign(cart, {
    lines: [],
    tip: 0,
    recipient: undefined,
    promoCodes: [],
    rewards: [],
    requestedTime: undefined,
  });
}

const notLocalized = () => new Refusal(400, 'CartNotLocalized', 'Cart is not localized');

/**
 * The return type leaves out the store, occasion and channel, so the compiler makes the creation
 * route supply them.
 */
function emptyCart(customerId: string): Omit<Cart, 'storeNumber' | 'occasion' | 'channel'> {
  return {
    id: randomUUID(),
    customerId,
    lines: [],
    tip: 0,
    promoCodes: [],
    rewards: [],
  };
}

/**
 * Throws instead of returning undefined, which lets callers use it purely as a check, as the
 * DELETE route does.
 */
function findLine(cart: Cart, id: string) {
  const line = cart.lines.find((candidate) => candidate.id === id);
  if (!line) throw new Refusal(404, 'NotFound', `There is no line ${id} in the cart.`);
  return line;
}

/**
 * Keeps the line's place in the list. The lookup throws for an unknown id, so the index can't be
 * -1, and a refused line leaves the former one standing.
 */
function replace(cart: Cart, line: CartLine) {
  const place = cart.lines.indexOf(findLine(cart, line.id));
  cart.lines[place] = accept(cart, line);
}

/** Refuses a new or changed line that the store can't make. */
function accept(cart: Cart, line: CartLine) {
  const menu = storeMenu(cart.storeNumber);
  // The first conflict is enough to refuse the line, and its message becomes the answer.
  const [conflict] = lineConflicts(menu, line, cart.occasion);
  if (conflict) throw new Refusal(400, 'LineItemConflict', conflict.message);
  return { ...line, reply: describeLine(menu, line) };
}

/** After changing the store, a line that the new one can't make keeps its former name and price. */
function describe(cart: Cart, line: Cart['lines'][number]) {
  const menu = storeMenu(cart.storeNumber);
  // Unlike a new or changed line, a conflicting one isn't refused here, so the change of store
  // still goes through.
  if (lineConflicts(menu, line, cart.occasion).length === 0) line.reply = describeLine(menu, line);
}
