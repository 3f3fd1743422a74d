import { act, screen } from '@testing-library/react-native';

import type { Locale, UsingLocaleMode } from '@/models/Locale';
import { alert } from '@/platform/alert/alert';
import { checkPermission, requestPermission } from '@/platform/permissions/permissions';
import { getPosition } from '@/platform/position/position';
import {
  detectLocaleService,
  dropLocationService,
  type SavedLocalesAnswer,
  useLocaleService as saveLocale,
} from '@/services/duskleaf/locale/localeServices';
import { ProfileSuccessAction } from '@/state/MyProfile/actions';
import { NavigationServices } from '@/utils/NavigationServices';

import { answer, openScreen, pending, press } from '../parts/screenForTests';

import { LocaleManagement } from './LocaleManagement';

jest.mock('@/platform/alert/alert');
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

const start = (usingLocaleMode: UsingLocaleMode, locales = [home, work]) =>
  openScreen(LocaleManagement, { usingLocaleMode, locales });
const chosen = () => screen.getByRole('radio', { checked: true }).props.accessibilityLabel;
const alerts = () => jest.mocked(alert).mock.calls.map(([title, message]) => `${title}: ${message}`);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(checkPermission).mockResolvedValue('granted');
  jest.mocked(requestPermission).mockResolvedValue('granted');
  jest.mocked(getPosition).mockResolvedValue({ coords: { latitude: 10.78, longitude: 106.69 } });
  jest.mocked(detectLocaleService).mockResolvedValue(answer(district));
  jest.mocked(saveLocale).mockResolvedValue(answer({ locales: switched }));
});

test('the district in use is applied without a call, and without a look at the position', async () => {
  const { profile, isOpen } = await start('SAVED_LOCALE');
  await press('Áp dụng');
  expect(isOpen()).toBe(false);
  expect(profile().locales).toEqual([home, work]);
  expect(saveLocale).not.toHaveBeenCalled();
  expect(getPosition).not.toHaveBeenCalled();
});

test('a position inside the saved district leaves its record alone', async () => {
  const { profile } = await start('SAVED_LOCALE');
  await press(HERE, 'radio');
  await press('Áp dụng');
  expect(profile()).toMatchObject({
    usingLocaleMode: 'CURRENT_LOCALE',
    currentLocaleTemp: { aliasName: 'Quận 1', lat: 10.78, lng: 106.69, radius: 5 },
    locales: [home, work],
  });
});

test('a saved district without a radius can be switched to as well', async () => {
  await start('SAVED_LOCALE', [home, { ...work, radius: undefined, aliasName: '' }]);
  await press('Bình Thạnh', 'radio');
  await press('Áp dụng');
  expect(saveLocale).toHaveBeenCalledWith({ localeId: 12, radius: 5, aliasName: 'Bình Thạnh' });
});

test('with the position blocked nothing is chosen, and the row leads to the settings', async () => {
  jest.mocked(checkPermission).mockResolvedValue('blocked');
  const navigate = jest.spyOn(NavigationServices, 'navigate');
  await start('CURRENT_LOCALE');
  expect(screen.getByText(/Không xác định được vị trí của bạn/)).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Áp dụng' })).toBeDisabled();

  await press(HERE, 'radio');
  expect(navigate).toHaveBeenCalledWith('OnBoardingLocationPermission2', expect.anything());
  expect(requestPermission).not.toHaveBeenCalled();
  await press('Cơ quan', 'radio');
  expect(screen.getByRole('button', { name: 'Áp dụng' })).toBeEnabled();
});

test('a detection that fails says so, and one that comes late replaces no chip', async () => {
  jest.mocked(detectLocaleService).mockRejectedValueOnce(new Error());
  await start('CURRENT_LOCALE');
  expect(alerts()).toEqual(['Xảy ra lỗi: Không thể lấy thông tin vị trí của bạn. Vui lòng thử lại!']);

  const detection = pending<ReturnType<typeof answer<Locale>>>();
  jest.mocked(detectLocaleService).mockReturnValue(detection.promise);
  await press(HERE, 'radio');
  await press('Cơ quan', 'radio');
  await detection.answer(answer(district));
  expect(chosen()).toBe('Cơ quan');
  expect(screen.getByText('<3km')).toBeTruthy();
});

test.each([
  ['is refused', () => Promise.reject(new Error('Không được')), 'Không được'],
  ['fails without a word', () => Promise.reject(new Error()), 'Xảy ra lỗi vui lòng thử lại'],
  ['is answered without a list', async () => answer({}), 'Thao tác thất bại vui lòng thử lại'],
])('a switch that %s keeps the district and the choice', async (_, call, message) => {
  jest.mocked(saveLocale).mockImplementation(call);
  const { profile } = await start('CURRENT_LOCALE');
  await press('Cơ quan', 'radio');
  await press('Áp dụng');
  expect(alerts()).toEqual([`Lỗi: ${message}`]);
  expect(chosen()).toBe('Cơ quan');
  expect(profile()).toMatchObject({ usingLocaleMode: 'CURRENT_LOCALE', locales: [home, work] });
});

describe('an answer that comes after the screen was left', () => {
  async function leaveWhileSwitching() {
    const call = pending<SavedLocalesAnswer>();
    jest.mocked(saveLocale).mockReturnValue(call.promise);
    const app = await start('CURRENT_LOCALE');
    await press('Cơ quan', 'radio');
    await press('Áp dụng');
    await press('Quay lại');
    return { ...app, finish: () => call.answer(answer({ locales: switched })) };
  }

  test('reaches the store without the old district in between, and closes nothing', async () => {
    const { store, profile, open, isOpen, finish } = await leaveWhileSwitching();
    await open();
    const named: unknown[] = [];
    store.subscribe(() => {
      const { usingLocaleMode, locales } = profile();
      named.push(usingLocaleMode === 'SAVED_LOCALE' ? locales?.find(({ isCurrent }) => isCurrent)?.id : 'none');
    });
    await finish();
    expect(named).toEqual(['none', 12]);
    expect(isOpen()).toBe(true);
  });

  test('does not undo a mode that was applied since', async () => {
    const { profile, open, finish } = await leaveWhileSwitching();
    await open();
    await press('Áp dụng');
    await finish();
    expect(profile()).toMatchObject({ usingLocaleMode: 'CURRENT_LOCALE', locales: switched });
  });

  test("is not given to the phone's next user", async () => {
    const { store, profile, finish } = await leaveWhileSwitching();
    act(() => void store.dispatch(ProfileSuccessAction({ ...profile().userProfile, id: 7 })));
    await finish();
    expect(profile().locales).toEqual([home, work]);
  });
});

test('a district is dropped only on "Đồng ý", and can be applied neither meanwhile nor afterwards', async () => {
  const call = pending<SavedLocalesAnswer>();
  jest.mocked(dropLocationService).mockReturnValue(call.promise);
  await start('SAVED_LOCALE');
  await press('Cơ quan', 'radio');
  await press('Xoá Cơ quan');
  await press('Không');
  expect(dropLocationService).not.toHaveBeenCalled();

  await press('Xoá Cơ quan');
  await press('Đồng ý');
  expect(dropLocationService).toHaveBeenCalledWith(12);
  expect(screen.getByRole('button', { name: 'Áp dụng' })).toBeDisabled();
  await call.answer(answer({ locales: [home] }));
  expect(chosen()).toBe('Nhà');
  await press('Áp dụng');
  expect(saveLocale).not.toHaveBeenCalled();
});
