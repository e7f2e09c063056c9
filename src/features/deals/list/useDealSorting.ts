/*
 * Adds the lineup's card to the deals and puts them all in order. Two experiments supply the
 * rules, which are parsed before `sortByPosition` or `sortByPriority` uses them. When both
 * experiments are enabled, the positions win.
 */
import { type DealProduct, ItemTypes } from 'client-core';
import { z } from 'zod';
import { productPicture } from '#/foundation/products/productPicture';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { appCopy } from '#/foundation/texts/copy';
import { useDecision } from '#/platform/experiments';
import appStateSelectors from '#/state/appStateSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { type DealRule, sortByPosition, sortByPriority } from './sortDeals';

/** Sorts the deals and the lineup's card as configured in the experiment service. */
export function useDealSorting({ deals }: { deals: DealProduct[] }): DealProduct[] {
  const [sorting] = useDecision(featureFlags.dealCardSorting);
  const [positions] = useDecision(featureFlags.dealSortOrder, { autoUpdate: true });
  const token = useAppSelector(appStateSelectors.googlePlacesSessionTokenSelector);
  // Stands below the hooks, which must run on each render in the same order.
  if (deals.length === 0) return deals;

  const lineup = lineupCard(`${productPicture('lineup', '_327x129.jpg')}?t=${token}`);
  if (positions.enabled)
    return sortByPosition(deals, lineup, rulesIn(positions.variables.deal_position_rules));
  return sortByPriority(deals, lineup, sorting.enabled ? rulesIn(sorting.variables.deal_sorting_rules) : []);
}

const { lineupPrefix, lineup: lineupName } = appCopy.menu.deals;

/**
 * Rules with positions can move this card by its id, while the priority sorting keeps it right
 * behind the deals of the rules, apart from sold-out ones. The type must be set, since `DealRow`
 * doesn't draw an entry without one.
 */
const lineupCard = (imageURL: string): DealProduct => ({
  id: 'lineup',
  qoId: '',
  name: `${lineupPrefix} ${lineupName}`,
  description: '',
  type: ItemTypes.PRODUCT,
  options: [],
  selectedOptions: [],
  displayOrder: 0,
  outOfStock: false,
  isBundle: false,
  isPromotion: false,
  imageURL,
});

/**
 * A single entry that doesn't fit makes the whole list fail, so no rules apply at all.
 */
const rule = z.object({
  bundleCode: z.union([z.string(), z.array(z.string())]),
  position: z.union([z.number(), z.string()]).optional(),
});

/** An unreadable list is ignored. */
const rulesIn = (variable: unknown): DealRule[] =>
  z.object({ deals: z.array(rule) }).safeParse(variable).data?.deals ?? [];
