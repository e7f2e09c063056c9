/** Drops every field and list entry that is null or undefined, at every depth; false, 0 and "" stay. */
export function removeNulls<Value>(value: Value): Value {
  return withoutNulls(value) as Value;
}

function withoutNulls(value: unknown): unknown {
  if (Array.isArray(value)) return value.filter(isPresent).map(withoutNulls);
  if (!isRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value)
      .filter(([, field]) => isPresent(field))
      .map(([key, field]) => [key, withoutNulls(field)]),
  );
}

/** The last segment of a path-like id. */
export function parseGqlId(id = '', separator = '/'): string {
  return id.split(separator).at(-1) ?? '';
}

/** Turns the keys of records into snake_case, at every depth. */
export function camelToSnake(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(camelToSnake);
  if (!isRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, field]) => [
      key.replace(/[A-Z]/g, (capital) => `_${capital.toLowerCase()}`),
      camelToSnake(field),
    ]),
  );
}

const isPresent = (value: unknown): boolean => value !== null && value !== undefined;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;
