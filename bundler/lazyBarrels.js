const { dirname } = require('node:path');

const metroConfig = dirname(require.resolve('@expo/metro-config/package.json', { paths: [require.resolve('expo')] }));
const worker = require(`${metroConfig}/build/transform-worker/transform-worker`);

const RE_EXPORT = /^export\s*(\*|\{[^}]*\})\s*from\b/m;

/**
 * Metro's transformer, except that a module which re-exports others gets a getter per export, and so loads each of them
 * on first use. Without getters a library's index would load the whole library.
 */
module.exports = {
  ...worker,
  transform: (config, root, filename, data, options) =>
    worker.transform(config, root, filename, data, {
      ...options,
      customTransformOptions: {
        ...options.customTransformOptions,
        ...(RE_EXPORT.test(data) && { liveBindings: 'true' }),
      },
    }),
};
