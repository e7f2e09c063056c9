import { Image, type ImageProps } from 'expo-image';
import type { ComponentType } from 'react';

export type { ImageProps as RemoteImageProps, ImageSource } from 'expo-image';

/** A picture from an address or from the app, kept on the phone once it was fetched. */
export const RemoteImage: ComponentType<ImageProps> = Image;
