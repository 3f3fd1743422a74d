import { availableParallelism, totalmem } from 'node:os';

// Uses the container's memory limit if there is one.
const memoryGb = Math.min(totalmem(), process.constrainedMemory() || Infinity) / 2 ** 30;

/** How many jobs of this size can run in parallel; at least one. */
export const maxParallelJobs = ({ cores, gigabytes }) =>
  Math.max(1, Math.floor(Math.min(availableParallelism() / cores, memoryGb / gigabytes)));
