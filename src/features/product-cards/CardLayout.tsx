/*
 * Tests the variant against the half card set, then the medium card set, and passes the remaining
 * props on unchanged to the layout that matches.
 */
import { isHalfCardVariantGuard, isMediumCardVariantGuard } from './chooseCardVariant';
import { HalfCardLayout } from './HalfCardLayout';
import { MediumCardLayout } from './MediumCardLayout';
import type { CardLayoutProps } from './menuCardRecords';

/** Picks the layout that a card's variant asks for. */
export function CardLayout({ variant, ...props }: CardLayoutProps) {
  if (isHalfCardVariantGuard(variant)) return <HalfCardLayout {...props} variant={variant} />;
  if (isMediumCardVariantGuard(variant)) return <MediumCardLayout {...props} variant={variant} />;
  // Reached only by a variant in neither set, which draws nothing.
  return null;
}
