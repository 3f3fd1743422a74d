import { useEffect } from 'react';

import { loadDeferredChunk, loadDeferredChunkAfterPictures } from '@/platform/deferredChunk/deferredChunk';
import { runAfterInteractions } from '@/platform/interactions/interactions';

/** Fetches the rest of the app before it is needed, but only after what the launch shows. */
export function useDeferredChunkPrefetch(signedIn: boolean): void {
  useEffect(
    () => (signedIn ? loadDeferredChunkAfterPictures() : runAfterInteractions(() => void loadDeferredChunk())),
    [signedIn],
  );
}
