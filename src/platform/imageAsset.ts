import { Asset } from 'expo-asset';

/** A built-in picture or an address. */
export type ImageAssetSource = string | number | { uri: string };

export type ImageAsset = { localUri: string };

/** Stores a picture as a file on the phone. */
export async function fetchAsset(source: ImageAssetSource): Promise<ImageAsset> {
  const asset = typeof source === 'object' ? Asset.fromURI(source.uri) : Asset.fromModule(source);
  await asset.downloadAsync();
  return { localUri: asset.localUri ?? asset.uri };
}
