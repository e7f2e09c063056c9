import { spawnSync } from 'node:child_process';
import { root } from './setup.mjs';

/** Runs all benchmarks one after another. If one misses its target, the others still run. */
const measures = ['core', 'start', 'menuScroll', 'builderTaps', 'memory', 'androidBundle', 'monkey'];

run('npm', ['run', '--silent', 'build:web'], 'ignore');
const results = measures.map((name) => run('npx', ['tsx', `scripts/bench/${name}.ts`], 'inherit'));
process.exit(results.every(Boolean) ? 0 : 1);

function run(command, args, stdout) {
  const { status } = spawnSync(command, args, {
    cwd: root,
    shell: process.platform === 'win32',
    stdio: ['ignore', stdout, 'inherit'],
  });
  return status === 0;
}
