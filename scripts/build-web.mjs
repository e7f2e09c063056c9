import { spawnSync } from 'node:child_process';
import { ensurePackages, root } from './setup.mjs';
import { webPageSettings } from './webPages.mjs';

/** Exports the app for a browser. It expects its services and web pages at the address that it is opened from. */
ensurePackages();
const { status } = spawnSync('npx', ['expo', 'export', '--platform', 'web', '--output-dir', 'build/web'], {
  cwd: root,
  stdio: 'inherit',
  shell: process.platform === 'win32',
  env: { ...process.env, ENV: 'development', ...webPageSettings('') },
});
process.exit(status ?? 1);
