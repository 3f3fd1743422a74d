import type { Locale } from '@/models/Locale';
import { setLocaleId } from '@/services/sessionHeaders';

import { updateLocaleAction } from './actions';

/** Updates a saved district and, if it is the current one, the `localeId` request header. */
export function UpdateLocale(locale?: Locale) {
  if (locale?.id && locale.isCurrent) {
    setLocaleId(locale.id);
  }
  return updateLocaleAction(locale);
}
