import { type DiningOccasion, getStore, menuApiHub } from 'client-core';
import { getMenuFilterData } from '#/features/menu/hub/getMenuFilterData';
import { appCopy } from '#/foundation/texts/copy';
import { isSplashScreenOpen, leaveSplashScreenForHome } from '#/navigation/splashRoute';
import { showToast } from '#/platform/toast';
import { ToastType } from '#/ui/ToastType';
import { goToMenu } from './goToMenu';

type MenuLoad = {
  /** The store's `storeId`, which names its menu. */
  storeNumber: string;
  occasion: DiningOccasion;
  isAutoLocalization?: boolean;
  loadingMenu: boolean;
  setLoadingMenu: (isLoading: boolean) => void;
};

/** Loads a store's menu and opens it. */
export async function getMenu({
  storeNumber,
  occasion,
  isAutoLocalization = false,
  loadingMenu,
  setLoadingMenu,
}: MenuLoad): Promise<void> {
  if (!loadingMenu) setLoadingMenu(true);
  const filterData = await getMenuFilterData();
  const { error } = await getStore().dispatch(
    menuApiHub.endpoints.getMenuHub.initiate({ storeNumber, filterData, occasion }, { subscribe: false }),
  );
  setLoadingMenu(false);
  if (isAutoLocalization && !isSplashScreenOpen()) return;
  if (!error) return goToMenu(isAutoLocalization);

  showToast({ type: ToastType.errorToast, text1: appCopy.menu.loadingMenuError });
  if (isAutoLocalization) leaveSplashScreenForHome();
}
