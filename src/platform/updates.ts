import * as Updates from 'expo-updates';

/** The id of the script update that runs; absent while the script that came with the app runs. */
export const runningUpdateId: string | undefined = Updates.isEmbeddedLaunch
  ? undefined
  : (Updates.updateId ?? undefined);

/** Whether a downloaded update waits for the next start of the script. */
export function useIsUpdateWaiting(): boolean {
  return Updates.useUpdates().isUpdatePending;
}

/** Whether the update service has a newer script. */
export async function checkForUpdate(): Promise<boolean> {
  if (!Updates.isEnabled || __DEV__) return false;
  return (await Updates.checkForUpdateAsync()).isAvailable;
}

export async function downloadUpdate(): Promise<void> {
  await Updates.fetchUpdateAsync();
}

/** Starts the script anew, on the newest update that was downloaded. */
export function reloadApp(): Promise<void> {
  return Updates.reloadAsync();
}
