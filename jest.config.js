const expo = require('jest-expo/jest-preset');

const [packages, ...rest] = expo.transformIgnorePatterns;
const ignored = ['/node_modules/', '/dist', '/.kelo/', '/e2e/'];

// Screens, hooks and plain functions run with the native side that jest-expo makes up.
const app = {
  displayName: 'app',
  preset: 'jest-expo',
  resolver: 'react-native-worklets/jest/resolver',
  setupFiles: ['react-native-gesture-handler/jestSetup', './jest.setup.js'],
  transform: { ...expo.transform, '\\.mjs$': expo.transform['\\.[jt]sx?$'] },
  transformIgnorePatterns: [packages.replace('(?!(', '(?!(nitro-core|@?firebase|'), ...rest],
  testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}', '<rootDir>/social-kit/**/*.test.{ts,tsx}'],
  testPathIgnorePatterns: [...ignored, '\\.node\\.test\\.tsx?$'],
};

// The backend, the social client and whatever is tried against a running backend run in plain Node.
const node = {
  displayName: 'node',
  testEnvironment: 'node',
  transform: { '\\.[jt]sx?$': './scripts/jestNodeTransform.js' },
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1', '^social-client/(.*)$': '<rootDir>/social-client/$1' },
  testMatch: [
    '<rootDir>/backend/**/*.test.ts',
    '<rootDir>/scripts/**/*.test.ts',
    '<rootDir>/social-client/**/*.test.ts',
    '<rootDir>/src/**/*.node.test.{ts,tsx}',
  ],
  testPathIgnorePatterns: ignored,
};

// Generous: builds and browsers run beside the tests.
module.exports = { projects: [app, node], testTimeout: 60_000 };
