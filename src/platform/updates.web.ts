export const runningUpdateId: string | undefined = undefined;

export const useIsUpdateWaiting = () => false;

/** A browser always runs the newest script. */
export const checkForUpdate = async () => false;

export const downloadUpdate = async () => {};

export const reloadApp = async () => globalThis.location?.reload();
