import { serviceMinutes } from './storeHours';
import type { Order } from '../services/orders';
import { findStore } from '../services/stores';

const minute = 60_000;

/** When each step of an order begins, and when the customer has it, in milliseconds. */
export function orderTimes({ time, promised, cart }: Order) {
  const ready = Date.parse(promised);
  const preparation = serviceMinutes(findStore(cart.storeNumber), cart.occasion) * minute;
  const received = Date.parse(time);
  const inOven = Math.max(received + minute, ready - preparation * 0.8);
  if (cart.occasion === 'DELIVERY') {
    return { received, inOven, onTheWay: Math.max(inOven + minute, ready - preparation * 0.4), done: ready };
  }
  // A carryout order goes straight from the oven to the customer.
  const collected = ready + Math.min(10 * minute, preparation);
  return { received, inOven, onTheWay: collected, done: collected };
}
