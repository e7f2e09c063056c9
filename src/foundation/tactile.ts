/*
 * Maps named kinds of feedback to the platform's haptics calls, with the strength or outcome fixed
 * in each entry, and hands the call's result straight back.
 */
import { hapticImpact, hapticNotification, hapticSelection } from '#/platform/haptics';

/** Haptic feedback. The returned promises can be ignored. */
export const tactile = {
  notifications: {
    success: () => hapticNotification('success'),
    error: () => hapticNotification('error'),
    warning: () => hapticNotification('warning'),
  },
  impact: {
    light: () => hapticImpact('light'),
    medium: () => hapticImpact('medium'),
    heavy: () => hapticImpact('heavy'),
  },
  selection: () => hapticSelection(),
};
