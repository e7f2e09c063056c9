/*
 * Builds complete HTML pages as an `Answer` for the route handlers. `htmlPage` escapes the title
 * but inserts the body as it is, so a caller puts the body together from `formField` and passes
 * other text through `escapeHtml`.
 */
import { Answer } from './routes';

/** A web page for a phone. `body` is HTML: escape anything that comes from outside. */
export function htmlPage(title: string, body: string, status = 200): Answer {
  const text = `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<style>
  body { font: 16px/1.5 system-ui, sans-serif; max-width: 22rem; margin: 2rem auto; padding: 0 1rem; color: #222 }
  h1 { font-size: 1.6rem; line-height: 1.2 }
  label { display: block; margin: 0 0 1rem }
  input { box-sizing: border-box; width: 100%; margin-top: .25rem; padding: .7rem; font: inherit; border: 1px solid #aaa; border-radius: .5rem }
  button { width: 100%; padding: .8rem; font: inherit; font-weight: 600; color: #fff; background: #c8102e; border: 0; border-radius: 2rem }
  .error { color: #b00020 }
  .hint { color: #666; font-size: .9rem }
</style>
<h1>${escapeHtml(title)}</h1>
${body}
</html>`;
  return new Answer(text, { 'content-type': 'text/html; charset=utf-8' }, status);
}

/**
 * Escapes just the value; the name, label and type must be HTML already.
 */
export function formField(name: string, label: string, type: string, value = ''): string {
  return `<label>${label}<input name="${name}" type="${type}" value="${escapeHtml(value)}" required></label>`;
}

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

/**
 * Works in one pass, so the ampersand of a new entity isn't escaped again. Single quotes stay, so
 * attributes need double quotes.
 */
export const escapeHtml = (text: string) =>
  text.replace(/[&<>"]/g, (character) => entities[character] ?? character);
