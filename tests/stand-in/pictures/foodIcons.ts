import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const cacheFolder = join(__dirname, '../../../build');
const cacheFile = join(cacheFolder, 'food-icons.json');

let icons: Record<string, string> | undefined;

/**
 * The SVG code of the given icons, each 32 wide. The icon set has a hundred megabytes, too much to read in every test
 * process, so the few icons that we need are kept in the build folder.
 */
export function foodIcons(names: string[]): Record<string, string> {
  icons ??= readCache();
  if (!icons || names.some((name) => !icons?.[name])) icons = writeCache(names);
  return icons;
}

function readCache(): Record<string, string> | undefined {
  try {
    return JSON.parse(readFileSync(cacheFile, 'utf8')) as Record<string, string>;
  } catch {
    return undefined;
  }
}

function writeCache(names: string[]) {
  const set = JSON.parse(readFileSync(require.resolve('@iconify-json/fluent-emoji/icons.json'), 'utf8')) as {
    icons: Record<string, { body: string }>;
  };
  const found = Object.fromEntries(
    names.map((name) => {
      const icon = set.icons[name];
      if (!icon) throw new Error(`The icon set has no ${name}.`);
      return [name, icon.body];
    }),
  );
  mkdirSync(cacheFolder, { recursive: true });
  const draft = `${cacheFile}.${process.pid}`;
  writeFileSync(draft, JSON.stringify(found));
  renameSync(draft, cacheFile);
  return found;
}
