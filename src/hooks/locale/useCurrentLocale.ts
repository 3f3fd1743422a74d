import { useMemo } from 'react';
import { useSelector } from 'react-redux';

import type { Locale } from '@/models/Locale';
import { currentLocaleTempSelector, userLocalesSelector, usingLocaleModeSelector } from '@/state/selectors';

/** The district that the app works with: the one around the phone, or else the saved one in use. */
export function useCurrentLocale(): Locale | undefined {
  const mode = useSelector(usingLocaleModeSelector.selector, usingLocaleModeSelector.equalityFn);
  const detected = useSelector(currentLocaleTempSelector.selector, currentLocaleTempSelector.equalityFn);
  const saved = useSelector(userLocalesSelector.selector, userLocalesSelector.equalityFn);

  return useMemo(() => {
    if (mode === 'CURRENT_LOCALE' && detected) {
      const around: Locale = { ...detected, isVerified: true };
      delete around.id;
      return around;
    }
    return saved?.find(locale => locale.isCurrent);
  }, [mode, detected, saved]);
}
