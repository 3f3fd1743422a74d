import { useState } from 'react';
import { useSelector } from 'react-redux';

import { useCurrentDistance } from '@/hooks/locale/useCurrentDistance';
import { useUsingLocaleMode } from '@/hooks/locale/useUsingLocaleMode';
import type { Locale } from '@/models/Locale';
import { userLocalesSelector } from '@/state/selectors';

/** A saved district goes by its id alone, so that one that has been dropped can't stay chosen. */
type Choice = { mode: 'CURRENT_LOCALE'; detected?: Locale } | { mode: 'SAVED_LOCALE'; id?: number };

/** What the user has chosen on the screen, and not applied yet. */
export function useLocaleChoice() {
  const saved = useSelector(userLocalesSelector.selector, userLocalesSelector.equalityFn);
  const inUse = saved?.find(({ isCurrent }) => isCurrent);
  const firstMode = useUsingLocaleMode();
  const [choice, setChoice] = useState<Choice>({ mode: firstMode, id: inUse?.id });
  const [radius, setRadius] = useState(useCurrentDistance());
  const selection = choice.mode === 'CURRENT_LOCALE' ? choice.detected : saved?.find(({ id }) => id === choice.id);

  const chooseDetected = (detected: Locale) => setChoice({ mode: 'CURRENT_LOCALE', detected });
  const chooseSaved = (locale: Locale) => {
    setChoice({ mode: 'SAVED_LOCALE', id: locale.id });
    setRadius(held => locale.radius || held);
  };

  const [seen, setSeen] = useState(saved);
  if (saved !== seen) {
    setSeen(saved);
    const isAdded = !seen?.some(({ id }) => id === inUse?.id);
    const isLost = choice.mode === 'SAVED_LOCALE' && !selection;
    if (inUse && (isAdded || isLost)) {
      chooseSaved(inUse);
    }
  }

  return { mode: choice.mode, selection, radius, setRadius, chooseDetected, chooseSaved };
}
