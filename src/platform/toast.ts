import Toast, {
  type ToastConfig,
  type ToastConfigParams,
  type ToastShowParams,
} from 'react-native-toast-message';

export type { ToastConfig, ToastConfigParams };
/** The looks that the app's own toasts have. */
export type ToastType =
  | 'successToast'
  | 'infoToast'
  | 'infoTriangleToast'
  | 'infoTrianglePressableToast'
  | 'errorToast'
  | 'errorPressableToast';
/** The host brings looks of its own, too. */
export type ToastRequest = ToastShowParams & { type?: ToastType | 'success' | 'error' | 'info' };

/** Shows the toasts that are raised while it is mounted; the host that was mounted last shows them. */
export const ToastHost = Toast;

export function showToast(request: ToastRequest): void {
  Toast.show(request);
}

export function hideToast(): void {
  Toast.hide();
}
