import { useSyncExternalStore } from 'react';

import type { ChunkStatus } from './types';

const FIRST_RETRY_MS = 1000;
const LONGEST_RETRY_MS = 30_000;
/** The pictures count as shown once no further one has loaded for this long. */
const PICTURES_QUIET_MS = 300;
/** An empty or failed feed shows no pictures. */
const PICTURES_TIMEOUT_MS = 5000;
/** Cards show the picture store's medium size. */
const ITEM_PICTURE = 'img[src*="/md/"]';

const listeners = new Set<() => void>();
let status: ChunkStatus = 'loading';
let request: Promise<boolean> | undefined;
let retryMs = FIRST_RETRY_MS;
let retryTimer: ReturnType<typeof setTimeout> | undefined;

function setStatus(next: ChunkStatus): void {
  status = next;
  listeners.forEach(listener => listener());
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export const useDeferredChunk = (): ChunkStatus => useSyncExternalStore(subscribe, () => status);

function fetchChunk(): Promise<boolean> {
  clearTimeout(retryTimer);
  return (request ??= import('./contents.web').then(
    () => {
      setStatus('loaded');
      return true;
    },
    () => {
      request = undefined;
      retryTimer = setTimeout(fetchChunk, retryMs);
      retryMs = Math.min(2 * retryMs, LONGEST_RETRY_MS);
      setStatus('failed');
      return false;
    },
  ));
}

export function loadDeferredChunk(): Promise<boolean> {
  // Automatic retries leave the error view in place; one that the user asks for shows the spinner.
  if (status === 'failed') {
    setStatus('loading');
  }
  return fetchChunk();
}

export function loadDeferredChunkAfterPictures(): () => void {
  let quietTimer: ReturnType<typeof setTimeout> | undefined;
  const timeout = setTimeout(load, PICTURES_TIMEOUT_MS);
  // `load` events don't bubble.
  document.addEventListener('load', onLoad, true);

  function onLoad({ target }: Event) {
    if (target instanceof Element && target.matches(ITEM_PICTURE)) {
      clearTimeout(quietTimer);
      quietTimer = setTimeout(load, PICTURES_QUIET_MS);
    }
  }

  function load() {
    cancel();
    fetchChunk();
  }

  function cancel() {
    clearTimeout(timeout);
    clearTimeout(quietTimer);
    document.removeEventListener('load', onLoad, true);
  }

  return cancel;
}
