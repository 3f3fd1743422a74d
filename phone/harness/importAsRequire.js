// A Babel plugin. Jest rejects every `import()`, and the app would swallow that as a missing capability.
module.exports = ({ template }) => ({
  visitor: {
    CallExpression(path) {
      if (path.node.callee.type === 'Import') {
        path.replaceWith(template.expression.ast`Promise.resolve().then(() => require(${path.node.arguments[0]}))`);
      }
    },
  },
});
