import type { Locale } from '@/models/Locale';

import { type Checks, getVerdict, type LocaleChecker, type Verdict } from './getVerdict';

const localeWithoutId = { shortName: 'Bình Thạnh', lat: 10.8, lng: 106.7 };
const unverified = { ...localeWithoutId, id: 12, isVerified: false };
const only = (checker: LocaleChecker, others?: Checks): Checks => ({ checkers: [checker], ...others });
const all: Checks = { checkers: ['NOT_IS_MEMBER', 'UNVERIFY_LOCALE', 'NO_BELONG_LOCALE'] };

test.each<[string, Checks, object | undefined, Verdict]>([
  ['no checks', {}, unverified, 'VALID'],
  ['all fail', { ...all, checkLocaleId: 1 }, unverified, 'NO_BELONG_LOCALE'],
  ['the last two fail', { ...all, checkLocaleId: 12 }, unverified, 'UNVERIFY_LOCALE'],
  ['the same id as text', only('NO_BELONG_LOCALE', { checkLocaleId: '12' }), unverified, 'VALID'],
  ['no id on either side', only('NO_BELONG_LOCALE', { checkLocaleId: null }), localeWithoutId, 'VALID'],
  ['no id to check', only('NO_BELONG_LOCALE'), unverified, 'NO_BELONG_LOCALE'],
  ['an id, but no district', only('NO_BELONG_LOCALE', { checkLocaleId: 12 }), undefined, 'NO_BELONG_LOCALE'],
  ['verified is 0', only('UNVERIFY_LOCALE'), { ...unverified, isVerified: 0 }, 'UNVERIFY_LOCALE'],
  ['verified is unknown', only('UNVERIFY_LOCALE'), localeWithoutId, 'VALID'],
  ['no district to verify', only('UNVERIFY_LOCALE'), undefined, 'VALID'],
  ['member is 1', only('NOT_IS_MEMBER', { isMemberOfGroup: 1 }), unverified, 'VALID'],
  ['member is unknown', only('NOT_IS_MEMBER'), unverified, 'NOT_IS_MEMBER'],
])('%s', (_, checks, locale, verdict) => {
  expect(getVerdict(checks, locale as Locale | undefined)).toBe(verdict);
});
