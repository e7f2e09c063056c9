/** How many products a section of the menu hub shows; a category without an entry shows all of them. */
export const defaultCategoryConfig: Readonly<Record<string, number | undefined>> = {
  deals: 2,
  pizza: 4,
  sides: 3,
  pasta: 2,
  sandwiches: 2,
  desserts: 4,
};

/** The categories that the menu hub keeps when no experiment names its sections. */
export const supportedCategories: ReadonlySet<string> = new Set([
  'deals',
  'pizza',
  'wings',
  'pasta',
  'drinks',
  'sandwiches',
  'sides',
  'desserts',
]);
