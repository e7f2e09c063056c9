type ErrorRecord = Record<string, unknown>;

/**
 * Makes a record of a caught value that is safe to report. The HTTP client's errors carry tokens and keys, so of every
 * error, however deeply nested, only these four members are kept. Plain records stay as they are.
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

/** Uses `this[key]`, because `value` is already the result of the HTTP error's own `toJSON`, secrets included. */
function reportable(this: ErrorRecord, key: string, value: unknown) {
  const member = this[key];
  return member instanceof Error ? errorRecord(member) : value;
}
