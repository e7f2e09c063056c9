import { eachMapping, TraceMap } from '@jridgewell/trace-mapping';
import { spawnSync } from 'node:child_process';
import { readFileSync, readdirSync } from 'node:fs';
import { join } from 'node:path';

/* Shows the size of the Android bundle, and what takes up the most space in it. */
const shown = 12;
const scripts = join(__dirname, '../../build/android/_expo/static/js/android');

console.log();
const { status } = spawnSync('npm', ['run', '--silent', 'android:bundle'], {
  stdio: 'inherit',
  shell: process.platform === 'win32',
});
if (status !== 0) process.exit(1);
for (const [owner, bytes] of sizes().slice(0, shown)) {
  console.log(`  ${(bytes / 1024).toFixed(0).padStart(8)} KB  ${owner}`);
}

/** In the source map of byte code, a column is an address. The instructions of a source end at the next entry. */
function sizes(): [owner: string, bytes: number][] {
  const file = readdirSync(scripts).find((name) => name.endsWith('.map')) ?? '';
  const owners = new Map<string, number>();
  let last: { source: string | null; line: number; address: number } | undefined;
  eachMapping(new TraceMap(readFileSync(join(scripts, file), 'utf8')), (entry) => {
    if (last?.source && last.line === entry.generatedLine) {
      const owner = ownerOf(last.source);
      owners.set(owner, (owners.get(owner) ?? 0) + entry.generatedColumn - last.address);
    }
    last = { source: entry.source, line: entry.generatedLine, address: entry.generatedColumn };
  });
  return [...owners].sort(([, one], [, other]) => other - one);
}

/** The name of the library that a source belongs to. The app's own code counts as one. */
function ownerOf(source: string): string {
  const [, library] = /.*\/node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(source) ?? [];
  return library ?? 'the app’s own code';
}
