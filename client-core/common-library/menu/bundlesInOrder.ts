import { menuIndex } from './menuIndex';
import { Categories } from '../model/domainEnums';
import type { KorvuBundle, KorvuCategory, KorvuMenu } from '../model/korvuMenu';

/** The deals in the order of the deals category, or all of the menu's when there is none. */
export function bundlesInOrder(
  menu: KorvuMenu,
  categories: KorvuCategory[] = menu.categories,
): KorvuBundle[] {
  const category = categories.find(({ categoryCode }) => categoryCode === Categories.DEALS);
  if (!category) return menu.bundles;
  const { bundles } = menuIndex(menu);
  return category.items.flatMap(({ bundleCode }) => (bundleCode && bundles.get(bundleCode)) || []);
}
