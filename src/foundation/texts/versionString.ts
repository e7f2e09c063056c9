import { device } from '#/platform/device';
import { runningUpdateId } from '#/platform/updates';

/** "6.0.17+1", followed by the end of the running script update's id. */
export const versionString = [`${device.versionName}+${device.buildNumber}`, runningUpdateId?.slice(-12)]
  .filter(Boolean)
  .join('_');
