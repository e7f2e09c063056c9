import { CoreConfigActions, menuApiContentGateway, menuApiHub, useCoreSelector } from 'client-core';
import { showToast } from '#/platform/toast';
import { useCustomDispatch } from '#/state/storeHooks';

/** Switches between the published menu and the upcoming one. */
export function usePreviewMode() {
  const dispatch = useCustomDispatch();
  const isPreviewMode = useCoreSelector(({ coreConfig }) => coreConfig.isPreviewMode);

  const handleActivatePreviewMode = () => {
    showToast({
      type: 'infoTrianglePressableToast',
      text1: `Preview Mode ${isPreviewMode ? 'De-activated' : 'Activated'}`,
      text2: 'Tap the ETA text 10 times quickly to reverse.',
      visibilityTime: 5000,
      autoHide: false,
      props: { dismissable: true },
    });
    dispatch(menuApiContentGateway.util.resetApiState());
    dispatch(menuApiHub.util.resetApiState());
    dispatch(CoreConfigActions.setIsPreviewMode(!isPreviewMode));
  };

  return { handleActivatePreviewMode };
}
