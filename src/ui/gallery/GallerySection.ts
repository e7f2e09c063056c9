import type { ComponentType } from 'react';

/** One section of the gallery, showing its components in all their states. */
export type GallerySection = { name: string; Specimens: ComponentType };
