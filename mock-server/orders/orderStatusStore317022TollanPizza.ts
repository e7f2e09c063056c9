/**
 * Holds the canned status of an order that has been received but isn't in the oven yet. Fields
 * that must agree share one time stamp and one order number.
 */
const received = '2024-05-13T16:53:43.600+00:00';
const orderNumber = '42AC760B025546088FA8D743A259C73A';

/**
 * `estimated_time` is in Unix seconds: 1715620124 is 17:08:44 UTC, 15 minutes after `order_time`.
 */
export const orderStatusStore317022TollanPizza = {
  customer_first_name: 'bypassSuccess',
  customer_last_name: 'Test',
  customer_phone: '+19725550142',
  delivery_address: {},
  estimated_time: 1715620124,
  last_status_change: received,
  order_item_description: ['Tollan Pizza'],
  order_item_quantity: [1],
  order_number: orderNumber,
  order_time: '2024-05-13T16:53:44Z',
  order_total: 1926,
  query_time: '2024-05-13T16:53:46.600+00:00',
  status: 200,
  steps: {
    in_oven: step(2, 'STEP_PENDING', 'NULL'),
    out_for_delivery: step(3, 'STEP_PENDING', 'NULL'),
    received: step(1, 'STEP_IN_PROGRESS', 'NONE'),
  },
  store_number: '317022',
  store_phone: '(972) 555-0190',
  ticket_guid: orderNumber,
};

function step(order: number, status: string, smsStatus: string) {
  return { last_change_time: received, sms_status: smsStatus, status, step_order: order };
}
