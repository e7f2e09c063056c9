type Part = string | undefined;

/** Joins the parts of an address that are there; blanks join those in a list: `addressText(city, [state, postalCode])`. */
export const addressText = (...parts: (Part | Part[])[]): string =>
  parts
    .map((part) => (Array.isArray(part) ? part.filter(Boolean).join(' ') : part))
    .filter(Boolean)
    .join(', ');
