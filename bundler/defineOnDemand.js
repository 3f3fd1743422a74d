/* global __DEV__ */
// Metro's runtime would set up 3,300 modules at each start, which needs a quarter of them. This only keeps what defines
// a module until it is first required.
if (!__DEV__) {
  const define = global.__d;
  const factories = [];
  const dependencyMaps = [];
  global.__d = (factory, id, dependencyMap) => {
    factories[id] = factory;
    dependencyMaps[id] = dependencyMap;
  };
  // The runtime asks segment 0 for each module that it doesn't know.
  global.__registerSegment(0, id => factories[id] && define(factories[id], id, dependencyMaps[id]));
}
