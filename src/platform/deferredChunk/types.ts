/**
 * A failed load isn't final: a later retry can still end in 'loaded'.
 */
export type ChunkStatus = 'loading' | 'failed' | 'loaded';
