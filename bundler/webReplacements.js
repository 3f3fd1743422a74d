/** Library modules that slow the browser's start, or that behave unlike those of the phones. */
const REPLACEMENTS = new Map([
  ['react-native-web/dist/exports/Animated', { type: 'sourceFile', filePath: require.resolve('./lazyAnimated') }],
  // Imported by this path only inside react-native-web.
  ['../../modules/useElementLayout', { type: 'sourceFile', filePath: require.resolve('./shownElementLayout') }],
  // The tab navigator loads it only to find it disabled in the browser, and uses plain views either way.
  ['react-native-screens', { type: 'empty' }],
]);

/** A Metro resolver that applies the replacements to the browser build. */
exports.resolveWithWebReplacements = (context, name, platform) =>
  (platform === 'web' && REPLACEMENTS.get(name)) || context.resolveRequest(context, name, platform);
