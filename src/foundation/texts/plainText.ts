import { compile } from 'html-to-text';

const convert = compile();
const convertToOneLine = compile({
  selectors: [{ selector: 'br', format: 'inlineString', options: { string: ' ' } }],
});

/** Skips the conversion for the many texts that don't need it, because lists render a lot of them. */
const isPlain = (text: string) => /^[^<&\n]{0,80}$/.test(text);

/** Converts a product's text, which may contain HTML, to plain text. */
export const plainText = (html = ''): string => (isPlain(html) ? html : convert(html));

/** The same for screen readers, without wrapping lines. */
export const spokenText = (html = ''): string => (/[<&]/.test(html) ? convert(html) : html);

/** The same, with line breaks in the HTML replaced by spaces. */
export const plainLine = (html = ''): string => (isPlain(html) ? html : convertToOneLine(html));
