/*
 * Turns a cart into an order and reports on orders afterwards. Placing one checks the cart and the
 * payments first, then charges, stores a snapshot of the cart, settles the points and empties the
 * cart. The status and the history are worked out from the stored orders when asked, with the
 * world's clock deciding how far an order has come. The balance of a gift card is answered here
 * too.
 */
import type { KorvuCart } from 'client-core';
import { MockData } from 'mock-server';
import { randomInt, randomUUID } from 'node:crypto';
import { z } from 'zod';
import { expectBody } from '../http/readBody';
import { Refusal } from '../http/refusal';
import type { RouteTable } from '../http/routes';
import { cartConflicts, cartReply, promisedTime } from '../rules/cartReply';
import { sum } from '../rules/linePrice';
import { orderTimes } from '../rules/orderTimes';
import { findReward } from '../rules/promotions';
import type { World } from '../world';
import { cartOf, emptyOut } from './carts';
import { callerOf, type Customer } from './customers';
import { type Charge, charge, findGiftCard } from './paymentsMemory';
import { findStore } from './stores';

/**
 * Id and number are separate: the id is the key in the world's orders, and the number is the short
 * one shown to the customer.
 */
export type Order = {
  id: string;
  number: string;
  customerId: string;
  /**
   * Both times are ISO strings. The history sorts by this one as text.
   */
  time: string;
  promised: string;
  /** The cart as it was ordered. */
  cart: KorvuCart['cart'];
  payment: Charge;
  /**
   * Recorded for the history. The customer's balance is kept separately on the customer.
   */
  pointsEarned: number;
};

/**
 * The agreement has to be literally true, and at least one payment is required. Amounts are whole
 * numbers, so adding them up is exact.
 */
const orderSchema = z.object({
  agreements: z.object({ coppaAgreement: z.literal(true) }),
  contactless: z.boolean(),
  emailOptin: z.boolean(),
  paymentMethods: z
    .array(
      z.object({
        amount: z.object({ amount: z.int(), currencyCode: z.literal('USD') }),
        paymentToken: z.string().optional(),
        type: z.enum(['CASH', 'CARD']),
      }),
    )
    .min(1),
  storeNumber: z.string(),
  smsPhoneNumber: z.string().optional(),
  smsOptin: z.boolean().optional(),
});

const cash: Charge = { type: 'CASH' };

export const orderRoutes: RouteTable = {
  'POST /ordering-gateway/orders': (call) => {
    const { world } = call;
    const cart = cartOf(call);
    const input = expectBody(orderSchema, call.body);
    const refuse = (message: string) => new Refusal(400, 'OrderRefused', message);
    // Catches an app that still shows another store than the one the cart was last moved to.
    if (input.storeNumber !== cart.storeNumber) throw refuse('The cart belongs to another store.');
    const [conflict] = cartConflicts(world, cart);
    if (conflict) throw refuse(conflict.message);
    // Taken before the cart is emptied. The order keeps this reply, and the total, points and
    // response are read from it.
    const ordered = cartReply(world, cart).cart;
    // The payments have to match the total exactly, neither less nor more. A cart without a total
    // is refused as well, since no sum equals undefined.
    if (sum(input.paymentMethods, ({ amount }) => amount.amount) !== ordered.total?.amount) {
      throw refuse('The payments do not add up to the total.');
    }

    const customer = callerOf(call);
    // Charging comes after the checks of store, conflicts and total, so an order refused by one of
    // them costs nothing. The first payment is the one recorded on the order.
    const [payment = cash] = input.paymentMethods.map(({ amount, paymentToken, type }) =>
      type === 'CARD' ? charge(world, customer, amount.amount, paymentToken) : cash,
    );
    // Members earn 2 points for each full 100 of the subtotal: 1799 gives 17 full hundreds and so
    // 34 points. Guests earn none. The number has six digits, as randomInt excludes the upper
    // bound.
    const order: Order = {
      id: randomUUID().replaceAll('-', '').toUpperCase(),
      number: String(randomInt(100_000, 1_000_000)),
      customerId: customer.id,
      time: world.now().toISOString(),
      promised: promisedTime(world, cart),
      cart: ordered,
      payment,
      pointsEarned: customer.isGuest
        ? 0
        : 2 * Math.floor((ordered.belowLineItems?.subtotal?.amount ?? 0) / 100),
    };
    const redeemed = sum(
      ordered.appliedLoyalty?.offers ?? [],
      (offer) => findReward(offer.loyaltyRewardId)?.reward?.points ?? 0,
    );
    // Earned and redeemed points are settled in one step: a balance of 100 with 34 earned and 60
    // redeemed becomes 74.
    customer.points += order.pointsEarned - redeemed;
    world.orders.set(order.id, order);
    // Changes the customer's cart in place, so the next order starts with the same store and no
    // lines.
    emptyOut(cart);
    return {
      submissionID: order.id,
      orderNumber: order.number,
      orderStatus: 'SUBMITTED',
      channel: ordered.channel,
      orderID: order.id,
      promisedTime: order.promised,
      storeNumber: ordered.storeNumber,
      orderTime: order.time,
      occasion: ordered.occasion,
    };
  },

  'GET /bvdapi/v2/orders/:id/status': ({ world, param }) => {
    const order = world.orders.get(param('id'));
    if (!order) throw new Refusal(404, 'NotFound', 'There is no such order.');
    return orderStatus(world, order);
  },

  'GET /customer-gateway/v1/orders': (call) => orderHistory(call.world, callerOf(call)),

  'POST /bvdapi/v2/giftcard/balance': ({ world, body }) => {
    const { number, pin } = expectBody(z.object({ number: z.string(), pin: z.string() }), body);
    // The card is looked up by its number and PIN joined into one string, while the reply shows
    // just the last four digits of the number.
    return { balance: findGiftCard(world, number + pin).balance, last_four: number.slice(-4) };
  },
};

