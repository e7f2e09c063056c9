/*
 * Picks the configuration of the menu hub from the store's state. While `enableCoreConfig` is off
 * that is the default one, and nothing is looked up. Otherwise the marketing codes of the deals
 * category and of the general featured list are looked up in parallel, and each id keeps the
 * position of its code.
 */
import { Categories } from '../../model/domainEnums';
import { coreState, type RequestApi } from '../../network/requestTypes';
import { storeApiInfo } from '../../ordering/storeApiInfo';
import { defaultMenuHubConfig, type MenuHubConfig } from '../../store/menuHubConfig';

/** The configuration of the menu hub, with marketing codes replaced by the store's discount ids. */
export async function hubConfig(api: RequestApi, storeNumber: string): Promise<MenuHubConfig> {
  const { enableCoreConfig, menuConfig } = coreState(api).coreConfig;
  if (!enableCoreConfig) return defaultMenuHubConfig;

  const discountIds = (marketingCodes: string[]) =>
    Promise.all(
      marketingCodes.map(async (marketingCode) => {
        const { getDiscountCode } = storeApiInfo.endpoints;
        // Without a subscription the lookup does not hold its cache entry for longer than needed.
        const lookup = getDiscountCode.initiate({ marketingCode, storeNumber }, { subscribe: false });
        // A failed lookup does not reject here but has no data, so one bad code cannot spoil the
        // whole configuration.
        const { data } = await api.dispatch(lookup);
        // An unknown code becomes an empty id, which matches no product.
        return data ?? '';
      }),
    );

  // May be undefined, in which case no deals entry is added below.
  const deals = menuConfig.featuredCategoryProducts[Categories.DEALS];
  const [dealIds, featuredProducts] = await Promise.all([
    discountIds(deals?.products ?? []),
    discountIds(menuConfig.featuredProducts),
  ]);
  return {
    ...menuConfig,
    featuredCategoryProducts: {
      ...menuConfig.featuredCategoryProducts,
      ...(deals && { [Categories.DEALS]: { ...deals, products: dealIds } }),
    },
    featuredProducts,
  };
}
