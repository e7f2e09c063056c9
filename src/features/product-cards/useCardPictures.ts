import { stripClassFromItemId } from '#/foundation/products/stripClassFromItemId';
import { remoteImageUriPrefix } from '#/foundation/settings/remoteAddresses';
import appStateSelectors from '#/state/appStateSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { isMediumCardVariantGuard } from './chooseCardVariant';
import type { CardVariant } from './menuHubRecords';

type Pictured = { id: string; imageURL?: string };

/** Where a card's picture is, and another one should that fail. */
export function useCardPictures({ id, imageURL }: Pictured, variant: CardVariant, preferredImage?: string) {
  const token = useAppSelector(appStateSelectors.googlePlacesSessionTokenSelector);
  const picture = `${remoteImageUriPrefix}/${stripClassFromItemId(id)}`;
  const size = isMediumCardVariantGuard(variant) ? '981x387' : '107x144';
  return {
    prefferedImage: preferredImage ?? `${picture}_${size}.jpg?t=${token}`,
    fallbackImage: imageURL || `${picture}.png?t=${token}`,
  };
}