/** A pizza from three days ago, so that the order history isn't empty. */
export function addPastOrder(world: World, customerId: string) {
  // The cart and the order's numbers come from the mock server's canned data, which is cast
  // because its type isn't the one that an order declares.
  const { cart } = MockData.updateCartRecipientCarryoutStore311016;
  const { orderID, orderNumber } = MockData.placeCustomerOrderTollanPizzaCarryoutStore311016;
  const time = new Date(world.now().getTime() - 3 * 86_400_000).toISOString();
  // The 34 points appear in the history only; the customer's balance isn't raised. The promised
  // time is simply the time of the order.
  const order = { id: orderID, number: orderNumber, customerId, time, promised: time, pointsEarned: 34 };
  const payment: Charge = { type: 'CARD', card_type: 'VISA', last_four: '1111' };
  world.orders.set(orderID, { ...order, cart: cart as Order['cart'], payment });
}

/** Newest first, with the customer gateway's snake_case keys. */
function orderHistory(world: World, customer: Customer) {
  // The order times come from toISOString, which writes UTC in a fixed format, so comparing them
  // as text puts them in order of time.
  return [...world.orders.values()]
    .filter((order) => order.customerId === customer.id)
    .sort((one, other) => other.time.localeCompare(one.time))
    .map(({ id, time, cart, payment, pointsEarned }) => {
      // The order holds just the store's number, so the address is looked up when the history is
      // asked for.
      const { address1, city, state, postal_code } = findStore(cart.storeNumber);
      return {
        order_id: id,
        order_time: time,
        total: { amount: cart.total?.amount, currency_code: 'USD' },
        payment_methods: [payment],
        line_items: cart.lineItems?.map(({ name, quantity, configuredProduct, configuredBundle }) => ({
          name,
          product_code: configuredProduct?.productCode ?? configuredBundle?.bundleCode,
          quantity,
        })),
        store: { address1, city, state, postal_code },
        recipient: { delivery_address: cart.recipient?.cartDeliveryAddress ?? null },
        occasion: cart.occasion,
        authorized_loyalty_metrics: { points_earned: pointsEarned },
      };
    });
}

function orderStatus(world: World, order: Order) {
  const { id, number, time, promised, cart } = order;
  const store = findStore(cart.storeNumber);
  const isDelivery = cart.occasion === 'DELIVERY';
  // An order without a recipient still gets a status; the name, phone and address fields are then
  // undefined.
  const { cartDeliveryAddress: address, firstName, lastName, phoneNumber } = cart.recipient ?? {};
  const ready = Date.parse(promised);
  const now = world.now().getTime();
  const { received, inOven, onTheWay, done } = orderTimes(order);
  // A step runs from its start up to, but not including, its end. With a start of 10 and an end of
  // 20, time 9 is pending, 10 is in progress and 20 is complete.
  const step = (place: number, start: number, end: number) => ({
    last_change_time: new Date(Math.min(now, Math.max(start, received))).toISOString(),
    sms_status: 'NONE',
    status: now >= end ? 'STEP_COMPLETE' : now >= start ? 'STEP_IN_PROGRESS' : 'STEP_PENDING',
    step_order: place,
  });
  // Times in milliseconds are divided by 1000 where the reply wants Unix seconds. The steps are
  // keyed by name and carry their order in step_order; each one ends at the moment the next
  // begins.
  return {
    customer_first_name: firstName,
    customer_last_name: lastName,
    customer_phone: phoneNumber,
    delivery_address: isDelivery
      ? {
          address1: address?.address1,
          address2: address?.address2,
          city: address?.city,
          state: address?.state,
          zip_code: address?.postalCode,
        }
      : {},
    estimated_time: Math.round(ready / 1000),
    ...(isDelivery && { estimated_delivery_time: Math.round(ready / 1000) }),
    last_status_change: time,
    order_item_description: cart.lineItems?.map((line) => line.name),
    order_item_quantity: cart.lineItems?.map((line) => line.quantity),
    order_number: number,
    order_time: time,
    order_total: cart.total?.amount,
    query_time: new Date(now).toISOString(),
    status: 200,
    steps: {
      in_oven: step(2, inOven, onTheWay),
      out_for_delivery: step(3, onTheWay, done),
      received: step(1, received, inOven),
    },
    store_number: cart.storeNumber,
    store_phone: store.phone_number,
    ticket_guid: id,
  };
}
