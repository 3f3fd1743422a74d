// Runs outside Jest's sandbox, and gives each walk what host.ts describes.
require('tsx/cjs');

const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');

const { startBackend } = require('../../backend/core/backend.ts');
const { allAccounts, noAccounts } = require('../accounts.ts');

const APP_CONFIG = require.resolve('../../app.config.ts');

function evaluateAppConfig(settings) {
  const { env } = process;
  process.env = { ...env, ...settings };
  try {
    // A worker runs one walk after another, each with settings of its own.
    delete require.cache[APP_CONFIG];
    return JSON.stringify(require(APP_CONFIG).default);
  } finally {
    process.env = env;
  }
}

module.exports = class extends ReactNativeEnvironment {
  constructor(config, context) {
    super(config, context);
    this.hasAccounts = 'with-accounts' in context.docblockPragmas;
  }

  async setup() {
    await super.setup();
    const { hasAccounts } = this;
    const backend = (this.backend = await startBackend());
    const appConfig = evaluateAppConfig({ ...(hasAccounts ? allAccounts : noAccounts), BASE_URL: backend.url });
    this.global.host = { backend, hasAccounts, appConfig, node: { fetch, Blob, FormData, WebSocket: require('ws') } };
  }

  async teardown() {
    await this.backend?.close();
    await super.teardown();
  }
};
