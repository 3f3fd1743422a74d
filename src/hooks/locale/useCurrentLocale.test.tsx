import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';

import type { Locale } from '@/models/Locale';

import { useCurrentDistance } from './useCurrentDistance';
import { useCurrentLocale } from './useCurrentLocale';
import { useIsVerifyLocale } from './useIsVerifyLocale';
import { useUsingLocaleMode } from './useUsingLocaleMode';

const saved: Locale[] = [
  { id: 1, shortName: 'Quận 1', lat: 10.77, lng: 106.7, isCurrent: false, isVerified: true, radius: 5 },
  { id: 3, shortName: 'Quận 3', lat: 10.78, lng: 106.68, isCurrent: true, isVerified: false, radius: 3 },
];
const detected: Locale = { id: 10, shortName: 'Quận 10', lat: 10.77, lng: 106.67, isVerified: false };
const around = { shortName: 'Quận 10', lat: 10.77, lng: 106.67, isVerified: true };

it.each([
  ['the detected district', { usingLocaleMode: 'CURRENT_LOCALE', currentLocaleTemp: detected }, around, true, 10],
  ['the saved one until a district is detected', { usingLocaleMode: 'CURRENT_LOCALE' }, saved[1], false, 3],
  ['the saved one by choice', { usingLocaleMode: 'SAVED_LOCALE', currentLocaleTemp: detected }, saved[1], false, 3],
  ['nothing for a newcomer', { locales: [] }, undefined, undefined, 10],
])('works with %s', (_, profile, locale, isVerified, distance) => {
  const store = legacy_createStore(() => ({ MyProfile: { locales: saved, ...profile } }));
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;

  const { result } = renderHook(
    () => ({
      locale: useCurrentLocale(),
      isVerified: useIsVerifyLocale(),
      distance: useCurrentDistance(),
      mode: useUsingLocaleMode(),
    }),
    { wrapper },
  );

  expect(result.current).toStrictEqual({
    locale,
    isVerified,
    distance,
    mode: (profile as { usingLocaleMode?: string }).usingLocaleMode ?? 'CURRENT_LOCALE',
  });
});
