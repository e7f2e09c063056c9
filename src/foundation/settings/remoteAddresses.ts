import { buildKeys } from '#/platform/settings';

/** The host of the app's remote settings and pictures. The core reads the same environment variable. */
export const assetsHost = process.env.EXPO_PUBLIC_CORE_ASSETS_HOST ?? '';

/** The address of the product pictures. Append "/" and the file's name. */
export const remoteImageUriPrefix = `${assetsHost}/AppResources/asset/mobile/staging`;

/** The address of the lists of new products and one-tap deals. */
export const filterListsAddress = `${process.env.EXPO_PUBLIC_FILTER_LISTS_HOST ?? ''}/bvus-web-filter-lists-${
  buildKeys.ENV === 'staging' ? 'ravo' : 'prod'
}`;
