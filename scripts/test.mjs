import { spawn } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { ensureChromium, ensurePackages, root } from './setup.mjs';

/**
 * Runs all checks: types, lint, unit tests and the web build in parallel, then the tests in a browser. Every step runs
 * to its end, so that one run shows all errors.
 */
ensurePackages();
const bin = (name) => join(root, 'node_modules', '.bin', name);
const results = (name) => join(root, 'build', `${name}.json`);
for (const name of ['unit', 'roads']) rmSync(results(name), { force: true });

const checks = await Promise.all([
  step('types', bin('tsc'), ['--noEmit']),
  step('lint', 'npm', ['run', '--silent', 'lint']),
  step('unit tests', bin('jest'), ['--maxWorkers=50%', '--json', `--outputFile=${results('unit')}`]),
  step('web build', 'npm', ['run', '--silent', 'build:web']),
]);
const built = checks[3];
if (built) ensureChromium();
const roads =
  built &&
  (await step('roads', bin('jest'), [
    '--config',
    'jest.roads.config.js',
    '--json',
    `--outputFile=${results('roads')}`,
  ]));

for (const { fullName, retryReasons } of roadsWithSecondTry()) {
  console.log(`\nPassed on its second try (see build/failed-roads): ${fullName}\n${retryReasons.join('\n')}`);
}

const counts = ['unit', 'roads'].map(count);
const sum = (key) => counts.reduce((total, one) => total + one[key], 0);
console.log(`\n${sum('passed')} passed, ${sum('failed')} failed`);
process.exit(checks.every(Boolean) && roads ? 0 : 1);

function step(name, command, args) {
  const started = Date.now();
  return new Promise((resolve) => {
    let output = '';
    const child = spawn(command, args, {
      cwd: root,
      shell: process.platform === 'win32',
      env: { FORCE_COLOR: '0', ...process.env },
    });
    child.stdout.on('data', (data) => (output += data));
    child.stderr.on('data', (data) => (output += data));
    child.on('error', (error) => (output += error.message));
    child.on('close', (code) => {
      const seconds = ((Date.now() - started) / 1000).toFixed(0);
      console.log(`${code === 0 ? '✓' : '✗'} ${name} (${seconds} s)`);
      if (code !== 0) console.log(output.trimEnd());
      resolve(code === 0);
    });
  });
}

function count(name) {
  const { numPassedTests: passed = 0, numFailedTests = 0, numFailedTestSuites = 0 } = read(name);
  // A test file that fails to load isn't counted as a failed test.
  return { passed, failed: Math.max(numFailedTests, numFailedTestSuites) };
}

function roadsWithSecondTry() {
  const files = read('roads').testResults ?? [];
  return files
    .flatMap(({ assertionResults }) => assertionResults)
    .filter(({ status, invocations }) => status === 'passed' && invocations > 1);
}

/** What a test runner has written, or nothing if it didn't get that far. */
function read(name) {
  try {
    return JSON.parse(readFileSync(results(name), 'utf8'));
  } catch {
    return {};
  }
}
