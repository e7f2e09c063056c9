import { z } from 'zod';

/** A text that must not be empty. Rules that follow are told only when this one holds: a field shows its first message. */
export function requiredText(message: string) {
  return z.string({ error: message }).min(1, message);
}
