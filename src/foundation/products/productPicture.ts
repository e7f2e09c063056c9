import { stripClassFromItemId } from './stripClassFromItemId';
import { remoteImageUriPrefix } from '../settings/remoteAddresses';

/**
 * The address of a product's or deal's picture. A ".png" is cut out, a ".jpg" has a background and also comes in other
 * sizes.
 */
export const productPicture = (
  id: string,
  ending: '.png' | '.jpg' | `_${number}x${number}.jpg` = isDrink.test(id) ? '.png' : '.jpg',
): string => `${remoteImageUriPrefix}/${stripClassFromItemId(id)}${ending}`;

/** These are shown cut out by default. */
const isDrink = /^CLSS03/;
