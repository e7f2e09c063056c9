/* A screen's modules are loaded when it is first shown, which can take seconds on a busy machine. */
require('@testing-library/react-native').configure({ asyncUtilTimeout: 10_000 });

/* The test preset's own version fails, and prints an error, if a frame comes after the test file has ended. */
globalThis.requestAnimationFrame = (draw) => setTimeout(() => draw(Date.now()), 0);
