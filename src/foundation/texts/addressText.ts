type Part = string | undefined;

/**
 * Joins the parts of an address with commas and skips missing ones. Parts in an array are joined with spaces:
 * `addressText(city, [state, postalCode])`.
 */
export const addressText = (...parts: (Part | Part[])[]): string =>
  parts
    .map((part) => (Array.isArray(part) ? part.filter(Boolean).join(' ') : part))
    .filter(Boolean)
    .join(', ');
