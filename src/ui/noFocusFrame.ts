/** For fields that show their focus themselves: a browser would draw a frame around them as well. */
export const noFocusFrame = { outlineStyle: 'solid', outlineWidth: 0 } as const;
