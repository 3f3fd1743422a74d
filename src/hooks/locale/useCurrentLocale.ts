import { useMemo } from 'react';
import { useSelector } from 'react-redux';

import type { Locale } from '@/models/Locale';
import { currentLocaleTempSelector, userLocalesSelector, usingLocaleModeSelector } from '@/state/selectors';

/** The active district: the detected one in "CURRENT_LOCALE" mode, otherwise the current saved one. */
export function useCurrentLocale(): Locale | undefined {
  const mode = useSelector(usingLocaleModeSelector.selector, usingLocaleModeSelector.equalityFn);
  const detected = useSelector(currentLocaleTempSelector.selector, currentLocaleTempSelector.equalityFn);
  const saved = useSelector(userLocalesSelector.selector, userLocalesSelector.equalityFn);

  return useMemo(() => {
    if (mode === 'CURRENT_LOCALE' && detected) {
      const detectedLocale: Locale = { ...detected, isVerified: true };
      delete detectedLocale.id;
      return detectedLocale;
    }
    return saved?.find(locale => locale.isCurrent);
  }, [mode, detected, saved]);
}
