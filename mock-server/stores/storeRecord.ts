import { pictureHost } from '../hosts';
import { opaqueText } from '../opaqueText';
import { earliestOpening, storeHours, type HoursEntry } from './storeHours';
import { storeTable, type StoreRow } from './storeTable';

/** The stores of one search, each with its distance in miles from the searched place. */
export function storeSearchReply(place: string, stores: [number: string, miles: string][]) {
  return stores.map(([number, miles]) => storeSearchRecord(storeRow(number), place, miles));
}

export function storeRow(number: string): StoreRow {
  const row = storeTable.find((store) => store.number === number);
  if (!row) throw new Error(`There is no store ${number}.`);
  return row;
}

function storeSearchRecord(row: StoreRow, place: string, miles: string) {
  const hours = storeHours(row.hours);
  return {
    ...plainFields(row, `2024-06-20T${earliestOpening(hours, 4)}-05:00`),
    hours,
    taxes: null,
    payment_types: null,
    occasions: occasions(row),
    metadata: metadata(row),
    distance: { unit: 'mi', value: miles },
    latitude: row.at[0],
    longitude: row.at[1],
    token: localizationToken(row.number, place),
  };
}

/** A store's own record. For some stores, it contradicts the search results. */
export function storeInfoRecord(
  row: StoreRow,
  { ferrow, hours, startOfDay }: { ferrow: boolean; hours: HoursEntry[]; startOfDay: string },
) {
  const { landmark: _, ...plain } = plainFields(row, startOfDay, ferrow);
  return {
    ...plain,
    hours,
    availability: hours,
    taxes: ['Sales Tax', 'desc2', 'desc3', 'desc4'].map((name, place) => ({
      application_stage: 1,
      name,
      tax_id: place === 0 ? 'desc1' : name,
      tax_rate: -1,
    })),
    payment_types: ['cash', 'creditcard', 'giftcard', 'applepay'].map((type) => ({
      max_order: 100000,
      name: type.toUpperCase(),
      occasions: ['DELIVERY', 'CARRYOUT'],
      type,
      ...(type.endsWith('card') && { metadata: { accepted_cc_types: ['VISA', 'MC', 'DISC', 'AMEX'] } }),
    })),
    occasions: occasions(row),
    metadata: metadata(row),
  };
}

function plainFields(row: StoreRow, startOfDay: string, ferrow?: boolean) {
  return {
    address1: row.address1,
    ...(row.address2 && { address2: row.address2 }),
    ...(row.futureOrders !== false && { allows_future_orders: true }),
    city: row.city,
    country: row.country ?? 'USA',
    ...(ferrow !== undefined && { ferrow }),
    future_order_days: row.futureOrderDays ?? 7,
    ...(row.landmark && { landmark: row.landmark }),
    online_status: 'online',
    phone_number: row.phone,
    postal_code: row.zip,
    show_unavailable_stock: true,
    start_of_day: startOfDay,
    state: 'TX',
    status: row.status ?? 'DC',
    store_id: row.number,
    store_number: row.number,
    timezone: 'America/Chicago',
  };
}

function occasions(row: StoreRow) {
  const common = { apply_discount_to_net: true };
  const maximum = row.maximum ?? 100000;
  return [
    {
      allow_tip: true,
      ...common,
      max_order: maximum,
      name: 'Carryout',
      occasion_id: 'CARRYOUT',
      service_time: 15,
    },
    {
      ...(row.deliveryTip && { allow_tip: true }),
      ...common,
      display_order: 1,
      max_order: maximum,
      min_order: row.deliveryMinimum ?? 1099,
      name: 'Delivery',
      occasion_id: 'DELIVERY',
      service_time: row.deliveryMinutes ?? 35,
    },
  ];
}

function metadata(row: StoreRow) {
  return {
    allow_free_alc_delv_promo: false,
    allow_free_soda_1L_delv_promo: false,
    allow_free_soda_20oz_delv_promo: false,
    apple_pay_enabled: row.wallet ?? true,
    call_booze_engine: row.alcohol ?? true,
    can_partial_auth: true,
    contactless: row.contactless ?? 'Contactless Curbside',
    contactless_feature: '1',
    contactless_message:
      'Contactless delivery keeps everybody safe:<br><ul class="contactless-list">' +
      '<li class="contactless-item">Your driver sets the order down at your door, on a clean surface</li>' +
      '<li class="contactless-item">They ring the bell, then step back at least six feet and wait</li>' +
      '<li class="contactless-item">You pick your order up when you are ready, and enjoy it hot</li></ul>' +
      '<br>Please pay online and leave your tip with the order, thank you',
    curbsideCO_feature: true,
    ...(!row.contactless && {
      curbsideCO_localization_header: 'Curbside Carryout',
      curbsideCO_localization_image: `${pictureHost}/store/curbside/localization/carryout-curbside-header-red-and-white.png`,
      curbsideCO_message: 'Tick the curbside pickup choice at the checkout.',
    }),
    ...(row.contactless === 'Pickup' && {
      curbsidePU_localization_header: 'This store has a pickup window: stay in your car',
      curbsidePU_localization_image: `${pictureHost}/store/pickup-window/localization/fast-lane-header-red-white-3x.png`,
      curbsidePU_message:
        'Choose the Fast Lane&trade; at checkout, then drive up to the pickup window. ' +
        'We hand your order over, and you need not leave your car.',
    }),
    is_age_gate_no_cash_on_delivery: true,
    new_menu_active: false,
    no_curbside: row.contactless !== undefined,
    pos_type: '2',
    show_sodium_alerts: false,
    store_concept: row.concept ?? 'DEL',
    tip_percent_values: ['18', '20', '25'],
  };
}

function localizationToken(store: string, place: string): string {
  const seed = `${store}/${place}`;
  const bodyLength = 382 + (Number(store) % 74);
  return [
    opaqueText(`${seed}/1`, 64),
    opaqueText(`${seed}/2`, bodyLength),
    opaqueText(`${seed}/3`, 342),
  ].join('.');
}
