/*
 * Reads the mode, the detected district and the saved ones from the store, and leaves the choice
 * between them to `currentLocaleOf`. Each selector's own equality function decides whether a store
 * change counts.
 */
import { useMemo } from 'react';
import { useSelector } from 'react-redux';

import type { Locale } from '@/models/Locale';
import { currentLocaleOf } from '@/state/MyProfile/currentLocaleOf';
import { currentLocaleTempSelector, userLocalesSelector, usingLocaleModeSelector } from '@/state/selectors';

/** The active district. */
export function useCurrentLocale(): Locale | undefined {
  const mode = useSelector(usingLocaleModeSelector.selector, usingLocaleModeSelector.equalityFn);
  const detected = useSelector(currentLocaleTempSelector.selector, currentLocaleTempSelector.equalityFn);
  const saved = useSelector(userLocalesSelector.selector, userLocalesSelector.equalityFn);

  // Keeps the same result object between renders until one of the three inputs changes.
  return useMemo(
    () => currentLocaleOf({ usingLocaleMode: mode, currentLocaleTemp: detected, locales: saved }),
    [mode, detected, saved],
  );
}
