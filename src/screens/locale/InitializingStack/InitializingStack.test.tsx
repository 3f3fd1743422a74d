/*
 * Tests the launch screen through its rendered texts, buttons and app state changes. Permissions,
 * the locale services and the position reader are mocked, while the store is real and is set to a
 * known state before each test. `open` fixes the permission and renders; the tests then press
 * buttons or move the app between background and foreground, and check the alerts, the store and
 * the calls to `onSelectLocation`.
 */
import { screen } from '@testing-library/react-native';

import { ApiError, NO_INTERNET } from '@/models/ApiError';
import { checkPermission, openSettings, requestPermission } from '@/platform/permissions/permissions';
import type { PermissionResult } from '@/platform/permissions/types';
import { detectLocaleService, useLocaleService as saveLocale } from '@/services/duskleaf/locale/localeServices';
import { ProfileStatusSuccessAction, SetUsingLocaleModeAction } from '@/state/MyProfile/actions';
import {
  alerts,
  deferred,
  delayed,
  dispatch,
  getState,
  press,
  renderScreen,
  setAppState,
  success,
  wait,
} from '@/testing';
import { getCurrentLocation } from '@/utils/functional/position';

import { InitializingStack } from './InitializingStack';

// Jest hoists these calls above the imports, so the screen receives the mocked modules.
jest.mock('@/platform/permissions/permissions');
jest.mock('@/services/duskleaf/locale/localeServices');
jest.mock('@/utils/functional/position');

const home = { id: 12, shortName: 'Bình Thạnh', aliasName: 'Nhà', lat: 10.8, lng: 106.7, radius: 5, isCurrent: true };
/**
 * Inherits the radius of 5 from `home`, which the request for this district is later expected to
 * carry.
 */
const work = { ...home, id: 1, shortName: 'Quận 1', aliasName: 'Chỗ làm', isCurrent: false };
const district = { id: 7, shortName: 'Gò Vấp', lat: 10.83, lng: 106.66, isOpened: true };
/**
 * The expected result of a detection: the district's own data with the measured coordinates in
 * place of its centre, a radius of 10, and the short name as alias.
 */
const detected = { ...district, lat: 10.84, lng: 106.67, radius: 10, aliasName: 'Gò Vấp' };

const NO_POSITION = 'Không thể xác định vị trí của bạn. Vui lòng thử lại!';
const NO_LOCALE = 'Không lấy được dữ liệu từ vị trí của bạn. Vui lòng thử lại!';
const SEARCHING = 'Đang xác định vị trí...';

/**
 * The position reader answers through its callback, with the position as second argument. Calling
 * `report()` with nothing stands for a position that wasn't found.
 */
const locate: typeof getCurrentLocation = async report =>
  report(undefined, { coords: { latitude: detected.lat, longitude: detected.lng } });

const onSelectLocation = jest.fn();

async function open(permission: PermissionResult) {
  // Set before rendering, because the permission is read as soon as the screen mounts.
  jest.mocked(checkPermission).mockResolvedValue(permission);
  await renderScreen(<InitializingStack />, { name: 'InitializingStack', params: { onSelectLocation } });
}

beforeEach(() => {
  // Resetting also removes mock implementations, so the defaults for a successful detection are
  // installed again right after it.
  jest.resetAllMocks();
  jest.mocked(getCurrentLocation).mockImplementation(locate);
  jest.mocked(detectLocaleService).mockResolvedValue({ responseCode: 200, data: district });
  // Detection is skipped in 'SAVED_LOCALE' mode. A test that saved a district would otherwise stop
  // detection in the tests after it.
  dispatch(SetUsingLocaleModeAction('CURRENT_LOCALE'));
  dispatch(ProfileStatusSuccessAction({ locales: [home, work] }));
});

test('with access granted, the detected district opens the app without a prompt', async () => {
  await open('granted');
  // Comparing the whole call list also proves that the callback ran just once.
  expect(onSelectLocation.mock.calls).toEqual([[detected, 'CURRENT_LOCALE']]);
  expect(requestPermission).not.toHaveBeenCalled();
});

