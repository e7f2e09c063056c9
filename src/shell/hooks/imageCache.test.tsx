/*
 * Adds two pictures through the real provider, with fetching faked, and checks that the second
 * doesn't replace the first.
 */
import { act, renderHook } from '@testing-library/react-native';
import { ProvideImageCache, useImageCache } from './imageCache';

jest.mock('#/platform/imageAsset', () => ({
  fetchAsset: async ({ uri }: { uri: string }) => ({ localUri: `file of ${uri}` }),
}));

test('pictures from two addresses are kept side by side', async () => {
  const { result } = renderHook(useImageCache, { wrapper: ProvideImageCache });
  for (const uri of ['https://pictures.test/1', 'https://pictures.test/2']) {
    // `result.current` is read anew in each round, so the second call uses the function from the
    // latest render.
    await act(async () => result.current.addImageFromUrl?.({ uri }));
  }
  expect(result.current.cache).toEqual({
    'https://pictures.test/1': { localUri: 'file of https://pictures.test/1' },
    'https://pictures.test/2': { localUri: 'file of https://pictures.test/2' },
  });
});
