let logouts = 0;

/** How many logouts there have been, so that a token refresh can tell whether one came while it was under way. */
export const countLogouts = () => logouts;

export function addLogout() {
  logouts += 1;
}
