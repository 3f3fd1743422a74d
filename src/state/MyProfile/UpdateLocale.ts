import type { Locale } from '@/models/Locale';
import { setLocaleId } from '@/services/sessionHeaders';

import { updateLocaleAction } from './actions';

/** Replaces a saved district; when it is the current one, every later call to the backend names it. */
export function UpdateLocale(locale?: Locale) {
  if (locale?.id && locale.isCurrent) {
    setLocaleId(locale.id);
  }
  return updateLocaleAction(locale);
}
