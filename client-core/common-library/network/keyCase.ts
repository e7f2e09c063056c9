/** Copies a service's reply, converting the keys of its records to camelCase at every depth. */
export const snakeToCamel = <Result>(value: unknown): Result => renameKeys(value, camelKey) as Result;

/** Copies what a service is to receive, converting the keys of its records to snake_case at every depth. */
export const camelToSnake = (value: unknown): unknown => renameKeys(value, snakeKey);

function renameKeys(value: unknown, rename: (key: string) => string): unknown {
  if (Array.isArray(value)) return value.map((entry) => renameKeys(entry, rename));
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, member]) => [rename(key), renameKeys(member, rename)]),
  );
}

function camelKey(key: string) {
  const words = key.includes('_') ? key.toLowerCase() : key;
  return words.replace(/[-_]([a-z0-9])/gi, (_, initial: string) => initial.toUpperCase());
}

const snakeKey = (key: string) => key.replace(/[A-Z]/g, (capital) => `_${capital.toLowerCase()}`);
