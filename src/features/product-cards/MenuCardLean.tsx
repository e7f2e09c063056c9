import { isHalfCardVariantGuard, isMediumCardVariantGuard } from './chooseCardVariant';
import { HalfCardLean } from './HalfCardLean';
import { MediumCardLean } from './MediumCardLean';
import type { MenuCardLeanProps } from './menuCardRecords';

/** A product of the menu screen. */
export function MenuCardLean(props: MenuCardLeanProps) {
  if (isHalfCardVariantGuard(props.variant)) return <HalfCardLean {...props} />;
  if (isMediumCardVariantGuard(props.variant)) return <MediumCardLean {...props} />;
  return null;
}
