/*
 * Gets a machine ready for the other scripts by bringing node_modules in line with the lock file
 * and by finding or installing a Chromium. Both work synchronously and end the process when they
 * can't succeed, so callers go on without checking a result. Commands run in `root`, whatever
 * folder the script was started from.
 */
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { accessSync, constants, existsSync, readFileSync, writeFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Installs the packages if they are missing or the lock file has changed. Only requires Node.js. */
export function ensurePackages() {
  const lock = createHash('sha256')
    .update(readFileSync(join(root, 'package-lock.json')))
    .digest('hex');
  // Kept inside node_modules, so deleting that folder also removes the stamp and leads to a new
  // installation.
  const stamp = join(root, 'node_modules', '.installed-lock');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === lock) return;
  console.log('Installing packages …');
  // `ci` installs from scratch; `install` updates the folder that is already there.
  const command = existsSync(join(root, 'node_modules')) ? 'install' : 'ci';
  run('npm', [command, '--no-audit', '--no-fund', '--loglevel=error']);
  // Reached only if npm succeeded, since `run` exits otherwise. A failed installation is therefore
  // tried again next time.
  writeFileSync(stamp, lock);
}

/** The path of a Chromium: from CHROMIUM_PATH, or found on the PATH, or installed if possible. */
export function ensureChromium() {
  const found = process.env.CHROMIUM_PATH ?? findBrowser();
  if (found) return found;
  // Windows has no `getuid`, so the optional call gives undefined there and the installation is
  // skipped.
  if (process.getuid?.() === 0 && onPath('apt-get')) {
    console.log('Installing Chromium …');
    run('apt-get', ['update', '-qq']);
    run('apt-get', ['install', '-y', '-qq', 'chromium', 'fonts-noto-color-emoji']);
    const installed = findBrowser();
    if (installed) return installed;
  }
  console.error(
    'The browser tests need Chromium or Chrome. Install one (Debian and Ubuntu: "sudo apt-get install chromium"),\n' +
      'or name its program in CHROMIUM_PATH, and run the command again.',
  );
  process.exit(1);
}

function findBrowser() {
  const names = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome'];
  const onMac = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome';
  // The order of the names decides, not that of the PATH: any `chromium` wins over a
  // `google-chrome` in an earlier folder.
  return names.map(onPath).find(Boolean) ?? (existsSync(onMac) ? onMac : undefined);
}

function onPath(program) {
  return (process.env.PATH ?? '')
    .split(delimiter)
    .map((folder) => join(folder, program))
    .find((file) => {
      // `accessSync` reports a missing or non-executable file by throwing, which here just means
      // trying the next folder.
      try {
        accessSync(file, constants.X_OK);
        return true;
      } catch {
        return false;
      }
    });
}

function run(command, args) {
  const { status, error } = spawnSync(command, args, {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  });
  // `status` is null if the command couldn't start or was ended by a signal; the process then
  // exits with 1, otherwise with the command's own code.
  if (error || status !== 0) {
    console.error(`"${command} ${args.join(' ')}" failed${error ? `: ${error.message}` : ''}.`);
    process.exit(status || 1);
  }
}
