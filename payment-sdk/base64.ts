/** Standard Base64 of a text's UTF-8 bytes. */
export function encodeBase64(text: string): string {
  return btoa(
    encodeURIComponent(text).replace(/%(..)/g, (_, byte: string) => String.fromCharCode(parseInt(byte, 16))),
  );
}

/** Decodes the standard and the URL-safe alphabet, with or without padding. Throws on invalid input. */
export function decodeBase64(text: string): string {
  const standard = text.replace(/-/g, '+').replace(/_/g, '/').replace(/=+$/, '');
  const bytes = atob(standard.padEnd(Math.ceil(standard.length / 4) * 4, '='));
  return decodeURIComponent(
    Array.from(bytes, (byte) => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`).join(''),
  );
}

/** Decodes a record from Base64-encoded JSON. An empty text gives an empty record. */
export const decodeRecord = <Value extends object>(text: string): Partial<Value> =>
  text ? JSON.parse(decodeBase64(text)) : {};
