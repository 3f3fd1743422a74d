// Jest gives a worker 500 ms to exit and then reports a leak. That is too short to free a large heap, or to start the
// worker that `workerIdleMemoryLimit` puts in its place after the last file. Jest 29 has no option for the limit.
const { Worker } = require(require.resolve('jest-worker', { paths: [require.resolve('jest-runner')] }));

const EXIT_TIMEOUT_MS = 5000;

const { end } = Worker.prototype;

// `end` starts its timers synchronously, and no others.
Worker.prototype.end = function () {
  const { setTimeout } = globalThis;
  globalThis.setTimeout = callback => setTimeout(callback, EXIT_TIMEOUT_MS);
  try {
    return end.call(this);
  } finally {
    globalThis.setTimeout = setTimeout;
  }
};
