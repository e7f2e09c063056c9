import * as Updates from 'expo-updates';

/** The id of the running over-the-air update, if any. */
export const runningUpdateId: string | undefined = Updates.isEmbeddedLaunch
  ? undefined
  : (Updates.updateId ?? undefined);

/** Whether a downloaded update is waiting for a restart. */
export function useIsUpdateWaiting(): boolean {
  return Updates.useUpdates().isUpdatePending;
}

/** Checks whether there is a newer update. */
export async function checkForUpdate(): Promise<boolean> {
  if (!Updates.isEnabled || __DEV__) return false;
  return (await Updates.checkForUpdateAsync()).isAvailable;
}

export async function downloadUpdate(): Promise<void> {
  await Updates.fetchUpdateAsync();
}

/** Restarts the app's script with the newest downloaded update. */
export function reloadApp(): Promise<void> {
  return Updates.reloadAsync();
}
