/*
 * Records each copy, then writes to the browser's clipboard, ignoring its absence or refusal.
 */
import { record } from '#/platform/browser/recorded';

export async function copyText(text: string): Promise<void> {
  record('clipboard', 'copyText', text);
  await globalThis.navigator?.clipboard?.writeText(text).catch(() => {});
}
