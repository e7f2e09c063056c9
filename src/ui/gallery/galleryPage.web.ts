import type { ComponentType } from 'react';

/** The gallery of the design system at "/gallery". Only part of development builds. */
export function galleryPage(): ComponentType | undefined {
  if (__DEV__ && location.pathname === '/gallery') return require('./Gallery').Gallery;
  return undefined;
}
