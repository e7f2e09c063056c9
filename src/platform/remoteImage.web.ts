import { Image, type ImageProps } from 'expo-image';
import { createElement } from 'react';

export type { RemoteImageProps, ImageSource } from '#/platform/remoteImage';

/** Pictures without a label are decorative. The empty label makes screen readers skip them in a browser. */
export const RemoteImage = (props: ImageProps) => createElement(Image, { accessibilityLabel: '', ...props });

// The image library takes the end of any transition for the end of its own fade. A card that fades in has its own
// transition, so without this rule the placeholder would disappear before the picture has loaded.
const styles = globalThis.document?.createElement('style');
if (styles) {
  styles.textContent = '[data-expoimage] img { transition-property: opacity }';
  document.head.append(styles);
}
