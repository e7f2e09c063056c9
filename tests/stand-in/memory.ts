import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { deserialize, serialize } from 'node:v8';
import type { World } from './world';

type Memory = Pick<World, 'customers' | 'revokedTokens' | 'carts' | 'orders' | 'payments'>;

/** Reads what the previous run of the services has stored in the file. */
export function recall(file: string): Memory | undefined {
  return existsSync(file) ? deserialize(readFileSync(file)) : undefined;
}

export function remember(file: string, world: World): void {
  const { customers, revokedTokens, carts, orders, payments } = world;
  const memory: Memory = { customers, revokedTokens, carts, orders, payments };
  mkdirSync(dirname(file), { recursive: true });
  // Written to a new file first, because a restart may stop the process at any moment.
  writeFileSync(`${file}.new`, serialize(memory));
  renameSync(`${file}.new`, file);
}
