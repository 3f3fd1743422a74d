import { useSyncExternalStore } from 'react';

let openPages = 0;
const listeners = new Set<() => void>();

function changeOpenPages(difference: 1 | -1): void {
  openPages += difference;
  listeners.forEach(listener => listener());
}

/**
 * Runs a native call that shows the page of a sign-in provider. iOS opens that page below what lies over the window, so a
 * full-screen layer hides until the call has ended.
 */
export async function showProviderPage<Result>(open: () => Promise<Result>): Promise<Result> {
  changeOpenPages(1);
  try {
    return await open();
  } finally {
    changeOpenPages(-1);
  }
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const useIsProviderPageOpen = (): boolean => useSyncExternalStore(subscribe, () => openPages > 0);
