import { availableParallelism, totalmem } from 'node:os';

// In a container the limit counts, not the host's memory.
const memoryGb = Math.min(totalmem(), process.constrainedMemory() || Infinity) / 2 ** 30;

/** How many jobs of this size the machine has room for; at least one. */
export const roomFor = ({ cores, gigabytes }) =>
  Math.max(1, Math.floor(Math.min(availableParallelism() / cores, memoryGb / gigabytes)));
