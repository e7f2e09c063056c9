import { Image, type ImageProps } from 'expo-image';
import type { ComponentType } from 'react';

export type { ImageProps as RemoteImageProps, ImageSource } from 'expo-image';

/** A built-in picture or one from an address, which is cached on the phone. */
export const RemoteImage: ComponentType<ImageProps> = Image;
