import { readFile } from 'node:fs/promises';
import { extname, join, normalize, sep } from 'node:path';
import { Answer } from './routes';

const types: Record<string, string> = {
  '.css': 'text/css',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.mp4': 'video/mp4',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};

const cache = new Map<string, Buffer>();

/** A file of the exported app. For all other paths, returns the app's page, because the app has its own routes. */
export async function webFile(root: string, path: string): Promise<Answer> {
  const name = normalize(decodeURIComponent(path)).replace(/^[/\\]+/, '');
  const file = join(root, name);
  const inside = file.startsWith(normalize(root + sep)) && extname(file) !== '';
  const content = inside ? await load(file).catch(() => undefined) : undefined;
  if (content)
    return new Answer(content, { 'content-type': types[extname(file)] ?? 'application/octet-stream' });
  return new Answer(await load(join(root, 'index.html')), { 'content-type': 'text/html; charset=utf-8' });
}

/** Cached, because tests in one process start many services with the same files. */
async function load(file: string) {
  let content = cache.get(file);
  if (!content) cache.set(file, (content = await readFile(file)));
  return content;
}
