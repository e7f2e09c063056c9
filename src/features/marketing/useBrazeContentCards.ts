import { recordCardPressed, recordCardSeen } from '#/platform/marketing';

/** Tells the marketing service what became of its cards, by their ids. */
export const useBrazeContentCards = () => ({
  logContentCardImpression: recordCardSeen,
  logContentCardPressed: recordCardPressed,
});
