import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import Toast, {
  type ToastConfig,
  type ToastConfigParams,
  type ToastProps,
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
export function ToastHost({ config = {}, ...options }: ToastProps) {
  const renderers = Object.entries(config).map(([type, renderToast]) => [
    type,
    (request: ToastConfigParams<unknown>) => (
      <Tappable isVisible={request.isVisible}>{renderToast(request)}</Tappable>
    ),
  ]);
  return <Toast {...options} config={Object.fromEntries(renderers)} />;
}

/** Lets taps through while a toast is still new, because they are meant for what it has just covered. */
function Tappable({ isVisible, children }: { isVisible: boolean; children: ReactNode }) {
  const [isNew, setIsNew] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsNew(!isVisible), 500);
    return () => clearTimeout(timer);
  }, [isVisible]);
  return <View style={{ pointerEvents: isNew || !isVisible ? 'none' : 'auto' }}>{children}</View>;
}

let isError = false;

export function showToast(request: ToastRequest): void {
  isError = request.type === 'errorToast' || request.type === 'error';
  Toast.show(request);
}

/** Call this when the customer tries again: an error of the last try would seem to be about this one. */
export function hideError(): void {
  if (isError) Toast.hide();
}

export function hideToast(): void {
  Toast.hide();
}
