/*
 * Lets `useMenuCardLean` work out the picture, quantity and handlers of a product, then hands them
 * to the layout for its variant.
 */
import { CardLayout } from './CardLayout';
import type { MenuCardLeanProps } from './menuCardRecords';
import { useMenuCardLean } from './useMenuCardLean';

/** A product card for the menu screen. */
export function MenuCardLean({ onPress, loading = false, ...props }: MenuCardLeanProps) {
  const { product, variant, override } = props;
  const { isAdding, ...card } = useMenuCardLean({ product, variant, override, passedOnPress: onPress });
  // Busy while either the caller or the card's own adding is under way.
  return <CardLayout {...props} card={card} loading={loading || isAdding} />;
}
