// A getter per export would cost a fifth of the start on phones, and a seventh of the browser's first script.
process.env.EXPO_UNSTABLE_LIVE_BINDINGS = 'false';

const { getDefaultConfig } = require('expo/metro-config');

const { withDeferredChunk } = require('./bundler/deferredChunk');
const { resolveWithWebReplacements } = require('./bundler/webReplacements');

const config = getDefaultConfig(__dirname);

// Inline requires evaluate a module on first use rather than at start-up.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

config.transformerPath = require.resolve('./bundler/lazyBarrels');

config.resolver.resolveRequest = resolveWithWebReplacements;
const { getPolyfills } = config.serializer;
config.serializer.getPolyfills = options => [require.resolve('./bundler/defineOnDemand'), ...getPolyfills(options)];
config.serializer.customSerializer = withDeferredChunk(config.serializer.customSerializer);

module.exports = config;
