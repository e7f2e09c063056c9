/** Its services answer no browser: the page's own host answers in their place. */
export const placesAddress = '';
