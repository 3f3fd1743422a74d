require('./jest.workerExit');

const [packages, ...others] = require('jest-expo/ios/jest-preset').transformIgnorePatterns;

// These packages ship ES modules for React Native, so Jest must transform them.
const esmPackages = 'react-redux|redux|@reduxjs|immer|reselect|';

const alias = { '^@/(.*)$': '<rootDir>/src/$1' };

// Metro takes the source too. In the CommonJS build, Babel can't recognise the gesture callbacks as worklets.
const swipeable = {
  '^react-native-gesture-handler/ReanimatedSwipeable$':
    '<rootDir>/node_modules/react-native-gesture-handler/src/components/ReanimatedSwipeable',
};

module.exports = {
  // A worker grows with every test file.
  workerIdleMemoryLimit: '512MB',
  // Tests run on a fake clock, so this only has to catch a hang; on a busy machine a long one needs over 5 s.
  testTimeout: 30_000,
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo/ios',
      roots: ['<rootDir>/src'],
      moduleNameMapper: { ...alias, ...swipeable },
      setupFiles: ['<rootDir>/jest.setup.ts', 'react-native-gesture-handler/jestSetup'],
      transformIgnorePatterns: [packages.replace('(?!(', `(?!(${esmPackages}`), ...others],
    },
    {
      displayName: 'backend',
      testEnvironment: 'node',
      roots: ['<rootDir>/backend', '<rootDir>/scripts'],
      moduleNameMapper: alias,
    },
  ],
};
