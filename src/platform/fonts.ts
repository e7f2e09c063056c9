/** The phone's app carries its fonts; a browser fetches them. */
export const loadFonts = async () => {};
