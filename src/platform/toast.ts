import Toast, {
  type ToastConfig,
  type ToastConfigParams,
  type ToastShowParams,
} from 'react-native-toast-message';

export type { ToastConfig, ToastConfigParams };
/** The app's own types of toasts. */
export type ToastType =
  | 'successToast'
  | 'infoToast'
  | 'infoTriangleToast'
  | 'infoTrianglePressableToast'
  | 'errorToast'
  | 'errorPressableToast';
/** The last three are the toast library's own types. */
export type ToastRequest = ToastShowParams & { type?: ToastType | 'success' | 'error' | 'info' };

/** Shows the toasts while it is mounted. If there are several hosts, the last one mounted does. */
export const ToastHost = Toast;

export function showToast(request: ToastRequest): void {
  Toast.show(request);
}

export function hideToast(): void {
  Toast.hide();
}
