import { Image } from 'expo-image';

export type { RemoteImageProps, ImageSource } from '#/platform/remoteImage';

export const RemoteImage = Image;

// The kit takes the end of any transition for the end of its fade, and a card that fades in runs one on its picture:
// the placeholder would go before the picture has come.
const styles = globalThis.document?.createElement('style');
if (styles) {
  styles.textContent = '[data-expoimage] img { transition-property: opacity }';
  document.head.append(styles);
}
