import { screen } from '@testing-library/react-native';

import type { Locale, UsingLocaleMode } from '@/models/Locale';
import { checkPermission, requestPermission } from '@/platform/permissions/permissions';
import { getPosition } from '@/platform/position/position';
import { type SavedLocalesResponse } from '@/services/duskleaf/locale/localeApis';
import {
  detectLocaleService,
  dropLocationService,
  useLocaleService as saveLocale,
} from '@/services/duskleaf/locale/localeServices';
import { ProfileSuccessAction } from '@/state/MyProfile/actions';
import { store } from '@/state/store';
import {
  alerts,
  currentRoute,
  deferred,
  dispatch,
  getState,
  goBack,
  navigate,
  openedScreens,
  press,
  renderScreen,
  success,
  wait,
} from '@/testing';

import { LocaleManagement } from './LocaleManagement';

jest.mock('@/platform/map/PlaceMap', () => ({ PlaceMap: () => null }));
jest.mock('@/platform/permissions/permissions');
jest.mock('@/platform/position/position');
jest.mock('@/services/duskleaf/locale/localeServices');

const HERE = 'Lấy vị trí hiện tại';
const district = { id: 1, shortName: 'Quận 1', lat: 10.77, lng: 106.7 };
const home: Locale = { ...district, aliasName: 'Nhà', radius: 5, isCurrent: true };
const work: Locale = { id: 12, shortName: 'Bình Thạnh', aliasName: 'Cơ quan', lat: 10.81, lng: 106.71, radius: 3 };
const switched = [
  { ...home, isCurrent: false },
  { ...work, isCurrent: true },
];

async function start(usingLocaleMode: UsingLocaleMode, locales = [home, work]) {
  await renderScreen(<LocaleManagement />, {
    name: 'LocaleManagement',
    state: { MyProfile: { usingLocaleMode, locales } },
  });
  await wait(350);
}
async function reopen() {
  await navigate('LocaleManagement');
  await wait(350);
}
const profile = () => getState().MyProfile;
const isOpen = () => currentRoute().name === 'LocaleManagement';
const chosen = () => screen.getByRole('radio', { checked: true }).props.accessibilityLabel;

beforeEach(() => {
  jest.mocked(checkPermission).mockResolvedValue('granted');
  jest.mocked(requestPermission).mockResolvedValue('granted');
  jest.mocked(getPosition).mockResolvedValue({ coords: { latitude: 10.78, longitude: 106.69 } });
  jest.mocked(detectLocaleService).mockResolvedValue(success(district));
  jest.mocked(saveLocale).mockResolvedValue(success({ locales: switched }));
});

test('applying the current district makes no request and does not read the position', async () => {
  await start('SAVED_LOCALE');
  await press('Áp dụng');
  expect(isOpen()).toBe(false);
  expect(profile().locales).toEqual([home, work]);
  expect(saveLocale).not.toHaveBeenCalled();
  expect(getPosition).not.toHaveBeenCalled();
});

test('a position inside a saved district leaves that district unchanged', async () => {
  await start('SAVED_LOCALE');
  await press(HERE);
  await press('Áp dụng');
  expect(profile()).toMatchObject({
    usingLocaleMode: 'CURRENT_LOCALE',
    currentLocaleTemp: { aliasName: 'Quận 1', lat: 10.78, lng: 106.69, radius: 5 },
    locales: [home, work],
  });
});

test('a saved district without a radius can be switched to as well', async () => {
  await start('SAVED_LOCALE', [home, { ...work, radius: undefined, aliasName: '' }]);
  await press('Bình Thạnh');
  await press('Áp dụng');
  expect(saveLocale).toHaveBeenCalledWith({ localeId: 12, radius: 5, aliasName: 'Bình Thạnh' });
});

test('with location blocked nothing is selected, and the row opens the permission screen', async () => {
  jest.mocked(checkPermission).mockResolvedValue('blocked');
  await start('CURRENT_LOCALE');
  expect(screen.getByText(/Không xác định được vị trí của bạn/)).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Áp dụng' })).toBeDisabled();

  await press(HERE);
  expect(openedScreens()).toEqual([['OnBoardingLocationPermission2', expect.anything()]]);
  await goBack();
  expect(requestPermission).not.toHaveBeenCalled();
  await press('Cơ quan');
  expect(screen.getByRole('button', { name: 'Áp dụng' })).toBeEnabled();
});

