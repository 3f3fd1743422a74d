import { setLocaleId, setToken } from '@/services/sessionHeaders';

import { appTokenSelector, currentLocaleSelector, usingLocaleModeSelector } from './selectors';
import { store } from './store';

/**
 * Names the session and the saved district in use in every call, from the very next one on: screens hear of a change
 * later than this. A district that was found by position has no id to name.
 */
export function syncRequestHeaders(): void {
  let token: string | undefined;
  const follow = () => {
    const state = store.getState();
    const isSaved = usingLocaleModeSelector.selector(state) === 'SAVED_LOCALE';
    setLocaleId(isSaved ? currentLocaleSelector.selector(state)?.id : undefined);

    const newest = appTokenSelector.selector(state);
    if (newest !== token && newest?.trim()) {
      setToken(newest);
    }
    token = newest;
  };
  follow();
  store.subscribe(follow);
}
