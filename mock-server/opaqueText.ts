const alphabet = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_';

/** Text that looks like part of a signed token and is the same for the same seed. */
export function opaqueText(seed: string, length: number): string {
  let state = 2166136261;
  for (const character of seed) state = Math.imul(state ^ character.charCodeAt(0), 16777619);
  let text = '';
  while (text.length < length) {
    state = (Math.imul(state, 1664525) + 1013904223) | 0;
    text += alphabet.charAt(state >>> 26);
  }
  return text;
}
