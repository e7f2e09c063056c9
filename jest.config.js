/** The packages run in plain Node.js; the app runs in React Native's test renderer on the browser's platform modules. */
const shared = {
  moduleNameMapper: {
    '^#/platform/(.*)$': ['<rootDir>/src/platform/$1.web', '<rootDir>/src/platform/$1'],
    '^#/(.*)$': '<rootDir>/src/$1',
  },
};

module.exports = {
  projects: [
    {
      ...shared,
      displayName: 'packages',
      testEnvironment: 'node',
      transform: { '\\.[jt]sx?$': 'babel-jest' },
      transformIgnorePatterns: ['/node_modules/(?!(client-core|payment-sdk|wallet-pay-bridge|mock-server|expo/virtual)/)'],
      testMatch: [
        '<rootDir>/{client-core,payment-sdk,wallet-pay-bridge,mock-server}/**/*.test.ts?(x)',
        '<rootDir>/tests/stand-in/**/*.test.ts',
      ],
    },
    {
      ...shared,
      displayName: 'app',
      preset: 'jest-expo/android',
      resolver: 'react-native-worklets/jest/resolver',
      testMatch: ['<rootDir>/src/**/*.test.ts?(x)'],
    },
  ],
};
