/** The packages run in plain Node.js; the app runs in React Native's test renderer on the browser's platform modules. */
const shared = {
  setupFiles: ['<rootDir>/tests/longTimers.js'],
  moduleNameMapper: {
    '^#/platform/(.*)$': ['<rootDir>/src/platform/$1.web', '<rootDir>/src/platform/$1'],
    '^#/(.*)$': '<rootDir>/src/$1',
    // Their builds for phones want native modules.
    '^@optimizely/optimizely-sdk$': require.resolve('@optimizely/optimizely-sdk'),
    '^axios$': require.resolve('axios'),
    '^uuid$': require.resolve('uuid'),
  },
};

/** The state container gives React Native its modules untranslated; so do those it stands on, and the monitoring agent. */
const untranslated = ['immer', 'newrelic', 'reselect', 'redux', 'react-redux', '@reduxjs'];
const { transformIgnorePatterns } = require('jest-expo/android/jest-preset');

module.exports = {
  // The first run on a machine also fills caches.
  testTimeout: 30_000,
  projects: [
    {
      ...shared,
      displayName: 'packages',
      testEnvironment: 'node',
      transform: { '\\.[jt]sx?$': 'babel-jest' },
      transformIgnorePatterns: ['/node_modules/(?!(client-core|mock-server|expo/virtual)/)'],
      testMatch: [
        '<rootDir>/{client-core,mock-server}/**/*.test.ts?(x)',
        '<rootDir>/tests/stand-in/**/*.test.ts',
      ],
    },
    {
      ...shared,
      displayName: 'app',
      preset: 'jest-expo/android',
      setupFilesAfterEnv: ['<rootDir>/tests/testRenderer.js'],
      resolver: 'react-native-worklets/jest/resolver',
      transformIgnorePatterns: transformIgnorePatterns.map((pattern) =>
        pattern.replace('/node_modules/(?!(', `/node_modules/(?!(${untranslated.join('|')}|`),
      ),
      testMatch: ['<rootDir>/{src,payment-sdk,wallet-pay-bridge}/**/*.test.ts?(x)'],
    },
  ],
};
