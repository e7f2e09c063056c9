/*
 * Shows a delivery's progress as a small web page. The query parameter is decoded and compared
 * with the stored orders; the order's times then give the title, the remaining minutes and the
 * car's position on the map.
 */
import { htmlPage } from '../http/htmlPage';
import type { RouteTable } from '../http/routes';
import { orderTimes } from '../rules/orderTimes';

/** The page for tracking a courier. `UID` is "_" followed by "store|order number" in Base64. */
export const courierRoutes: RouteTable = {
  'GET /tracker/': ({ world, query }) => {
    // Drops the first character without looking at it and decodes the rest. A missing parameter
    // gives an empty id, which matches no order because an order's text contains at least the bar.
    const id = Buffer.from((query.get('UID') ?? '').slice(1), 'base64').toString();
    const order = [...world.orders.values()].find(
      ({ number, cart }) => id === `${Number(cart.storeNumber)}|${number}`,
    );
    // Covers an unknown order and a carryout order in one test, since the optional chain gives
    // undefined for the former.
    if (order?.cart.occasion !== 'DELIVERY') {
      return htmlPage('No delivery here', '<p>We know of no delivery with this number.</p>', 404);
    }
    const { onTheWay, done } = orderTimes(order);
    const now = world.now().getTime();
    // The share of the road already driven, held between 0 and 1. If the courier leaves at minute
    // 20 and arrives at minute 30, minute 25 gives 0.5, and any time before minute 20 gives 0.
    const way = Math.min(1, Math.max(0, (now - onTheWay) / (done - onTheWay)));
    const title = now >= done ? 'Delivered' : now >= onTheWay ? 'Riley is on the way' : 'Riley is waiting';
    // Rounds up, so 61 seconds left reads as 2 minutes and the text doesn't reach 0 before the
    // delivery is done.
    const minutes = Math.ceil((done - now) / 60_000);
    const text = now >= done ? 'Enjoy your meal!' : `At your door in about ${minutes} min`;
    return htmlPage(title, `<p>${text}</p>${map(way)}<meta http-equiv="refresh" content="15">`);
  },
};

/** The road from the restaurant to the door, with the courier's car where it is now. */
function map(way: number): string {
  // The road runs from x = 30 to x = 290, hence the factor 260: halfway, the red line ends at 160.
  // The car is mirrored so that it faces the door.
  return `<svg viewBox="0 0 320 150" role="img" aria-label="Map" style="width:100%;border-radius:.75rem;background:#e8efe4">
  <path d="M30 110H290" stroke="#fff" stroke-width="22" stroke-linecap="round"/>
  <path d="M30 110H${30 + 260 * way}" stroke="#c8102e" stroke-width="6" stroke-linecap="round"/>
  <text x="14" y="84" font-size="30">🍕</text><text x="272" y="84" font-size="30">🏠</text>
  <text transform="translate(${44 + 260 * way} 119) scale(-1 1)" font-size="28">🚗</text>
</svg>`;
}
