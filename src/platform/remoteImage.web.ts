import { Image, type ImageProps } from 'expo-image';
import { createElement } from 'react';

export type { RemoteImageProps, ImageSource } from '#/platform/remoteImage';

/** A picture without a label is an ornament, which a browser passes over only when it is told so. */
export const RemoteImage = (props: ImageProps) => createElement(Image, { accessibilityLabel: '', ...props });

// The kit takes the end of any transition for the end of its fade, and a card that fades in runs one on its picture:
// the placeholder would go before the picture has come.
const styles = globalThis.document?.createElement('style');
if (styles) {
  styles.textContent = '[data-expoimage] img { transition-property: opacity }';
  document.head.append(styles);
}
