import type { ComponentType } from 'react';

/** The page of the design system, at "/gallery" while developing; other builds leave it out. */
export function galleryPage(): ComponentType | undefined {
  if (__DEV__ && location.pathname === '/gallery') return require('./Gallery').Gallery;
  return undefined;
}
