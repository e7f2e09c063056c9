/** The phone's app contains its fonts; only a browser has to load them. */
export const loadFonts = async () => {};
