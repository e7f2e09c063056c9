import { androidPackage, buildKeys } from '#/platform/settings';

const { WEBSITE_URL, REWARDS_WEBSITE_URL, DO_NOT_SELL_URL, CLOSE_ACCOUNT_URL, APP_STORE_ID } = buildKeys;

/** Web pages that the app opens inside itself. */
export const webViewLinks = {
  aboutVellRewards: `${REWARDS_WEBSITE_URL}/terms/`,
  contactUs: `${WEBSITE_URL}/contact-us`,
  dontSellInfo: DO_NOT_SELL_URL,
  vellRewardsFAQ: `${REWARDS_WEBSITE_URL}/faq/`,
  moreInfoGlutenFree: `${WEBSITE_URL}/gluten-free-crust`,
  moreInfoCauliCrust: `${WEBSITE_URL}/cauliflower-crust`,
  optOutVellRewards: CLOSE_ACCOUNT_URL,
  privacyPolicy: `${WEBSITE_URL}/privacy-policy`,
  termsOfUse: `${WEBSITE_URL}/terms-of-use`,
};

export const appStoreLinks = {
  androidStoreLink: `market://details?id=${androidPackage}`,
  iosStoreLink: `itms-apps://itunes.apple.com/app/id${APP_STORE_ID}`,
};
