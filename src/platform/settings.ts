import Constants from 'expo-constants';
import type { BuildKeys } from '../../app.config';

const manifest = Constants.expoConfig;

export const androidPackage = manifest?.android?.package ?? '';
export const appVersion = manifest?.version ?? '';
export const buildNumber = String(manifest?.android?.versionCode ?? 1);

/** The build-time keys from the manifest. In development builds, all except `ENV` may be empty. */
export const buildKeys = { ENV: 'development', ...manifest?.extra } as BuildKeys;
