// The walks, as Android and as iOS, and the prebuild check: npx jest -c phone/jest.config.js [file]
const [{ moduleNameMapper, transformIgnorePatterns }] = require('../jest.config').projects;

const shared = { rootDir: `${__dirname}/..`, roots: ['<rootDir>/phone', '<rootDir>/src'] };

function walks(platform) {
  const { transform } = require(`jest-expo/${platform}/jest-preset`);
  const [scripts, [, babel]] = Object.entries(transform).find(([, how]) => how[0] === 'babel-jest');
  return {
    ...shared,
    displayName: platform,
    preset: `jest-expo/${platform}`,
    testMatch: ['**/*.walk.ts'],
    testEnvironment: '<rootDir>/phone/harness/environment.js',
    // The unit tests' mocks of packages would apply by themselves.
    modulePathIgnorePatterns: ['/__mocks__/'],
    moduleNameMapper: {
      ...moduleNameMapper,
      // Metro follows socket.io's "browser" field and picks Firebase's native file; Jest does neither.
      '^(\\..*/(?:websocket|polling-xhr|globals))\\.node\\.js$': '$1.js',
      '^@react-native-firebase/app/dist/module/internal/nativeModule$':
        '<rootDir>/node_modules/@react-native-firebase/app/dist/module/internal/nativeModuleAndroidIos.js',
    },
    transform: { [scripts]: ['babel-jest', { ...babel, plugins: [require.resolve('./harness/importAsRequire')] }] },
    transformIgnorePatterns: transformIgnorePatterns.map(pattern =>
      pattern.replace('(?!(', '(?!(lottie-react-native|'),
    ),
    setupFiles: ['react-native-gesture-handler/jestSetup'],
    setupFilesAfterEnv: ['<rootDir>/phone/harness/setup.ts'],
  };
}

module.exports = {
  rootDir: shared.rootDir,
  // Each walk loads the whole app, and a worker keeps much of that.
  workerIdleMemoryLimit: '700MB',
  testTimeout: 300_000,
  projects: [
    walks('android'),
    walks('ios'),
    { ...shared, displayName: 'prebuild', testMatch: ['<rootDir>/phone/prebuild.test.ts'] },
  ],
};
