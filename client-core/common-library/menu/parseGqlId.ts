/** The last segment of a path-like id. */
export function parseGqlId(id = '', separator = '/'): string {
  return id.split(separator).at(-1) ?? '';
}
