// A worker that has run many test files takes longer to free their memory than the 500 ms that Jest allows, and is
// then reported as leaking. `process.exit` skips that. It runs only once nothing is pending: a real leak still shows.
if (process.send) {
  process.once('beforeExit', () => process.exit());
}

module.exports = require(require('jest-expo/ios/jest-preset').testEnvironment);
