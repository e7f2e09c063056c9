import {
  isMenuHubSubSection,
  type MenuHubProduct,
  type MenuHubSection,
  type MenuHubSubSection,
} from '#/features/product-cards/menuHubRecords';
import { type AnalyticsItem, analyticsUtils } from '#/foundation/reporting/analyticsUtils';

/**
 * One row of the menu screen's list. Titles and "see all" links are separate rows, so that fewer components are
 * rendered at once.
 */
export type MenuListEntry = {
  /** Stays the same when the menu is read again, so that its pictures don't load anew. */
  key: string;
  section: MenuHubSection;
} & ({ kind: 'title' | 'seeAll' } | { kind: 'row'; row: MenuHubProduct | MenuHubSubSection; index: number });

export function menuListEntries(sections: readonly MenuHubSection[]): MenuListEntry[] {
  return sections.flatMap((section) => {
    const { id } = section.category;
    return [
      { kind: 'title' as const, key: `${id}-title`, section },
      ...section.data.map((row, index) => ({
        kind: 'row' as const,
        key: `${id}-${index}-${isMenuHubSubSection(row) ? '' : row.id}`,
        section,
        row,
        index,
      })),
      ...(section.showSeeAll ? [{ kind: 'seeAll' as const, key: `${id}-seeAll`, section }] : []),
    ];
  });
}

/** The section to report as viewed: the one whose title or link is at the top, if any. */
export function viewedSection(topEntry: MenuListEntry | undefined) {
  if (!topEntry || topEntry.kind === 'row') return undefined;
  const { category, data } = topEntry.section;
  const products = data.flatMap((row) => (isMenuHubSubSection(row) ? row.products : row));
  return {
    items: products.map((product): AnalyticsItem =>
      analyticsUtils.transformPartialProductToFirebaseAnalyticsItem(product),
    ),
    item_list_id: category.id,
    item_list_name: category.name,
  };
}
