const [packages, ...others] = require('jest-expo/ios/jest-preset').transformIgnorePatterns;

// The builds of these packages for React Native are modules that the test runner can't read as they are.
const asWritten = 'react-redux|redux|@reduxjs|immer|reselect|';

const alias = { '^@/(.*)$': '<rootDir>/src/$1' };

module.exports = {
  // A worker grows with every test file, and a large one is too slow to exit: see jest.environment.js.
  workerIdleMemoryLimit: '512MB',
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo/ios',
      testEnvironment: '<rootDir>/jest.environment.js',
      roots: ['<rootDir>/src'],
      moduleNameMapper: alias,
      setupFiles: ['<rootDir>/jest.setup.ts', 'react-native-gesture-handler/jestSetup'],
      transformIgnorePatterns: [packages.replace('(?!(', `(?!(${asWritten}`), ...others],
    },
    {
      displayName: 'backend',
      testEnvironment: 'node',
      roots: ['<rootDir>/backend'],
      moduleNameMapper: alias,
    },
  ],
};
