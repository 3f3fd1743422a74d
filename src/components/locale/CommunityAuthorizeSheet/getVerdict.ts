import type { Locale } from '@/models/Locale';

export type LocaleChecker = 'NO_BELONG_LOCALE' | 'UNVERIFY_LOCALE' | 'NOT_IS_MEMBER';
export type Verdict = LocaleChecker | 'VALID';

export interface Checks {
  checkers?: LocaleChecker[];
  /** The district that an item or a thread belongs to. */
  checkLocaleId?: number | string | null;
  isMemberOfGroup?: boolean | number;
}

/** Returns the first failing check, in a fixed order. The backend may send ids as strings and flags as 0 or 1. */
export function getVerdict({ checkers = [], checkLocaleId, isMemberOfGroup }: Checks, locale?: Locale): Verdict {
  if (checkers.includes('NO_BELONG_LOCALE') && String(checkLocaleId ?? '') !== String(locale?.id ?? '')) {
    return 'NO_BELONG_LOCALE';
  }
  if (checkers.includes('UNVERIFY_LOCALE') && !(locale?.isVerified ?? true)) {
    return 'UNVERIFY_LOCALE';
  }
  if (checkers.includes('NOT_IS_MEMBER') && Number(isMemberOfGroup) !== 1) {
    return 'NOT_IS_MEMBER';
  }
  return 'VALID';
}
