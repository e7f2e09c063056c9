/** A sentence naming the sold-out choices, or nothing when there are none. */
export function createOOSMsg(names: readonly string[]): string | undefined {
  const last = names.at(-1);
  if (last === undefined) return undefined;
  if (names.length === 1) return `${last} is sold out`;
  const others = names.slice(0, -1).join(', ');
  return `${others}${names.length === 2 ? '' : ','} and ${last} are sold out`;
}
