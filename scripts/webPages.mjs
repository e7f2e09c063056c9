/** The settings for the addresses of the app's web pages, if all of them are on one host. */
export const webPageSettings = (host) => ({
  WEBSITE_URL: host,
  REWARDS_WEBSITE_URL: host,
  DO_NOT_SELL_URL: `${host}/do-not-sell`,
  CLOSE_ACCOUNT_URL: `${host}/close-account`,
});
