/*
 * Collects unrelated constants: a default picture, ping settings, modal names, beacon ids and
 * screen titles. Nearly all are literals; the picture and the ping address are read from other
 * modules on load.
 */
import { pictures } from '#/foundation/look/images';
import { buildKeys } from '#/platform/settings';

export const defaultAppContent = { heroImage: pictures.DefaultHeroImage };

export const networkConfig = {
  pingTimeout: 1000,
  pingServerUrl: buildKeys.WEBSITE_URL,
  shouldPing: true,
  pingInterval: 5000,
  pingOnlyIfOffline: false,
  pingInBackground: true,
  httpMethod: 'HEAD',
  customHeaders: {},
} as const;

/**
 * `as const` keeps each value's literal type, so a union of the names can be derived from this
 * table.
 */
export const modals = {
  item: 'Item',
  checkout: 'Checkout',
  changePassword: 'ChangePassword',
  closeAccount: 'CloseAccount',
  editPaymentMethod: 'EditPaymentMethod',
  createAccount: 'CreateAccount',
  inbox: 'Inbox',
} as const;

export const beaconIds = ['56.03', '56.01a'] as const;

/** Titles of screens; the routes are `ScreenNames`. */
export const screenNames = [
  'home screen',
  'sign-in screen',
  'vell rewards screen',
  'email confirmation screen',
  'forgot password screen',
  'localization modal',
] as const;
