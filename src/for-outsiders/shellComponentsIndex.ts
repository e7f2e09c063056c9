export { FullscreenForceUpdateModal } from '#/shell/startup/FullscreenForceUpdateModal';
export { SplashScreenContent } from '#/shell/startup/SplashScreenContent';
export { FullScreenLoadingOverlay } from '#/shell/components/FullScreenLoadingOverlay';
export { HeaderDoneButton, headerButtonFunction } from '#/shell/components/HeaderDoneButton';
export { SmartStatusBar } from '#/shell/components/SmartStatusBar';
