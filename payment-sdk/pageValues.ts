/** Writes a value into an inline script, escaped so that no text can end the script element. */
export const scriptValue = (value: unknown): string =>
  (JSON.stringify(value) ?? 'undefined').replace(/</g, '\\u003c');

/** Escapes a text for an attribute in double quotes. */
export const attributeValue = (text = ''): string =>
  text.replace(/&/g, '&amp;').replace(/"/g, '&quot;').replace(/</g, '&lt;');

export const pageHead = `<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<title>Payment Entry Form</title>`;
