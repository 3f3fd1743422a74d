const { getDefaultConfig } = require('expo/metro-config');

const { withDeferredChunk } = require('./bundler/deferredChunk');

const config = getDefaultConfig(__dirname);

// A module runs when it is first needed, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

config.serializer.customSerializer = withDeferredChunk(config.serializer.customSerializer);

module.exports = config;