test('a failed detection shows an alert, and a late one does not replace the selection', async () => {
  jest.mocked(detectLocaleService).mockRejectedValueOnce(new Error());
  await start('CURRENT_LOCALE');
  expect(alerts()).toEqual([['Xảy ra lỗi', 'Không thể lấy thông tin vị trí của bạn. Vui lòng thử lại!']]);

  const detection = deferred<ReturnType<typeof success<Locale>>>();
  jest.mocked(detectLocaleService).mockReturnValue(detection.promise);
  await press(HERE);
  await press('Cơ quan');
  await detection.resolve(success(district));
  expect(chosen()).toBe('Cơ quan');
  expect(screen.getByText('<3km')).toBeTruthy();
});

test.each([
  ['is refused', () => Promise.reject(new Error('Không được')), 'Không được'],
  ['fails without a message', () => Promise.reject(new Error()), 'Xảy ra lỗi vui lòng thử lại'],
  ['returns no list', async () => success({}), 'Thao tác thất bại vui lòng thử lại'],
])('a switch that %s keeps the district and the selection', async (_, call, message) => {
  jest.mocked(saveLocale).mockImplementation(call);
  await start('CURRENT_LOCALE');
  await press('Cơ quan');
  await press('Áp dụng');
  expect(alerts()).toEqual([['Lỗi', message]]);
  expect(chosen()).toBe('Cơ quan');
  expect(profile()).toMatchObject({ usingLocaleMode: 'CURRENT_LOCALE', locales: [home, work] });
});

describe('a response that arrives after the screen was closed', () => {
  async function leaveWhileSwitching() {
    const call = deferred<SavedLocalesResponse>();
    jest.mocked(saveLocale).mockReturnValue(call.promise);
    await start('CURRENT_LOCALE');
    await press('Cơ quan');
    await press('Áp dụng');
    await press('Quay lại');
    return () => call.resolve(success({ locales: switched }));
  }

  test('updates the store without passing through the old district, and closes nothing', async () => {
    const finish = await leaveWhileSwitching();
    await reopen();
    const activeIds: unknown[] = [];
    const unsubscribe = store.subscribe(() => {
      const { usingLocaleMode, locales } = profile();
      activeIds.push(usingLocaleMode === 'SAVED_LOCALE' ? locales?.find(({ isCurrent }) => isCurrent)?.id : 'none');
    });
    await finish();
    unsubscribe();
    expect(activeIds).toEqual(['none', 12]);
    expect(isOpen()).toBe(true);
  });

  test('does not undo a mode that was applied since', async () => {
    const finish = await leaveWhileSwitching();
    await reopen();
    await press('Áp dụng');
    await finish();
    expect(profile()).toMatchObject({ usingLocaleMode: 'CURRENT_LOCALE', locales: switched });
  });

  test('is ignored if another user has signed in', async () => {
    const finish = await leaveWhileSwitching();
    dispatch(ProfileSuccessAction({ ...profile().userProfile, id: 7 }));
    await finish();
    expect(profile().locales).toEqual([home, work]);
  });
});

test('a district is removed only on "Đồng ý", and cannot be applied during or after removal', async () => {
  const call = deferred<SavedLocalesResponse>();
  jest.mocked(dropLocationService).mockReturnValue(call.promise);
  await start('SAVED_LOCALE');
  await press('Cơ quan');
  await press('Xoá Cơ quan');
  await press('Không');
  expect(dropLocationService).not.toHaveBeenCalled();

  await press('Xoá Cơ quan');
  await press('Đồng ý');
  expect(dropLocationService).toHaveBeenCalledWith(12);
  expect(screen.getByRole('button', { name: 'Áp dụng' })).toBeDisabled();
  await call.resolve(success({ locales: [home] }));
  expect(chosen()).toBe('Nhà');
  await press('Áp dụng');
  expect(saveLocale).not.toHaveBeenCalled();
});
