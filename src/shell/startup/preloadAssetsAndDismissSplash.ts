import { images } from '#/foundation/look/images';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import type { ImageAssetSource } from '#/platform/imageAsset';
import { hideSplashScreen } from '#/platform/splashScreen';

/** Loads the first screen's picture, then hides the system's splash screen. Never rejects. */
export async function preloadAssetsAndDismissSplash(
  addImageFromUrl?: (source: ImageAssetSource) => Promise<void>,
): Promise<void> {
  try {
    await addImageFromUrl?.(images.DefaultHeroImage);
  } catch (error) {
    const name = 'preloadAssetsAndDismissSplash';
    console.warn('Preload Assets Error: ', error);
    recordAppError({ file: name, location: name, message: error });
  } finally {
    await hideSplashScreen();
  }
}
