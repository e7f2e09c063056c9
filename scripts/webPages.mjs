/** The settings that name the web pages which the app opens, for a host that has them all. */
export const webPageSettings = (host) => ({
  WEBSITE_URL: host,
  REWARDS_WEBSITE_URL: host,
  DO_NOT_SELL_URL: `${host}/do-not-sell`,
  CLOSE_ACCOUNT_URL: `${host}/close-account`,
});
