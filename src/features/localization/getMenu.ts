import { type DiningOccasion, getStore, inTime, menuApiHub } from 'client-core';
import { getMenuFilterData } from '#/features/menu/hub/getMenuFilterData';
import { appCopy } from '#/foundation/texts/copy';
import { isSplashScreenOpen, leaveSplashScreenForHome } from '#/navigation/splashRoute';
import { showToast } from '#/platform/toast';
import { goToMenu } from './goToMenu';

type MenuLoad = {
  /** The store's `storeId`, despite the name. */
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
  const request = getStore().dispatch(
    menuApiHub.endpoints.getMenuHub.initiate({ storeNumber, filterData, occasion }, { subscribe: false }),
  );
  // If the menu takes longer, the menu screen opens and waits for it.
  const { error } = await inTime(request).catch(() => ({ error: undefined }));
  setLoadingMenu(false);
  if (isAutoLocalization && !isSplashScreenOpen()) return;
  if (!error) return goToMenu(isAutoLocalization);

  showToast({ type: 'errorToast', text1: appCopy.menu.loadingMenuError });
  if (isAutoLocalization) leaveSplashScreenForHome();
}
