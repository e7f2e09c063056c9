export { FullscreenForceUpdateModal } from '../startup/FullscreenForceUpdateModal';
export { SplashScreenContent } from '../startup/SplashScreenContent';
export { FullScreenLoadingOverlay } from './FullScreenLoadingOverlay';
export { HeaderDoneButton, headerButtonFunction } from './HeaderDoneButton';
export { SmartStatusBar } from './SmartStatusBar';
