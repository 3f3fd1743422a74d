import type { ReactElement } from 'react';

export interface WebPageProps {
  address: string;
  /** The accessible name. */
  title: string;
  /** Keeps nothing that the page stores, such as a login, for the next time. */
  isPrivate?: boolean;
  /** Called with false when a page has loaded or failed, and with true when `address` is loaded anew. */
  onLoadingChange: (isLoading: boolean) => void;
  /** Called with each address that is reached, possibly several times. In the browser the pages must report theirs. */
  onAddress?: (address: string) => void;
  /**
   * Called when the system has ended the page after the user had gone on from `address`. Without it, `address` is loaded
   * anew, as it is if the user is still there.
   */
  onLost?: () => void;
  /**
   * Covers a page that failed to load. In the browser that is a page that hasn't reported its address to `onAddress`.
   * `reload` starts over at `address`, so it never submits a form again.
   */
  renderError?: (reload: () => void) => ReactElement;
}

/** The `type` of the message in which a page in the browser's frame reports its `address`. */
export const ADDRESS_MESSAGE = 'morvani/address';
