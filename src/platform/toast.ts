import Toast, {
  type ToastConfig,
  type ToastConfigParams,
  type ToastShowParams,
} from 'react-native-toast-message';

export type { ToastConfig, ToastConfigParams };
export type ToastRequest = ToastShowParams;

/** Shows the toasts that are raised while it is mounted; the host that was mounted last shows them. */
export const ToastHost = Toast;

export function showToast(request: ToastRequest): void {
  Toast.show(request);
}

export function hideToast(): void {
  Toast.hide();
}
