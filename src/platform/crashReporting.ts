/*
 * Passes attributes, the user id and errors to Crashlytics through quietly. The instance is looked
 * up inside each wrapped function, not when the module loads.
 */
import * as Crashlytics from '@react-native-firebase/crashlytics';
import { quietly } from '#/platform/quietly';

export const setAttribute = (name: string, value: string): Promise<void> =>
  quietly(() => Crashlytics.setAttribute(Crashlytics.getCrashlytics(), name, value));

export const setUserId = (id: string): Promise<void> =>
  quietly(() => Crashlytics.setUserId(Crashlytics.getCrashlytics(), id));

export const recordError = (error: Error): Promise<void> =>
  quietly(() => Crashlytics.recordError(Crashlytics.getCrashlytics(), error));
