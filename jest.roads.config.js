const { rmSync } = require('node:fs');
const { join } = require('node:path');

/** Roads through the running app, in one real browser that all test files share. */
module.exports = async () => {
  const { ensureChromium, root } = await import('./scripts/setup.mjs');
  process.env.CHROMIUM_PATH = ensureChromium();
  rmSync(join(root, 'build/failed-roads'), { recursive: true, force: true });
  return {
    testEnvironment: '<rootDir>/tests/support/RoadEnvironment.ts',
    // As for a server: a function that a test hands to the page must not lean on helpers that the page lacks.
    transform: {
      '\\.[jt]sx?$': ['babel-jest', { caller: { name: 'metro', platform: 'web', isServer: true } }],
    },
    transformIgnorePatterns: ['/node_modules/(?!(client-core|mock-server|expo/virtual)/)'],
    testMatch: ['<rootDir>/tests/**/*.road.test.ts'],
    setupFilesAfterEnv: ['<rootDir>/tests/support/retryOnce.ts'],
    globalSetup: '<rootDir>/tests/support/launchBrowser.ts',
    globalTeardown: '<rootDir>/tests/support/closeBrowser.ts',
    testTimeout: 120_000,
    maxWorkers: '50%',
  };
};
