/** The address search can't be called from a browser, so the development services stand in for it. */
export const placesAddress = process.env.EXPO_PUBLIC_CORE_DEVELOPMENT_HOST ?? '';
