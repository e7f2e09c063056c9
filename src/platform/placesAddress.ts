/** Scheme and host of the address search. */
export const placesAddress = 'https://maps.googleapis.com';
