import type { IncomingMessage } from 'node:http';
import { z } from 'zod';
import { Refusal } from './refusal';

/** The fields of a JSON or form body. */
export async function readBody(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(Buffer.from(chunk));
  const text = Buffer.concat(chunks).toString('utf8');
  if (!text) return undefined;
  if (request.headers['content-type']?.includes('form-urlencoded')) {
    return Object.fromEntries(new URLSearchParams(text));
  }
  try {
    return JSON.parse(text);
  } catch {
    throw new Refusal(400, 'BadRequest', 'The body is not JSON.');
  }
}

/** Refuses a body without the required fields, and names the missing one. */
export function expectBody<Schema extends z.ZodType>(schema: Schema, body: unknown): z.infer<Schema> {
  const result = schema.safeParse(body ?? {});
  if (result.success) return result.data;
  throw new Refusal(400, 'BadRequest', z.prettifyError(result.error));
}
