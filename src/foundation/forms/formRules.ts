import { z } from 'zod';

/** A text that must hold more than blanks; those around it are dropped. Rules that follow are told only when this one holds: a field shows its first message. */
export function requiredText(message: string) {
  return z.string({ error: message }).trim().min(1, message);
}
