/** What a page posted; nothing when it is no record. */
export function readMessage(text: string): Partial<Record<string, unknown>> {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
}
