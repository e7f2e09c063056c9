/** Copies a service's reply, converting the keys of its records to camelCase at every depth. */
export function snakeToCamel<Result>(value: unknown): Result {
  return convert(value) as Result;
}

function convert(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(convert);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([key, member]) => [camelKey(key), convert(member)]));
}

function camelKey(key: string) {
  const words = key.includes('_') ? key.toLowerCase() : key;
  return words.replace(/[-_]([a-z0-9])/gi, (_, initial: string) => initial.toUpperCase());
}
