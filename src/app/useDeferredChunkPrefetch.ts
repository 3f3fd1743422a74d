import { useEffect } from 'react';

import { loadDeferredChunk, loadDeferredChunkAfterImages } from '@/platform/deferredChunk/deferredChunk';
import { runAfterInteractions } from '@/platform/interactions/interactions';

/** Prefetches the deferred chunk once the first screen's content has loaded. */
export function useDeferredChunkPrefetch(signedIn: boolean): void {
  useEffect(
    () => (signedIn ? loadDeferredChunkAfterImages() : runAfterInteractions(() => void loadDeferredChunk())),
    [signedIn],
  );
}
