import { Alert } from 'react-native';

type NativeAlertButton = {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
};

export type NativeAlert = {
  title: string;
  message?: string;
  /** A single "OK" by default. */
  buttons?: NativeAlertButton[];
  /** Whether a press beside the alert, or the back button, closes it. */
  cancelable?: boolean;
  /** Called when the alert is closed without pressing a button. */
  onDismiss?: () => void;
};

/** Shows the system's own alert. */
export function showNativeAlert({
  title,
  message,
  buttons,
  cancelable = false,
  onDismiss,
}: NativeAlert): void {
  Alert.alert(title, message, buttons, { cancelable, onDismiss });
}
