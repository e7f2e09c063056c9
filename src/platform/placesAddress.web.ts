/** The address search answers no browser: the development services answer in its place. */
export const placesAddress = process.env.EXPO_PUBLIC_CORE_DEVELOPMENT_HOST ?? '';
