export type ErrorRecord = Record<string, unknown>;

/**
 * What a report may say of a caught value. An error turns to "{}" as JSON, and the HTTP client's carries tokens and
 * keys, so only these four members of an error travel; plain records stay as they are.
 */
export function errorRecord(caught: unknown): ErrorRecord {
  if (caught instanceof Error) {
    const { name, message, code, status }: Error & { code?: unknown; status?: unknown } = caught;
    return { name, message, ...(code !== undefined && { code }), ...(status !== undefined && { status }) };
  }
  if (typeof caught === 'object' && caught !== null) {
    return Object.fromEntries(
      Object.entries(caught).map(([key, value]) => [
        key,
        value instanceof Error ? errorRecord(value) : value,
      ]),
    );
  }
  return { message: String(caught) };
}
