import { record } from '#/platform/browser/recorded';
import type { HapticImpact, HapticNotification } from '#/platform/haptics';

export const hapticSelection = async () => record('haptics', 'selection');
export const hapticImpact = async (strength: HapticImpact) => record('haptics', 'impact', strength);
export const hapticNotification = async (kind: HapticNotification) => record('haptics', 'notification', kind);
