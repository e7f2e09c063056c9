import { device } from '#/platform/device';
import { runningUpdateId } from '#/platform/updates';

/** "6.0.17+1", followed by the last characters of the running update's id, if any. */
export const versionString = [`${device.versionName}+${device.buildNumber}`, runningUpdateId?.slice(-12)]
  .filter(Boolean)
  .join('_');
