/**
 * Babel plugin: makes the `import()` inside `deferredComponent(...)` and `deferredScreen(...)` synchronous, so that a
 * component whose code has loaded renders immediately. The browser's release build gets Metro's "maybe sync" import in
 * place of a plain `require`, which marks the module for deferredChunk.js.
 */
module.exports = ({ caller, template, types }) => {
  const isSplit = caller(build => build?.platform === 'web' && !build.isDev);
  const load = template.expression(isSplit ? 'require.unstable_importMaybeSync(%%path%%)' : 'require(%%path%%)');

  function rewrite(call) {
    if (!['deferredComponent', 'deferredScreen'].includes(call.node.callee.name)) {
      return;
    }
    const [loader] = call.node.arguments;
    if (types.isImport(loader?.body?.callee)) {
      loader.body = load({ path: loader.body.arguments[0] });
    } else if (!types.isIdentifier(loader)) {
      throw call.buildCodeFrameError("The first argument must be `() => import('...')`.");
    }
  }

  return {
    name: 'deferred-imports',
    // A pass of its own, before Fast Refresh wraps the arguments of these calls.
    visitor: { Program: program => program.traverse({ CallExpression: rewrite }) },
  };
};
