/** The looks of toasts, as a toast request names them. */
export const ToastType = {
  successToast: 'successToast',
  infoToast: 'infoToast',
  infoTriangleToast: 'infoTriangleToast',
  infoTrianglePressableToast: 'infoTrianglePressableToast',
  errorToast: 'errorToast',
  errorPressableToast: 'errorPressableToast',
} as const;
export type ToastType = (typeof ToastType)[keyof typeof ToastType];
