import type { KorvuCategory } from '../../model/korvuMenu';
import { snakeToCamel } from '../../network/snakeToCamel';
import type { GqlCategory, GqlImage, GqlLink } from '../legacy/schema';
import { removeNulls } from '../recordConverters';

/** A category's card. Fields without a value are left out. */
export type CategoryData = {
  displayName?: string;
  displayOrder?: number;
  name?: string;
  heading?: string;
  /** The commerce platform's spelling. */
  subheading?: string;
  /** The legacy service's spelling. */
  subHeading?: string;
  legalDisclaimer?: string;
  isNational?: boolean;
  link?: GqlLink;
  mainImage?: GqlImage;
};

export function transformKorvuCategoriesToCategoryData(categories: KorvuCategory[]): CategoryData[] {
  const cards = categories
    .filter(({ items }) => items.length > 0)
    .map((category) => ({
      displayName: category.displayName || category.name || category.categoryCode,
      displayOrder: category.index,
      name: category.displayName,
      heading: category.heading,
      subheading: category.subHeading,
      legalDisclaimer: category.legalDisclaimer,
      isNational: Boolean(category.isNational),
      link: snakeToCamel<GqlLink | null | undefined>(category.link),
    }));
  return inOrder(cards);
}

/** The cards of the legacy service's categories that have something to sell. */
export function transformCategories(categories: GqlCategory[]): CategoryData[] {
  return inOrder(
    categories
      .filter(({ products }) => products?.some(({ item }) => item?.exists))
      .map(({ products: _products, ...category }) => category),
  );
}

function inOrder(cards: { displayOrder?: number | null }[]): CategoryData[] {
  return removeNulls(
    [...cards].sort((a, b) => (a.displayOrder ?? 0) - (b.displayOrder ?? 0)),
  ) as CategoryData[];
}
