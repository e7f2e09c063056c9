import type { ComponentType } from 'react';

/** Only available in a browser. */
export function galleryPage(): ComponentType | undefined {
  return undefined;
}
