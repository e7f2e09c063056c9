/** Removes the browser's focus frame from fields that show their focus themselves. */
export const noFocusFrame = { outlineStyle: 'solid', outlineWidth: 0 } as const;
