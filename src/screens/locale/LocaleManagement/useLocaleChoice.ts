import { useState } from 'react';
import { useSelector } from 'react-redux';

import { useCurrentDistance } from '@/hooks/locale/useCurrentDistance';
import { useUsingLocaleMode } from '@/hooks/locale/useUsingLocaleMode';
import type { Locale } from '@/models/Locale';
import { userLocalesSelector } from '@/state/selectors';

/** A saved district is referenced by id, so that a removed one can't stay selected. */
type Choice = { mode: 'CURRENT_LOCALE'; detected?: Locale } | { mode: 'SAVED_LOCALE'; id?: number };

/** The selection on this screen, before it is applied. */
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
    setRadius(current => locale.radius || current);
  };

  const [prevSaved, setPrevSaved] = useState(saved);
  if (saved !== prevSaved) {
    setPrevSaved(saved);
    const isAdded = !prevSaved?.some(({ id }) => id === inUse?.id);
    const isRemoved = choice.mode === 'SAVED_LOCALE' && !selection;
    if (inUse && (isAdded || isRemoved)) {
      chooseSaved(inUse);
    }
  }

  return { mode: choice.mode, selection, radius, setRadius, chooseDetected, chooseSaved };
}
