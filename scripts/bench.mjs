import { spawnSync } from 'node:child_process';
import { root } from './setup.mjs';

/*
 * Runs all benchmarks one after another. If one misses its target, the others still run. Chance can spoil a measurement:
 * other load on the machine makes everything slower for some minutes, and the browser frees closed screens when it likes.
 * So one that misses is repeated after the others, twice at most. A real slowdown or leak misses each time.
 */
const measured = ['core', 'start', 'menuScroll', 'builderTaps', 'memory'];
const others = ['androidBundle', 'monkey'];

run('npm', ['run', '--silent', 'build:web'], 'ignore');
let missed = measured.filter(misses);
const isSound = others.filter(misses).length === 0;
for (let repeat = 1; repeat <= 2 && missed.length > 0; repeat += 1) {
  console.log(`\nOnce more, in case it was by chance: ${missed.join(', ')}`);
  missed = missed.filter(misses);
}
process.exit(isSound && missed.length === 0 ? 0 : 1);

function misses(name) {
  return !run('npx', ['tsx', `scripts/bench/${name}.ts`], 'inherit');
}

function run(command, args, stdout) {
  const { status } = spawnSync(command, args, {
    cwd: root,
    shell: process.platform === 'win32',
    stdio: ['ignore', stdout, 'inherit'],
  });
  return status === 0;
}
