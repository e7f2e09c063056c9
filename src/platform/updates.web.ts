export const runningUpdateId: string | undefined = undefined;

export const useIsUpdateWaiting = () => false;

/** A browser always loads the newest version. */
export const checkForUpdate = async () => false;

export const downloadUpdate = async () => {};

export const reloadApp = async () => globalThis.location?.reload();