// Each row breaks one step of the detection. Only the missing position has its own message; the
// other rows share the one about missing data, and the 601 error adds a second line about the
// connection.
test.each<[string, () => unknown, string]>([
  ['no position', () => jest.mocked(getCurrentLocation).mockImplementation(async report => report()), NO_POSITION],
  ['a failed call', () => jest.mocked(detectLocaleService).mockRejectedValue(new ApiError(500)), NO_LOCALE],
  [
    'a lost connection',
    () => jest.mocked(detectLocaleService).mockRejectedValue(new ApiError(601)),
    `${NO_LOCALE}\n${NO_INTERNET}`,
  ],
  ['no district', () => jest.mocked(detectLocaleService).mockResolvedValue({ responseCode: 200 }), NO_LOCALE],
])('after %s detection stops with an alert', async (_, arrange, message) => {
  // The failure has to be in place before the render, since detection starts on mount.
  arrange();
  await open('granted');
  expect(alerts()).toEqual([['Xảy ra lỗi', message]]);
  expect(screen.queryByText(SEARCHING)).toBeNull();
  expect(screen.getByRole('button', { name: 'Nhà' })).toBeEnabled();
  expect(onSelectLocation).not.toHaveBeenCalled();

  // Repairs both steps whichever one the row broke, so a retry can run through to the end.
  jest.mocked(getCurrentLocation).mockImplementation(locate);
  jest.mocked(detectLocaleService).mockResolvedValue({ responseCode: 200, data: district });
  await press('Thử lại');
  expect(onSelectLocation).toHaveBeenCalledWith(detected, 'CURRENT_LOCALE');
});

test('after a denial it does not prompt again until the app is resumed', async () => {
  // Keeps the prompt unanswered until the test resolves it, which leaves time to send the app to
  // the background first.
  const prompt = deferred<PermissionResult>();
  jest.mocked(requestPermission).mockReturnValue(prompt.promise);
  await open('denied');
  // The system prompt backgrounds the app.
  await setAppState('background');
  // The answer arrives before the app is active again. The return must still count as the end of
  // the prompt, so one request is expected in total.
  await prompt.resolve('denied');
  await setAppState('active');
  expect(requestPermission).toHaveBeenCalledTimes(1);
  expect(alerts()).toEqual([]);
  expect(screen.queryByText(SEARCHING)).toBeNull();

  jest.mocked(requestPermission).mockResolvedValue('granted');
  // This time no prompt is open when the app goes to the background, so coming back is a real
  // return and asks again.
  await setAppState('background', 'active');
  expect(onSelectLocation).toHaveBeenCalledWith(detected, 'CURRENT_LOCALE');
});

test('blocked access opens the settings, and detection starts on return', async () => {
  jest.mocked(openSettings).mockResolvedValue();
  await open('blocked');
  expect(getCurrentLocation).not.toHaveBeenCalled();
  await press('Cho quyền truy cập');
  expect(openSettings).toHaveBeenCalledTimes(1);

  // Imitates the user granting access in the settings; the screen notices only because it reads
  // the permission again on return.
  jest.mocked(checkPermission).mockResolvedValue('granted');
  await setAppState('background', 'active');
  expect(onSelectLocation).toHaveBeenCalledWith(detected, 'CURRENT_LOCALE');
});

test('a saved district opens the app, and a late detection is ignored', async () => {
  // The detection answers after 5 seconds, by which time the saved district has already been
  // chosen.
  jest.mocked(detectLocaleService).mockImplementation(() => delayed(5000, success(district)));
  const locales = [
    { ...home, isCurrent: false },
    { ...work, isCurrent: true },
  ];
  jest.mocked(saveLocale).mockResolvedValue({ responseCode: 200, data: { locales } });
  await open('granted');
  await press('Chỗ làm');
  await wait(5000);

  expect(saveLocale).toHaveBeenCalledWith({ localeId: 1, aliasName: 'Chỗ làm', radius: 5 });
  // The single entry shows that the late detection added no second call, and that the district
  // passed on is the updated one from the response.
  expect(onSelectLocation.mock.calls).toEqual([[locales[1], 'SAVED_LOCALE']]);
  expect(getState().MyProfile).toMatchObject({ usingLocaleMode: 'SAVED_LOCALE', locales });
});

test.each([
  ['a failure', () => Promise.reject(new ApiError(500))],
  ['a response without districts', () => Promise.resolve({ responseCode: 200, data: { locales: [] } })],
])('%s keeps the saved districts, which can be pressed again', async (_, response) => {
  jest.mocked(saveLocale).mockImplementation(response);
  // Without location access no detection runs, so the alert checked below can only come from the
  // failed save.
  await open('unavailable');
  await press('Nhà');
  expect(alerts()).toEqual([['Xảy ra lỗi.', 'Vui lòng thac tác lại']]);
  expect(screen.getByRole('button', { name: 'Nhà' })).toBeEnabled();
  // Both the mode and the list stay as they were, because the store changes only after a usable
  // response.
  expect(getState().MyProfile).toMatchObject({ usingLocaleMode: 'CURRENT_LOCALE', locales: [home, work] });
  expect(onSelectLocation).not.toHaveBeenCalled();
});
