type ErrorRecord = Record<string, unknown>;

/**
 * What a report may say of a caught value. An error turns to "{}" as JSON, and the HTTP client's carries tokens and
 * keys, so only these four members of an error travel, however deep it lies; plain records stay as they are.
 */
export function errorRecord(caught: unknown): ErrorRecord {
  if (caught instanceof Error) {
    const { name, message, code, status }: Error & { code?: unknown; status?: unknown } = caught;
    return { name, message, ...(code !== undefined && { code }), ...(status !== undefined && { status }) };
  }
  if (typeof caught !== 'object' || caught === null) return { message: String(caught) };
  try {
    const copy: ErrorRecord = JSON.parse(JSON.stringify(caught, reportable));
    return { ...copy };
  } catch {
    return { message: `Unreadable record of ${Object.keys(caught).join(', ')}` };
  }
}

/** Looks at the member itself: `value` is what the HTTP client's error makes of itself for JSON, secrets included. */
function reportable(this: ErrorRecord, key: string, value: unknown) {
  const member = this[key];
  return member instanceof Error ? errorRecord(member) : value;
}
