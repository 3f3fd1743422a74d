import { useSyncExternalStore } from 'react';

import type { ChunkStatus } from './types';

const FIRST_RETRY_MS = 1000;
const MAX_RETRY_MS = 30_000;
/** The images count as shown once no further one has loaded for this long. */
const IMAGES_QUIET_MS = 300;
/** An empty or failed feed loads no images. */
const IMAGES_TIMEOUT_MS = 5000;
/** Item cards use the medium image size. */
const ITEM_IMAGE_SELECTOR = 'img[src*="/md/"]';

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
      retryMs = Math.min(2 * retryMs, MAX_RETRY_MS);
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

export function loadDeferredChunkAfterImages(): () => void {
  let quietTimer: ReturnType<typeof setTimeout> | undefined;
  const timeout = setTimeout(load, IMAGES_TIMEOUT_MS);
  // `load` events don't bubble.
  document.addEventListener('load', onLoad, true);

  function onLoad({ target }: Event) {
    if (target instanceof Element && target.matches(ITEM_IMAGE_SELECTOR)) {
      clearTimeout(quietTimer);
      quietTimer = setTimeout(load, IMAGES_QUIET_MS);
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
