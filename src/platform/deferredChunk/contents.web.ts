// The root of the browser's deferred chunk. bundler/deferredChunk.js attaches every deferred module to it.
export {};
