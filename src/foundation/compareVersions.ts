/**
 * Negative when the first version is older, positive when it is newer, 0 when they are equal, and NaN when one can't be
 * read. Only the first four numbers count, so an update's id at the end is ignored; missing numbers are 0.
 */
export function compareVersions(a: string, b: string): number {
  const [first, second] = [a, b].map((version) => version.split(/[.+_]/).slice(0, 4).map(readNumber));
  const differences = [0, 1, 2, 3].map((i) => (first?.[i] ?? 0) - (second?.[i] ?? 0));
  return differences.some(Number.isNaN) ? NaN : (differences.find(Boolean) ?? 0);
}

const readNumber = (text: string) => (/^\d+$/.test(text) ? Number(text) : NaN);
