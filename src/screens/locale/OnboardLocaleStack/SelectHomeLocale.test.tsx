import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState, TextInput } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore, type UnknownAction } from 'redux';

import { ApiError } from '@/models/ApiError';
import type { Locale } from '@/models/Locale';
import { alert } from '@/platform/alert/alert';
import { checkPermission, requestPermission } from '@/platform/permissions/permissions';
import type { PermissionAnswer } from '@/platform/permissions/types';
import { getPosition } from '@/platform/position/position';
import type { Position } from '@/platform/position/types';
import {
  detectLocaleService,
  detectNUserNVerifyLocaleService,
  getLocaleAroundService,
  useLocaleService as saveLocale,
} from '@/services/duskleaf/locale/localeServices';
import { ProfileStatusSuccessAction, SetUsingLocaleModeAction } from '@/state/MyProfile/actions';

import { OnboardLocaleStack } from './OnboardLocaleStack';

jest.mock('@/platform/alert/alert');
jest.mock('@/platform/map/PlaceMap', () => ({ PlaceMap: () => null }));
jest.mock('@/platform/permissions/permissions');
jest.mock('@/platform/position/position');
jest.mock('@/services/duskleaf/locale/localeServices');

const here = { coords: { latitude: 10.8, longitude: 106.7 } };
const place = { lat: 10.8, lng: 106.7 };
const open: Locale = { id: 12, shortName: 'Bình Thạnh', lat: 10.81, lng: 106.71, isOpened: true, radius: 5 };
const closed: Locale = { id: 19, shortName: 'Cần Giờ', lat: 10.41, lng: 106.95, isOpened: false };

const answer = <Data,>(data?: Data) => ({ responseCode: 200, data });
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const press = async (name: string) => {
  fireEvent.press(screen.getByRole('button', { name }));
  await wait(50);
};

async function start(access: PermissionAnswer) {
  jest.mocked(checkPermission).mockResolvedValue(access);
  const actions: UnknownAction[] = [];
  const store = legacy_createStore((state = {}, action) => {
    actions.push(action);
    return state;
  });
  actions.length = 0;
  render(
    <Provider store={store}>
      <NavigationContainer>
        <OnboardLocaleStack />
      </NavigationContainer>
    </Provider>,
  );
  await wait(50);
  await wait(50);
  return actions;
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.resetAllMocks();
  jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove: jest.fn() } as never);
  jest.mocked(getPosition).mockResolvedValue(here);
  jest.mocked(detectLocaleService).mockResolvedValue(answer(open));
  jest.mocked(detectNUserNVerifyLocaleService).mockResolvedValue(answer({ locale: { ...open, isCurrent: true } }));
  jest.mocked(saveLocale).mockResolvedValue(answer({ locales: [open] }));
  jest.mocked(getLocaleAroundService).mockResolvedValue({
    responseCode: 200,
    dataArray: [closed, open],
    pageable: { limit: 30, offset: 0, last: true },
  });
});

test('who allows his position has his district without a tap', async () => {
  const actions = await start('granted');
  expect(detectNUserNVerifyLocaleService).toHaveBeenCalledWith({ ...place, radius: 10 });
  expect(actions).toEqual([ProfileStatusSuccessAction({ locales: [{ ...open, isCurrent: true }] })]);
});

test('who would rather choose finds his district in the list', async () => {
  const actions = await start('denied');
  await press('Xem danh sách quận/huyện');
  fireEvent(screen.getByLabelText('Hãy chọn quận/huyện bạn ở?'), 'focus');
  await wait(500);
  expect(jest.mocked(getLocaleAroundService).mock.calls).toEqual([[{ limit: 30, offset: 0 }]]);

  fireEvent.press(screen.getByText('Cần Giờ'));
  await wait(50);
  expect(screen.queryByText('Phạm vi hoạt động')).toBeNull();
  await press('Bình Thạnh');
  await press('Tiếp tục');
  expect(saveLocale).toHaveBeenCalledWith({ localeId: 12, radius: 10, aliasName: 'Bình Thạnh' });
  expect(actions).toEqual([SetUsingLocaleModeAction('SAVED_LOCALE'), ProfileStatusSuccessAction({ locales: [open] })]);
});

