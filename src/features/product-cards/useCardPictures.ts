import { productPicture } from '#/foundation/products/productPicture';
import appStateSelectors from '#/state/appStateSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { isMediumCardVariantGuard } from './chooseCardVariant';
import type { CardVariant } from './menuHubRecords';

type Pictured = { id: string; imageURL?: string };

/** The address of a card's picture, and of a fallback. */
export function useCardPictures({ id, imageURL }: Pictured, variant: CardVariant, preferredImage?: string) {
  const token = useAppSelector(appStateSelectors.googlePlacesSessionTokenSelector);
  const card = isMediumCardVariantGuard(variant) ? '_981x387.jpg' : '_107x144.jpg';
  return {
    prefferedImage: preferredImage ?? `${productPicture(id, card)}?t=${token}`,
    fallbackImage: imageURL || `${productPicture(id, '.png')}?t=${token}`,
  };
}
