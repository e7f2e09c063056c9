/** Forms of the in-app survey service. */
export const medalliaSurveyIds = {
  rateApp: { ios: '51507', android: '51506' },
} as const;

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
