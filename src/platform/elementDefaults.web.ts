/** A browser enlarges no text by itself and records no session. */
export const setElementDefaults = () => {};
