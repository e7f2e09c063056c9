import { MediumCardLayout } from './MediumCardLayout';
import type { MenuCardLeanProps } from './menuCardRecords';
import { useMenuCardLean } from './useMenuCardLean';

/** A product of the menu screen below its picture. */
export function MediumCardLean({ onPress, ...props }: MenuCardLeanProps) {
  const { product, variant, override } = props;
  const card = useMenuCardLean({ product, variant, passedOnPress: onPress, override });
  return <MediumCardLayout {...props} card={card} />;
}
