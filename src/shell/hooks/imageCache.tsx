import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { gifs } from '#/foundation/look/gifs';
import { pictures } from '#/foundation/look/images';
import { fetchAsset, type ImageAsset, type ImageAssetSource } from '#/platform/imageAsset';

type ImageCache = {
  /** The pictures already stored as files, by address or, for built-in ones, by the text of their reference. */
  cache?: Record<string, ImageAsset>;
  /** Rejects when the picture can't be made or fetched. */
  addImageFromUrl?: (source: ImageAssetSource) => Promise<void>;
};

/** Milliseconds after the start before pictures are loaded, so that they don't slow down the first screen. */
const timeOfStart = 3000;

const ImageCacheContext = createContext<ImageCache>({});

/** Stores the built-in pictures as files, so that later screens show them at once. */
export function ProvideImageCache({ children }: { children: ReactNode }) {
  const [cache, setCache] = useState<Record<string, ImageAsset>>({});

  useEffect(() => {
    const timer = setTimeout(() => {
      const sources = [...Object.values(pictures), ...Object.values(gifs)];
      Promise.all(sources.map(async (source) => [String(source), await fetchAsset(source)] as const)).then(
        (assets) => setCache((current) => ({ ...current, ...Object.fromEntries(assets) })),
        // Without the cache, screens load their pictures as usual.
        () => undefined,
      );
    }, timeOfStart);
    return () => clearTimeout(timer);
  }, []);

  const addImageFromUrl = async (source: ImageAssetSource) => {
    const key = typeof source === 'object' ? source.uri : String(source);
    if (cache[key]) return;
    const asset = await fetchAsset(source);
    setCache((current) => ({ ...current, [key]: asset }));
  };

  return <ImageCacheContext value={{ cache, addImageFromUrl }}>{children}</ImageCacheContext>;
}

export const useImageCache = () => use(ImageCacheContext);
