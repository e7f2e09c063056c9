/**
 * Holds a PNG picture inline as a base64 data URI.
 */
export const discoverCardPicture = 'data:image/png;base64,';
