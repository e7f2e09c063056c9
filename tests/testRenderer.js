/* A screen's modules are loaded when it is first shown, which can take seconds on a busy machine. */
require('@testing-library/react-native').configure({ asyncUtilTimeout: 10_000 });

/* Without a host, the addresses of these lists would only be valid in a browser. */
process.env.EXPO_PUBLIC_FILTER_LISTS_HOST = 'https://lists.test';

/* The test preset's own version fails, and prints an error, if a frame comes after the test file has ended. */
globalThis.requestAnimationFrame = (draw) => setTimeout(() => draw(Date.now()), 0);
