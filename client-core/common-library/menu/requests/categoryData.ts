import type { KorvuCategory } from '../../model/korvuMenu';
import { snakeToCamel } from '../../network/keyCase';
import { removeNulls } from '../../network/removeNulls';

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
  link?: CategoryLink;
  mainImage?: CategoryImage;
};

export type CategoryLink = {
  path?: string | null;
  type?: string | null;
  displayText?: string | null;
  title?: string | null;
  external?: boolean | null;
};

export type CategoryImage = {
  desktop?: string | null;
  mobile?: string | null;
  altText?: string | null;
  title?: string | null;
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
      link: snakeToCamel<CategoryLink | null | undefined>(category.link),
    }));
  return inOrder(cards);
}

export function inOrder(cards: { displayOrder?: number | null }[]): CategoryData[] {
  return removeNulls(
    [...cards].sort((a, b) => (a.displayOrder ?? 0) - (b.displayOrder ?? 0)),
  ) as CategoryData[];
}
