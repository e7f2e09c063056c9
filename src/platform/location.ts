import { inTime } from 'client-core';
import * as Location from 'expo-location';

/** `blocked` can only be changed in the phone's settings. */
export type LocationPermission = 'granted' | 'denied' | 'blocked';
export type DevicePosition = { latitude: number; longitude: number };

/** Checks whether the app may read the phone's position while it is in use. */
export async function checkLocationPermission(): Promise<LocationPermission> {
  return permissionOf(await Location.getForegroundPermissionsAsync());
}

/** Asks the customer for permission if the system allows it, and returns the resulting permission. */
export async function requestLocationPermission(): Promise<LocationPermission> {
  return permissionOf(await Location.requestForegroundPermissionsAsync());
}

/** Milliseconds. Indoors, a phone may never find its position. */
const patience = 15_000;

/** Reads the position once. Rejects when the phone doesn't find it in time. */
export async function getDevicePosition(): Promise<DevicePosition> {
  const { coords } = await inTime(Location.getCurrentPositionAsync(), patience);
  return { latitude: coords.latitude, longitude: coords.longitude };
}

function permissionOf({ granted, canAskAgain }: Location.LocationPermissionResponse): LocationPermission {
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}
