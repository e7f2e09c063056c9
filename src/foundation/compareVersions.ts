/**
 * Below 0 when the first version is the older one, above 0 when it is the newer, 0 when they are equal. Compares
 * number by number, a missing one counting 0; what follows the fourth, such as the id of an update, doesn't count.
 * NaN when a version can't be read.
 */
export function compareVersions(a: string, b: string): number {
  const [first, second] = [a, b].map((version) => version.split(/[.+_]/).slice(0, 4).map(readNumber));
  const differences = [0, 1, 2, 3].map((i) => (first?.[i] ?? 0) - (second?.[i] ?? 0));
  return differences.some(Number.isNaN) ? NaN : (differences.find(Boolean) ?? 0);
}

const readNumber = (text: string) => (/^\d+$/.test(text) ? Number(text) : NaN);
