import { stripClassFromItemId } from '#/foundation/products/stripClassFromItemId';
import { remoteImageUriPrefix } from '#/foundation/settings/remoteAddresses';

/** The product without a background. */
export const cutOutPicture = (id: string) => `${remoteImageUriPrefix}/${stripClassFromItemId(id)}.png`;
