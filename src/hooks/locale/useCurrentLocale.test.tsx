/*
 * Runs the district hooks together on one profile state, so that each row checks that they agree
 * on the same district. A row holds its name, the profile fields to override, and the expected
 * district, verification and distance.
 */
import { renderHook } from '@testing-library/react-native';

import type { Locale } from '@/models/Locale';
import type { RootState } from '@/state/store';
import { Providers, setState } from '@/testing';

import { useCurrentDistance } from './useCurrentDistance';
import { useCurrentLocale } from './useCurrentLocale';
import { useIsVerifyLocale } from './useIsVerifyLocale';
import { useUsingLocaleMode } from './useUsingLocaleMode';

const saved: Locale[] = [
  { id: 1, shortName: 'Quận 1', lat: 10.77, lng: 106.7, isCurrent: false, isVerified: true, radius: 5 },
  { id: 3, shortName: 'Quận 3', lat: 10.78, lng: 106.68, isCurrent: true, isVerified: false, radius: 3 },
];
const detected: Locale = { id: 10, shortName: 'Quận 10', lat: 10.77, lng: 106.67, isVerified: false };
/**
 * What `detected` becomes when active: verified and without its id. `toStrictEqual` would also
 * reject an `id` key set to undefined.
 */
const around = { shortName: 'Quận 10', lat: 10.77, lng: 106.67, isVerified: true };

// Neither the detected district nor a missing one has a radius, so both give the default distance
// of 10. The saved rows expect `saved[1]`, the one with `isCurrent`, and its radius of 3.
it.each<[string, Partial<RootState['MyProfile']>, object | undefined, boolean | undefined, number]>([
  ['the detected district', { usingLocaleMode: 'CURRENT_LOCALE', currentLocaleTemp: detected }, around, true, 10],
  ['the saved one until a district is detected', { usingLocaleMode: 'CURRENT_LOCALE' }, saved[1], false, 3],
  ['the saved one by choice', { usingLocaleMode: 'SAVED_LOCALE', currentLocaleTemp: detected }, saved[1], false, 3],
  ['no district for a new user', { locales: [] }, undefined, undefined, 10],
])('works with %s', (_, profile, locale, isVerified, distance) => {
  // `profile` is spread last, so a row can replace the saved districts and the unset mode.
  setState({ MyProfile: { locales: saved, usingLocaleMode: undefined, ...profile } });

  const { result } = renderHook(
    () => ({
      locale: useCurrentLocale(),
      isVerified: useIsVerifyLocale(),
      distance: useCurrentDistance(),
      mode: useUsingLocaleMode(),
    }),
    { wrapper: Providers },
  );

  expect(result.current).toStrictEqual({
    locale,
    isVerified,
    distance,
    mode: profile.usingLocaleMode ?? 'CURRENT_LOCALE',
  });
});
