import { HalfCardLayout } from './HalfCardLayout';
import type { MenuCardLeanProps } from './menuCardRecords';
import { useMenuCardLean } from './useMenuCardLean';

/** A product of the menu screen with its picture at the left. */
export function HalfCardLean({ onPress, loading, ...props }: MenuCardLeanProps) {
  const { product, variant } = props;
  const card = useMenuCardLean({ product, variant, passedOnPress: onPress });
  const isBusy = loading || card.getProductLoading || card.isAddToCartLoading;
  return <HalfCardLayout {...props} card={card} loading={isBusy} />;
}
