/*
 * Reads the district mode from the store, with 'CURRENT_LOCALE' until one is set.
 */
import { useSelector } from 'react-redux';

import type { UsingLocaleMode } from '@/models/Locale';
import { usingLocaleModeSelector } from '@/state/selectors';

export function useUsingLocaleMode(): UsingLocaleMode {
  return useSelector(usingLocaleModeSelector.selector, usingLocaleModeSelector.equalityFn) ?? 'CURRENT_LOCALE';
}
