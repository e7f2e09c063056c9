import {
  isMenuHubSubSection,
  type MenuHubProduct,
  type MenuHubSection,
  type MenuHubSubSection,
} from '#/features/product-cards/menuHubRecords';
import { type AnalyticsItem, analyticsUtils } from '#/foundation/reporting/analyticsUtils';

/** One line of the menu screen's list. Titles and "see all" links are lines of their own, so that few are drawn at once. */
export type MenuListEntry = { key: string; section: MenuHubSection } & (
  { kind: 'title' | 'seeAll' } | { kind: 'row'; row: MenuHubProduct | MenuHubSubSection; index: number }
);

export function menuListEntries(sections: readonly MenuHubSection[]): MenuListEntry[] {
  return sections.flatMap((section) => [
    { kind: 'title' as const, key: `${section.key}-title`, section },
    ...section.data.map((row, index) => ({
      kind: 'row' as const,
      key: `${section.key}-${index}`,
      section,
      row,
      index,
    })),
    ...(section.showSeeAll ? [{ kind: 'seeAll' as const, key: `${section.key}-seeAll`, section }] : []),
  ]);
}

/** What a customer sees on reaching a section; nothing while products lead the view. */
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
