import { recordCardPressed, recordCardSeen } from '#/platform/marketing';

/** Reports to the marketing service what the customer did with its cards. */
export const useBrazeContentCards = () => ({
  logContentCardImpression: recordCardSeen,
  logContentCardPressed: recordCardPressed,
});
