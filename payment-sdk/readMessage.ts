/** Parses a message from a page. Returns nothing if it isn't a record. */
export function readMessage(text: string): Partial<Record<string, unknown>> {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
}
