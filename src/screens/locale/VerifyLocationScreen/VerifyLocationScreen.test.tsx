import { fireEvent, screen } from '@testing-library/react-native';

import type { Locale } from '@/models/Locale';
import { PlaceMap } from '@/platform/map/PlaceMap';
import { checkPermission, requestPermission } from '@/platform/permissions/permissions';
import type { PermissionResult } from '@/platform/permissions/types';
import { getPosition } from '@/platform/position/position';
import { AppConfigSuccessAction } from '@/state/AppConfigReducer/actions';
import { ProfileStatusSuccessAction } from '@/state/MyProfile/actions';
import { dispatch, openedScreens, press, renderScreen, setAppState, wait } from '@/testing';

import { VerifyLocationScreen } from './VerifyLocationScreen';

jest.mock('@/platform/map/PlaceMap', () => ({ PlaceMap: jest.fn(() => null) }));
jest.mock('@/platform/permissions/permissions');
jest.mock('@/platform/position/position');

const home = { id: 12, shortName: 'Bình Thạnh', lat: 10.81, lng: 106.71, isCurrent: true };
const here = { lat: 10.77, lng: 106.7 };
const BLOCKED = /Bạn đã chặn quyền truy cập/;
const ALLOW = 'Cho quyền truy cập định vị';

const map = () => jest.mocked(PlaceMap).mock.lastCall![0];

async function open(access: PermissionResult, noBelongLocale?: Locale) {
  jest.mocked(checkPermission).mockResolvedValue(access);
  await renderScreen(<VerifyLocationScreen />, { name: 'VerifyLocationScreen', params: { noBelongLocale } });
  const mapArea = screen.UNSAFE_getByType(VerifyLocationScreen).find(({ props }) => !!props.onLayout);
  fireEvent(mapArea, 'layout', { nativeEvent: { layout: { width: 400, height: 600 } } });
  await wait(1000);
}

async function resumeWith(access: PermissionResult) {
  jest.mocked(checkPermission).mockResolvedValue(access);
  await setAppState('background', 'active');
}

beforeEach(() => {
  jest.mocked(getPosition).mockResolvedValue({ coords: { latitude: here.lat, longitude: here.lng } });
  dispatch(ProfileStatusSuccessAction({ locales: [home] }));
});

test('follows permission changes in the settings, and never prompts', async () => {
  await open('blocked');
  expect(screen.getByRole('alert')).toHaveTextContent(BLOCKED);
  expect(map()).toMatchObject({ region: { lat: home.lat, lng: home.lng }, marker: undefined });

  await resumeWith('granted');
  expect([screen.queryByRole('alert'), screen.queryByText(ALLOW)]).toEqual([null, null]);
  expect(map()).toMatchObject({ region: here, marker: here });

  await resumeWith('denied');
  expect(map()).toMatchObject({ region: here, marker: undefined });
  expect(getPosition).toHaveBeenCalledTimes(1);
  expect(requestPermission).not.toHaveBeenCalled();
});

test('the backend’s refusal takes priority over blocked access, whose button stays', async () => {
  await open('blocked', home);
  expect(screen.getByRole('alert')).toHaveTextContent('Vị trí hiện tại của bạn không thuộc địa phương Bình Thạnh');
  expect(screen.getByRole('button', { name: ALLOW })).toBeOnTheScreen();
});

test('a zero coordinate counts as no position, and a stale timeout does not remove the marker', async () => {
  jest
    .mocked(getPosition)
    .mockResolvedValueOnce({ coords: { latitude: 0, longitude: 106.7 } })
    .mockImplementationOnce(() => new Promise((_, reject) => setTimeout(reject, 15000)));
  await open('granted');
  expect(map().marker).toBeUndefined();

  await resumeWith('granted');
  await resumeWith('granted');
  await wait(15000);
  expect(map().marker).toMatchObject(here);
});

test.each([
  [{}, 0],
  [{ verifyLocaleRule: 41 }, 41],
])('the help link opens the configured thread', async (config, id) => {
  dispatch(AppConfigSuccessAction(config));
  await open('granted');
  await press(/^Tại sao chúng tôi/, { waitMs: 100 });
  expect(openedScreens('push')).toEqual([['ThreadDetail', { id }]]);
});
