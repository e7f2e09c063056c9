import { type MenuCategory, type MenuHub, wholeProducts } from 'client-core';

const categoryIds = [
  'deals',
  'pizza',
  'melts',
  'wings',
  'pasta',
  'sandwiches',
  'sides',
  'desserts',
  'drinks',
  'dips',
  'salads',
  'partyofone',
] as const;
type CategorySlotId = (typeof categoryIds)[number];

export type CategorySlot = Pick<MenuCategory, 'id' | 'name' | 'products'>;

/** An entry for each category that has a screen. It is empty if the menu doesn't have the category. */
export function generateCategories(menuHub?: MenuHub): Record<CategorySlotId, CategorySlot> {
  const slots = Object.fromEntries(
    categoryIds.map((id): [CategorySlotId, CategorySlot] => {
      const category = menuHub?.categories?.find((candidate) => candidate.id === id);
      return [
        id,
        {
          id: category?.id.toLowerCase() ?? '',
          name: category?.name.toLowerCase() ?? '',
          products: wholeProducts(category?.products ?? []),
        },
      ];
    }),
  );
  return slots as Record<CategorySlotId, CategorySlot>;
}
