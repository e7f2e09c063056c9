/**
 * Builds the reply to a submitted carryout order, in which `submissionID` and `orderID` are the
 * same `id`.
 */
export function placedOrder(
  id: string,
  number: string,
  store: string,
  orderTime: string,
  promisedTime: string,
) {
  return {
    submissionID: id,
    orderNumber: number,
    orderStatus: 'SUBMITTED',
    channel: 'WEB',
    orderID: id,
    promisedTime,
    storeNumber: store,
    orderTime,
    occasion: 'CARRYOUT',
  };
}
