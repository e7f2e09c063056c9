import { isHalfCardVariantGuard, isMediumCardVariantGuard } from './chooseCardVariant';
import { HalfCardLayout } from './HalfCardLayout';
import { MediumCardLayout } from './MediumCardLayout';
import type { MenuCardLeanProps } from './menuCardRecords';
import { useMenuCardLean } from './useMenuCardLean';

/** A product card for the menu screen. */
export function MenuCardLean({ onPress, loading = false, ...props }: MenuCardLeanProps) {
  const { product, variant, override } = props;
  const { isAdding, ...card } = useMenuCardLean({ product, variant, override, passedOnPress: onPress });
  const isBusy = loading || isAdding;
  if (isHalfCardVariantGuard(variant)) return <HalfCardLayout {...props} card={card} loading={isBusy} />;
  if (isMediumCardVariantGuard(variant)) return <MediumCardLayout {...props} card={card} loading={isBusy} />;
  return null;
}
