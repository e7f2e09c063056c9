export const variables = {
  MAP_REGION_PADDING: 30,
  APPLE_MAPS_ZOOM_IN: 0.6,
  APPLE_MAPS_ZOOM_OUT: 1.6,
  /** In cents. */
  DELIVERY_MINIMUM: 1500,
  MENU_SCROLL_Y_OFFSET: 50,
  REWARDS_EXPIRATION_DATE_FORMAT: 'yyyy-MM-dd',
  REWARDS_EXPIRATION_MSG_DAYS: 14,
  GIFT_CARD: {
    THIRD_PARTY_LENGTH: 16,
    THIRD_PARTY_PREFIX: '443613',
    LEGACY_LENGTH: 12,
    PIN_LENGTH: 4,
    EXPIRATION_DATE_LENGTH: 5,
    CVV2_LENGTH: 4,
  },
  ZERO_DOLLARS: '$0.00',
  /** A wings option of this name means that dips come with the wings. */
  INCLUDED_DIPS_MOD_NAME: 'Appetizer Topp',
  /** Sent as the delivery instructions when contactless drop-off is chosen. */
  DELIVERY_INSTRUCTIONS_CONTACTLESS: '@@',
} as const;
