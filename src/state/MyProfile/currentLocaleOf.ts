import type { Locale, UsingLocaleMode } from '@/models/Locale';

interface LocaleState {
  usingLocaleMode: UsingLocaleMode;
  currentLocaleTemp?: Locale;
  locales?: Locale[];
}

/** The active district: the detected one in "CURRENT_LOCALE" mode, otherwise the current saved one. */
export function currentLocaleOf({ usingLocaleMode, currentLocaleTemp, locales }: LocaleState): Locale | undefined {
  if (usingLocaleMode === 'CURRENT_LOCALE' && currentLocaleTemp) {
    const detectedLocale: Locale = { ...currentLocaleTemp, isVerified: true };
    delete detectedLocale.id;
    return detectedLocale;
  }
  return locales?.find(locale => locale.isCurrent);
}
