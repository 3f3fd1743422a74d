import { fireEvent, render, screen } from '@testing-library/react-native';

import type { Locale } from '@/models/Locale';
import { PlaceMap } from '@/platform/map/PlaceMap';
import { Providers, setState } from '@/testing';

import { LocaleMap } from './LocaleMap';

jest.mock('@/platform/map/PlaceMap', () => ({ PlaceMap: jest.fn(() => null) }));

test('a district without coordinates leaves the map at the current one', () => {
  const home: Locale = { id: 1, shortName: 'Quận 1', lat: 10.77, lng: 106.7, isCurrent: true };
  const unlocated = { id: 4, shortName: 'Quận 4', lat: null, lng: null } as unknown as Locale;
  setState({ MyProfile: { usingLocaleMode: 'SAVED_LOCALE', locales: [home, unlocated] } });

  render(<LocaleMap radius={5} selection={unlocated} />, { wrapper: Providers });
  const area = screen.UNSAFE_getByType(LocaleMap).find(({ props }) => !!props.onLayout);
  fireEvent(area, 'layout', { nativeEvent: { layout: { width: 400, height: 400 } } });
  expect(jest.mocked(PlaceMap).mock.lastCall![0]).toMatchObject({
    circle: undefined,
    marker: undefined,
    region: { lat: 10.77, lng: 106.7 },
  });
});