test('where nobody trades yet, the districts around the phone come forward', async () => {
  jest.mocked(detectLocaleService).mockResolvedValue(answer(closed));
  const actions = await start('granted');
  fireEvent(screen.getByLabelText('Hãy chọn quận/huyện bạn ở?'), 'focus');
  await wait(500);
  expect(getLocaleAroundService).toHaveBeenCalledWith({ limit: 30, offset: 0, ...place });
  expect(detectNUserNVerifyLocaleService).not.toHaveBeenCalled();
  expect(actions).toEqual([]);
});

test('a search that failed shows no older rows, and can be tried again', async () => {
  await start('blocked');
  const field = screen.getByLabelText('Hãy chọn quận/huyện bạn ở?');
  fireEvent(field, 'focus');
  await wait(500);
  jest.mocked(getLocaleAroundService).mockRejectedValueOnce(new ApiError(601));
  fireEvent.changeText(field, 'binh');
  await wait(500);
  expect(screen.queryByText('Cần Giờ')).toBeNull();
  await press('Tải lại');
  expect(getLocaleAroundService).toHaveBeenLastCalledWith({ limit: 30, offset: 0, keyword: 'binh' });
  screen.getByText('Bình Thạnh');
});

test('who waits long for his position may choose meanwhile, and the position then changes nothing', async () => {
  let find!: (position: Position) => void;
  jest.mocked(getPosition).mockReturnValue(new Promise(resolve => (find = resolve)));
  await start('granted');
  await wait(3000);
  expect(screen.queryByLabelText('Đang tải')).toBeNull();
  fireEvent(screen.getByLabelText('Hãy chọn quận/huyện bạn ở?'), 'focus');
  await wait(600);
  await press('Bình Thạnh');
  find(here);
  await wait(50);
  expect(detectLocaleService).not.toHaveBeenCalled();
});

test('a failure says so and leaves the screen as it was', async () => {
  jest.mocked(detectNUserNVerifyLocaleService).mockRejectedValue(new ApiError(601, 'Lỗi internet'));
  const actions = await start('granted');
  expect(jest.mocked(alert).mock.calls[0]!.slice(0, 2)).toEqual(['Lỗi', 'Lỗi internet']);
  expect(screen.queryByLabelText('Đang tải')).toBeNull();
  expect(actions).toEqual([]);

  jest.mocked(requestPermission).mockResolvedValue('granted');
  jest.mocked(getPosition).mockRejectedValue(new Error('no signal'));
  await press('Lấy vị trí hiện tại');
  expect(jest.mocked(alert).mock.calls[1]![0]).toBe('Xảy ra lỗi');
});

test('nothing but a spinner is seen on the way to a district found by the position', async () => {
  jest.mocked(getPosition).mockImplementation(() => new Promise(resolve => setTimeout(resolve, 1000, here)));
  jest
    .mocked(detectLocaleService)
    .mockImplementation(() => new Promise(resolve => setTimeout(resolve, 5000, answer(open))));
  const actions = await start('granted');
  for (let second = 0; second < 8; second++) {
    screen.getByLabelText('Đang tải');
    expect(screen.queryByLabelText('Hãy chọn quận/huyện bạn ở?')).toBeNull();
    await wait(1000);
  }
  expect(actions).toHaveLength(1);
});

test('a question that was left open takes nobody from the district that he has picked meanwhile', async () => {
  jest.mocked(requestPermission).mockImplementation(() => new Promise(resolve => setTimeout(resolve, 20000, 'denied')));
  await start('denied');
  await press('Lấy vị trí hiện tại');
  await press('Xem danh sách quận/huyện');
  fireEvent(screen.getByLabelText('Hãy chọn quận/huyện bạn ở?'), 'focus');
  await wait(1000);
  await press('Bình Thạnh');
  const focus = jest.spyOn(TextInput.prototype, 'focus').mockClear();
  await wait(21000);
  await wait(1000);
  expect(focus).not.toHaveBeenCalled();
});
