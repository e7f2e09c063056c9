/** The bar with the title lies over the first of this. */
const coveredByBar = 12;

/** Above the choices of a deal's step. A long title takes a second line. */
export const roomBelowBar = (title: string) => ({ paddingTop: coveredByBar + (title.length < 24 ? 32 : 44) });
