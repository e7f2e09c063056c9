import type { ComponentType } from 'react';

/** Only browsers have it. */
export function galleryPage(): ComponentType | undefined {
  return undefined;
}
