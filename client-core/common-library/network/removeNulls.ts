/** Drops every field and list entry that is null or undefined, at every depth. False, 0 and "" stay. */
export function removeNulls<Value>(value: Value): Value {
  return withoutNulls(value) as Value;
}

function withoutNulls(value: unknown): unknown {
  if (Array.isArray(value)) return value.filter(isPresent).map(withoutNulls);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value)
      .filter(([, field]) => isPresent(field))
      .map(([key, field]) => [key, withoutNulls(field)]),
  );
}

const isPresent = (value: unknown): boolean => value !== null && value !== undefined;
