import { act, render, screen } from '@testing-library/react-native';
import MapView from 'react-native-maps';

import { wait } from '@/testing/time';

import { PlaceMap } from './PlaceMap';
import type { PlaceMapProps } from './types';

const mockMap = { animateToRegion: jest.fn() };
const mockPin = { hideCallout: jest.fn(), showCallout: jest.fn() };

jest.mock('react-native-maps', () => {
  const { useImperativeHandle } = require('react');
  const withHandle = (handle: () => object) =>
    function Native({ ref, children }: { ref: unknown; children: unknown }) {
      useImperativeHandle(ref, handle);
      return children;
    };
  return {
    __esModule: true,
    default: withHandle(() => mockMap),
    Marker: withHandle(() => mockPin),
    Circle: () => null,
    Callout: () => null,
  };
});

const here = { lat: 10.78, lng: 106.68 };
const region = { ...here, latSpan: 0.06, lngSpan: 0.2 };

async function show(props: Partial<PlaceMapProps>) {
  render(<PlaceMap region={region} {...props} />);
  await wait(700);
}

beforeEach(() => jest.clearAllMocks());

test('a region is widened only where it would cut off the circle', async () => {
  await show({ circle: { ...here, radius: 5000 } });
  const [{ latitudeDelta, longitudeDelta }] = mockMap.animateToRegion.mock.lastCall;
  // Ten kilometres are 0.09 degrees.
  expect(latitudeDelta).toBeGreaterThan(0.09);
  expect(latitudeDelta).toBeLessThan(0.11);
  expect(longitudeDelta).toBe(0.2);
});

test.each([
  [undefined, 1],
  ['Trung tâm của quận', 0],
])('with the description %s the callout opens %i times by itself', async (description, times) => {
  await show({ marker: { ...here, icon: 1, callout: 'Quận 3', description } });
  expect(mockPin.showCallout).toHaveBeenCalledTimes(times);
});

test('the padding waits until the map is ready, and the region is then set again', async () => {
  const onReady = jest.fn();
  const mapProps = () => screen.UNSAFE_getByType(MapView).props;
  await show({ covered: { top: 10, bottom: 20 }, onReady });
  expect(mapProps().mapPadding).toBeUndefined();

  mockMap.animateToRegion.mockClear();
  act(() => mapProps().onMapReady());
  expect(mapProps().mapPadding).toEqual({ top: 10, bottom: 20, left: 0, right: 0 });
  expect(mockMap.animateToRegion).toHaveBeenCalledTimes(1);
  expect(onReady).toHaveBeenCalledTimes(1);
});
