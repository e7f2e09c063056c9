/*
 * Shows system alerts with default texts for whatever the caller leaves out. Both methods turn
 * their options into a button list for `showNativeAlert`, and return without the user's answer,
 * which arrives through the callbacks.
 */
import { showNativeAlert } from '#/platform/nativeAlert';

type NativeModalOptions = {
  title?: string;
  message?: string;
  confirmText?: string;
  onConfirm?: () => void;
};

/** The system's own alert, with one button or with two. */
export const nativeModals = {
  // The `= {}` lets it be called without an argument; a default text also replaces an explicit
  // `undefined`, but not an empty text.
  justOk({
    title = 'Ok Native Modal',
    message = 'Press Ok',
    confirmText = 'Ok',
    onConfirm,
  }: NativeModalOptions = {}): void {
    showNativeAlert({ title, message, buttons: [{ text: confirmText, onPress: onConfirm }] });
  },

  ok({
    title = 'Ok or Cancel Native Modal',
    message = 'Press Ok or Cancel',
    confirmText = 'Ok',
    onConfirm,
    onCancel,
  }: NativeModalOptions & { onCancel?: () => void } = {}): void {
    showNativeAlert({
      title,
      message,
      buttons: [
        { text: confirmText, onPress: onConfirm },
        { text: 'Cancel', style: 'cancel', onPress: onCancel },
      ],
    });
  },
};
