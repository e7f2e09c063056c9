/**
 * Shortens text so that the three dots still fit within the maximum: with 8, "Pepperoni" becomes
 * "Peppe...". Text of exactly the maximum length stays whole.
 */
export function truncateText(text: string, maximum: number): string {
  return text.length > maximum ? `${text.slice(0, maximum - 3)}...` : text;
}
