const { join } = require('node:path');

const CHUNK_ROOT = join(__dirname, '../src/platform/deferredChunk/contents.web.ts');
const DETACHED = '?deferred';

/**
 * Wraps Metro's serializer so that all deferred modules form one chunk. Left alone, it would make a chunk of each and
 * load whatever two of them share, such as the animation library, with the first script.
 */
exports.withDeferredChunk = serialize =>
  Object.assign((entryPoint, preModules, graph, options) => {
    if (!graph.dependencies.has(CHUNK_ROOT)) {
      return serialize(entryPoint, preModules, graph, options);
    }
    const modules = new Map();
    const contents = new Map();
    for (const [path, module] of graph.dependencies) {
      const dependencies = new Map(module.dependencies);
      for (const [key, { absolutePath, data }] of module.dependencies) {
        if (data.data.asyncType === 'maybeSync') {
          const plain = { ...data, data: { ...data.data, asyncType: null } };
          contents.set(absolutePath, { absolutePath, data: plain });
          // The splitter doesn't follow a path that isn't in the graph; the importer still gets the module's id.
          dependencies.set(key, { absolutePath: absolutePath + DETACHED, data: plain });
        }
      }
      modules.set(path, { ...module, dependencies });
    }
    contents.forEach((dependency, key) => modules.get(CHUNK_ROOT).dependencies.set(key, dependency));

    const createModuleId = (path, ...rest) => options.createModuleId(path.replace(DETACHED, ''), ...rest);
    return serialize(entryPoint, preModules, { ...graph, dependencies: modules }, { ...options, createModuleId });
    // Expo recognises its own serializer by properties of the function.
  }, serialize);
