/** Not needed in a browser, which neither scales texts nor records sessions. */
export const setElementDefaults = () => {};
