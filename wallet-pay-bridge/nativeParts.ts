/*
 * Looks up the native module and the native button view once, at import, and fixes the exports
 * accordingly. If either is absent the import still succeeds: the module becomes an empty object,
 * and the button a component that throws LINKING_ERROR when rendered.
 */
import type { ComponentType } from 'react';
import {
  NativeModules,
  requireNativeComponent,
  type StyleProp,
  UIManager,
  type ViewStyle,
} from 'react-native';

/** The native side of the bridge, or an empty record if there is none. */
export const BrevaroApplePayModule: object = NativeModules.BrevaroApplePay ?? {};

export const LINKING_ERROR =
  'The wallet-pay bridge does not seem to be linked. Make sure that\n' +
  '- the native dependencies of the iOS project are installed,\n' +
  '- the app was rebuilt after this package was installed,\n' +
  '- the app does not run inside the development shell app.';

type ApplePayButtonProps = {
  onPress?: () => void;
  appleButtonStyle?: 'black' | 'white' | 'whiteOutline';
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/**
 * Must stay above ApplePayButton, whose initializer calls hasView at load; hasView is hoisted, but
 * reading this constant before its declaration would throw.
 */
const viewName = 'ApplePayButtonView';

/** The system's own payment button. */
export const ApplePayButton: ComponentType<ApplePayButtonProps> = hasView()
  ? requireNativeComponent<ApplePayButtonProps>(viewName)
  : function UnlinkedApplePayButton(): never {
      throw new Error(LINKING_ERROR);
    };

function hasView(): boolean {
  return Boolean(UIManager.getViewManagerConfig?.(viewName));
}
