import type { ComponentType } from 'react';

/** One part of the kit, each component in each of its states. */
export type GallerySection = { name: string; Specimens: ComponentType };
