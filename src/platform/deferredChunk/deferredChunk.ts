// A phone's bundle holds the whole app, so there is nothing to fetch.
import type { ChunkStatus } from './types';

export const useDeferredChunk = (): ChunkStatus => 'loaded';

/** Resolves to whether the chunk has loaded. */
export const loadDeferredChunk = async (): Promise<boolean> => true;

/** Loads the chunk once the first item images are showing. Returns a cancel function. */
export const loadDeferredChunkAfterImages = (): (() => void) => () => {};
