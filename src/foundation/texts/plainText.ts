import { compile } from 'html-to-text';

const convert = compile();
const convertToOneLine = compile({
  selectors: [{ selector: 'br', format: 'inlineString', options: { string: ' ' } }],
});

/** Most texts hold nothing to convert, and rows of lists are drawn with them. */
const isPlain = (text: string) => /^[^<&\n]{0,80}$/.test(text);

/** The text of a product, which may carry HTML. */
export const plainText = (html = ''): string => (isPlain(html) ? html : convert(html));

/** The same for reading aloud, which needs no lines. */
export const spokenText = (html = ''): string => (/[<&]/.test(html) ? convert(html) : html);

/** The same with a space for each line break of its markup. */
export const plainLine = (html = ''): string => (isPlain(html) ? html : convertToOneLine(html));
