export const tokenIsStillValid = (expiry: string): boolean => millisecondsUntil(expiry) > 0;

export const getSecondsUntilTokenExpires = (expiry: string): number =>
  Math.floor(millisecondsUntil(expiry) / 1000);

/** The time that many seconds from now, as ISO 8601 text in UTC. An invalid number gives the current time. */
export function getTokenExpDateFromSeconds(seconds: number): string {
  const date = new Date(Date.now() + seconds * 1000);
  return (Number.isNaN(date.getTime()) ? new Date() : date).toISOString();
}

/**
 * Never negative, and 0 for an unreadable expiry. A time without a zone is UTC. Written without the date library, which
 * isn't loaded this early in a start.
 */
function millisecondsUntil(expiry: string): number {
  const hasZone = /(Z|[+-]\d\d:?\d\d)$/i.test(expiry);
  return Math.max(0, Date.parse(hasZone ? expiry : `${expiry}Z`) - Date.now()) || 0;
}
