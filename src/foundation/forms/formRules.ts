import { z } from 'zod';

/**
 * Text that must not be blank; surrounding spaces are removed. Rules added after this one only report when it passes,
 * since a field shows its first message.
 */
export function requiredText(message: string) {
  return z.string({ error: message }).trim().min(1, message);
}
