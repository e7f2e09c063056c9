import { buildKeys } from '#/platform/settings';

/** The host of the app's remote settings and pictures. The core reads its own settings from it, so both share one name. */
export const assetsHost = process.env.EXPO_PUBLIC_CORE_ASSETS_HOST ?? '';

/** Where the pictures of products lie; "/" and a file's name follow. */
export const remoteImageUriPrefix = `${assetsHost}/AppResources/asset/mobile/staging`;

/** Where the lists kept beside the menu lie. */
export const filterListsAddress = `${process.env.EXPO_PUBLIC_FILTER_LISTS_HOST ?? ''}/bvus-web-filter-lists-${
  buildKeys.ENV === 'staging' ? 'ravo' : 'prod'
}`;
