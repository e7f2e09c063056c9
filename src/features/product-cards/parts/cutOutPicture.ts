import { remoteImageUriPrefix } from '#/foundation/remoteAddresses';
import { stripClassFromItemId } from '#/foundation/stripClassFromItemId';

/** The product without a background. */
export const cutOutPicture = (id: string) => `${remoteImageUriPrefix}/${stripClassFromItemId(id)}.png`;
