import { fireEvent, screen } from '@testing-library/react-native';
import { TextInput } from 'react-native';

import { OnboardLocaleStack } from '@/app/navigation/nestedStacks';
import { ApiError } from '@/models/ApiError';
import type { Locale } from '@/models/Locale';
import { checkPermission, requestPermission } from '@/platform/permissions/permissions';
import type { PermissionResult } from '@/platform/permissions/types';
import { getPosition } from '@/platform/position/position';
import type { Position } from '@/platform/position/types';
import {
  detectLocaleService,
  detectNUserNVerifyLocaleService,
  getLocaleAroundService,
  useLocaleService as saveLocale,
} from '@/services/duskleaf/locale/localeServices';
import { ProfileStatusSuccessAction, SetUsingLocaleModeAction } from '@/state/MyProfile/actions';
import { alerts, deferred, delayed, dispatched, press, renderScreen, success, typeText, wait } from '@/testing';
import { NavigationServices } from '@/utils/NavigationServices';

jest.mock('@/app/MainTabbar/MainTabbar', () => ({}));
jest.mock('@/platform/map/PlaceMap', () => ({ PlaceMap: () => null }));
jest.mock('@/platform/permissions/permissions');
jest.mock('@/platform/position/position');
jest.mock('@/services/duskleaf/locale/localeServices');

const here = { coords: { latitude: 10.8, longitude: 106.7 } };
const place = { lat: 10.8, lng: 106.7 };
const open: Locale = { id: 12, shortName: 'Bình Thạnh', lat: 10.81, lng: 106.71, isOpened: true, radius: 5 };
const closed: Locale = { id: 19, shortName: 'Cần Giờ', lat: 10.41, lng: 106.95, isOpened: false };

async function start(access: PermissionResult) {
  jest.mocked(checkPermission).mockResolvedValue(access);
  await renderScreen(<OnboardLocaleStack />, { name: 'OnboardLocaleStack', below: [] });
  await wait(100);
}

beforeEach(() => {
  // In the app, the main stack replaces this one at the reset.
  jest.spyOn(NavigationServices, 'resetRoot').mockImplementation();
  jest.mocked(getPosition).mockResolvedValue(here);
  jest.mocked(detectLocaleService).mockResolvedValue(success(open));
  jest.mocked(detectNUserNVerifyLocaleService).mockResolvedValue(success({ locale: { ...open, isCurrent: true } }));
  jest.mocked(saveLocale).mockResolvedValue(success({ locales: [open] }));
  jest.mocked(getLocaleAroundService).mockResolvedValue({
    responseCode: 200,
    dataArray: [closed, open],
    pageable: { limit: 30, offset: 0, last: true },
  });
});

test('with location granted, the district is set without a tap', async () => {
  await start('granted');
  expect(detectNUserNVerifyLocaleService).toHaveBeenCalledWith({ ...place, radius: 10 });
  expect(dispatched()).toEqual([ProfileStatusSuccessAction({ locales: [{ ...open, isCurrent: true }] })]);
});

test('a user can pick a district from the list instead', async () => {
  await start('denied');
  await press('Xem danh sách quận/huyện');
  fireEvent(screen.getByLabelText('Hãy chọn quận/huyện bạn ở?'), 'focus');
  await wait(500);
  expect(jest.mocked(getLocaleAroundService).mock.calls).toEqual([[{ limit: 30, offset: 0 }]]);

  await press(screen.getByText('Cần Giờ'), { waitMs: 50 });
  expect(screen.queryByText('Phạm vi hoạt động')).toBeNull();
  await press('Bình Thạnh');
  await press('Tiếp tục');
  expect(saveLocale).toHaveBeenCalledWith({ localeId: 12, radius: 10, aliasName: 'Bình Thạnh' });
  expect(dispatched()).toEqual([
    SetUsingLocaleModeAction('SAVED_LOCALE'),
    ProfileStatusSuccessAction({ locales: [open] }),
  ]);
});

test('in a district that is not open yet, nearby districts are listed', async () => {
  jest.mocked(detectLocaleService).mockResolvedValue(success(closed));
  await start('granted');
  fireEvent(screen.getByLabelText('Hãy chọn quận/huyện bạn ở?'), 'focus');
  await wait(500);
  expect(getLocaleAroundService).toHaveBeenCalledWith({ limit: 30, offset: 0, ...place });
  expect(detectNUserNVerifyLocaleService).not.toHaveBeenCalled();
  expect(dispatched()).toEqual([]);
});

test('a failed search hides the previous rows, and can be retried', async () => {
  await start('blocked');
  const field = screen.getByLabelText('Hãy chọn quận/huyện bạn ở?');
  fireEvent(field, 'focus');
  await wait(500);
  jest.mocked(getLocaleAroundService).mockRejectedValueOnce(new ApiError(601));
  typeText(field, 'binh');
  await wait(500);
  expect(screen.queryByText('Cần Giờ')).toBeNull();
  await press('Tải lại');
  expect(getLocaleAroundService).toHaveBeenLastCalledWith({ limit: 30, offset: 0, keyword: 'binh' });
  screen.getByText('Bình Thạnh');
});

test('a user can pick while the position is slow, and the late position is ignored', async () => {
  const position = deferred<Position>();
  jest.mocked(getPosition).mockReturnValue(position.promise);
  await start('granted');
  await wait(3000);
  expect(screen.queryByLabelText('Đang tải')).toBeNull();
  fireEvent(screen.getByLabelText('Hãy chọn quận/huyện bạn ở?'), 'focus');
  await wait(600);
  await press('Bình Thạnh');
  await position.resolve(here);
  await wait(50);
  expect(detectLocaleService).not.toHaveBeenCalled();
});

test('a failure shows an alert and leaves the screen unchanged', async () => {
  jest.mocked(detectNUserNVerifyLocaleService).mockRejectedValue(new ApiError(601, 'Lỗi internet'));
  await start('granted');
  expect(alerts()[0]).toEqual(['Lỗi', 'Lỗi internet']);
  expect(screen.queryByLabelText('Đang tải')).toBeNull();
  expect(dispatched()).toEqual([]);

  jest.mocked(requestPermission).mockResolvedValue('granted');
  jest.mocked(getPosition).mockRejectedValue(new Error('no signal'));
  await press('Lấy vị trí hiện tại');
  expect(alerts()[1]![0]).toBe('Xảy ra lỗi');
});

test('shows only a spinner while the district is detected from the position', async () => {
  jest.mocked(getPosition).mockImplementation(() => delayed(1000, here));
  jest.mocked(detectLocaleService).mockImplementation(() => delayed(5000, success(open)));
  await start('granted');
  for (let second = 0; second < 8; second++) {
    screen.getByLabelText('Đang tải');
    expect(screen.queryByLabelText('Hãy chọn quận/huyện bạn ở?')).toBeNull();
    await wait(1000);
  }
  expect(dispatched()).toHaveLength(1);
});

test('a late permission result does not focus the search once a district is picked', async () => {
  jest.mocked(requestPermission).mockImplementation(() => delayed(20000, 'denied'));
  await start('denied');
  await press('Lấy vị trí hiện tại');
  await press('Xem danh sách quận/huyện');
  fireEvent(screen.getByLabelText('Hãy chọn quận/huyện bạn ở?'), 'focus');
  await wait(1000);
  await press('Bình Thạnh');
  const focus = jest.spyOn(TextInput.prototype, 'focus').mockClear();
  await wait(22_000);
  expect(focus).not.toHaveBeenCalled();
});
