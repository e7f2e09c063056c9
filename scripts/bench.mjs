import { spawnSync } from 'node:child_process';
import { root } from './setup.mjs';

/*
 * Runs all benchmarks one after another. If one misses its target, the others still run. Other load on the machine can
 * spoil a measurement of time, so a miss only counts if it happens three times in a row, which a real slowdown does.
 */
const timed = ['core', 'start', 'menuScroll', 'builderTaps'];
const others = ['memory', 'androidBundle', 'monkey'];

run('npm', ['run', '--silent', 'build:web'], 'ignore');
const results = [...timed.map((name) => meets(name, 3)), ...others.map((name) => meets(name, 1))];
process.exit(results.every(Boolean) ? 0 : 1);

function meets(name, tries) {
  if (run('npx', ['tsx', `scripts/bench/${name}.ts`], 'inherit')) return true;
  if (tries === 1) return false;
  console.log('\nMissed: once more, in case the machine was busy.');
  return meets(name, tries - 1);
}

function run(command, args, stdout) {
  const { status } = spawnSync(command, args, {
    cwd: root,
    shell: process.platform === 'win32',
    stdio: ['ignore', stdout, 'inherit'],
  });
  return status === 0;
}
