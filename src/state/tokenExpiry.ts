export const tokenIsStillValid = (expiry: string): boolean => millisecondsUntil(expiry) > 0;

export const getSecondsUntilTokenExpires = (expiry: string): number =>
  Math.floor(millisecondsUntil(expiry) / 1000);

/** The moment so many seconds from now, as ISO 8601 text in UTC; now itself when that is no date. */
export function getTokenExpDateFromSeconds(seconds: number): string {
  const date = new Date(Date.now() + seconds * 1000);
  return (Number.isNaN(date.getTime()) ? new Date() : date).toISOString();
}

/**
 * Never below 0; 0 too for an expiry that can't be read. One without a zone is in UTC. Every start comes by here, long
 * before it needs the date library.
 */
function millisecondsUntil(expiry: string): number {
  const hasZone = /(Z|[+-]\d\d:?\d\d)$/i.test(expiry);
  return Math.max(0, Date.parse(hasZone ? expiry : `${expiry}Z`) - Date.now()) || 0;
}
