import * as Haptics from 'expo-haptics';
import { quietly } from '#/platform/quietly';

export type HapticImpact = 'light' | 'medium' | 'heavy';
export type HapticNotification = 'success' | 'warning' | 'error';

const impacts = {
  light: Haptics.ImpactFeedbackStyle.Light,
  medium: Haptics.ImpactFeedbackStyle.Medium,
  heavy: Haptics.ImpactFeedbackStyle.Heavy,
};
const notifications = {
  success: Haptics.NotificationFeedbackType.Success,
  warning: Haptics.NotificationFeedbackType.Warning,
  error: Haptics.NotificationFeedbackType.Error,
};

/** The returned promises can be ignored. */
export const hapticSelection = (): Promise<void> => quietly(() => Haptics.selectionAsync());
export const hapticImpact = (strength: HapticImpact): Promise<void> =>
  quietly(() => Haptics.impactAsync(impacts[strength]));
export const hapticNotification = (kind: HapticNotification): Promise<void> =>
  quietly(() => Haptics.notificationAsync(notifications[kind]));
