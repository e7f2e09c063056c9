import { menuIndex } from './menuIndex';
import { Categories } from '../model/domainEnums';
import type { KorvuBundle, KorvuCategory, KorvuMenu } from '../model/korvuMenu';

/** The deals in the order of the deals category, or all deals if the menu has no such category. */
export function bundlesInOrder(
  menu: KorvuMenu,
  categories: KorvuCategory[] = menu.categories,
): KorvuBundle[] {
  const category = categories.find(({ categoryCode }) => categoryCode === Categories.DEALS);
  if (!category) return menu.bundles;
  const { bundles } = menuIndex(menu);
  return category.items.flatMap(({ bundleCode }) => (bundleCode && bundles.get(bundleCode)) || []);
}
