import { setLocaleId, setToken } from '@/services/sessionHeaders';
import { appTokenSelector, currentLocaleSelector, usingLocaleModeSelector } from '@/state/selectors';
import { store } from '@/state/store';

/**
 * Keeps the token and `localeId` headers in sync with the store. A store subscription runs before screens re-render, so
 * their next request already has the new values. A district detected by position has no id to send.
 */
export function syncRequestHeaders(): void {
  let token: string | undefined;
  const sync = () => {
    const state = store.getState();
    const isSaved = usingLocaleModeSelector.selector(state) === 'SAVED_LOCALE';
    setLocaleId(isSaved ? currentLocaleSelector.selector(state)?.id : undefined);

    const latestToken = appTokenSelector.selector(state);
    if (latestToken !== token && latestToken?.trim()) {
      setToken(latestToken);
    }
    token = latestToken;
  };
  sync();
  store.subscribe(sync);
}
