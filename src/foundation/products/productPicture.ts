import { stripClassFromItemId } from './stripClassFromItemId';
import { remoteImageUriPrefix } from '../settings/remoteAddresses';

/** Where a picture of a product or deal lies: ".png" is cut out, ".jpg" has a background, and there are sizes of it. */
export const productPicture = (
  id: string,
  ending: '.png' | '.jpg' | `_${number}x${number}.jpg` = isPizzaOrDrink.test(id) ? '.png' : '.jpg',
): string => `${remoteImageUriPrefix}/${stripClassFromItemId(id)}${ending}`;

/** Shown cut out wherever nothing else is asked for. */
const isPizzaOrDrink = /^CLSS(001P|03)/;
