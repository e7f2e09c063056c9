import type { DevicePosition, LocationPermission } from '#/platform/location';

export async function checkLocationPermission(): Promise<LocationPermission> {
  const { state } = await navigator.permissions.query({ name: 'geolocation' });
  return state === 'prompt' ? 'denied' : state === 'denied' ? 'blocked' : 'granted';
}

/** A browser only asks for permission when the position is read. */
export async function requestLocationPermission(): Promise<LocationPermission> {
  try {
    await getDevicePosition();
  } catch {
    // Only the permission matters here, and it is checked next.
  }
  return checkLocationPermission();
}

export function getDevicePosition(): Promise<DevicePosition> {
  return new Promise((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      ({ message }) => reject(new Error(message)),
      // While a map follows the position, a browser reports a new one only after a move.
      { timeout: 15_000, maximumAge: 600_000 },
    ),
  );
}
