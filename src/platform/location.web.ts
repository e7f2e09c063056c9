import type { DevicePosition, LocationPermission } from '#/platform/location';

export async function checkLocationPermission(): Promise<LocationPermission> {
  const { state } = await navigator.permissions.query({ name: 'geolocation' });
  return state === 'prompt' ? 'denied' : state === 'denied' ? 'blocked' : 'granted';
}

/** A browser asks when the position is first read; there is no other way to ask. */
export async function requestLocationPermission(): Promise<LocationPermission> {
  try {
    await getDevicePosition();
  } catch {
    // What the customer answered is asked for next; a missing position fails again when it is read.
  }
  return checkLocationPermission();
}

export function getDevicePosition(): Promise<DevicePosition> {
  return new Promise((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      ({ message }) => reject(new Error(message)),
      { timeout: 15_000 },
    ),
  );
}
