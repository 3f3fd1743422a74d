import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import type { NotificationRecord } from '@/models/NotificationRecord';
import { checkPermission } from '@/platform/permissions/permissions';
import { followInteractApi, getFollowingApi } from '@/services/follow/followApis';
import * as apis from '@/services/notifications/notificationApis';
import { NotificationSettingsRequestAction } from '@/state/NotificationSettings/actions';
import {
  backend,
  dispatch,
  getState,
  openedScreens,
  press,
  pullToRefresh,
  renderScreen,
  scrollToEnd,
  startWatchers,
  wait,
} from '@/testing';

import { NotificationList } from './NotificationList';

jest.mock('@/platform/permissions/permissions');

const ON = { settingAskMessageNotification: true, settingFollowNotification: false };

const entry = (id: number, fields?: Partial<NotificationRecord>): NotificationRecord => ({
  id,
  typeName: 'BIDDING_LIST_SCREEN',
  title: `**Thông báo ${id}**`,
  createdAt: new Date(2024, 4, 1, 9).toISOString(),
  data: {},
  ...fields,
});

const pageOf = (dataArray: NotificationRecord[], last = true) => ({
  dataArray,
  pageable: { limit: 10, offset: 0, last },
});

async function open(...answers: Parameters<typeof backend.on>[1][]) {
  startWatchers();
  backend.onAny({});
  backend.on(apis.getNotificationSettingsApi, { data: ON });
  answers.forEach(answer => backend.on(apis.getNotificationsApi, answer));
  await renderScreen(<NotificationList />, { name: 'NotificationList' });
}

beforeEach(() => {
  jest.setSystemTime(new Date(2024, 4, 3, 8));
  jest.mocked(checkPermission).mockResolvedValue('granted');
});

test('a date stands above the first entry of each day', async () => {
  const at = (day: number, hour: number) => ({ createdAt: new Date(2024, 4, day, hour).toISOString() });
  await open(pageOf([entry(1, at(3, 1)), entry(2, at(2, 23)), entry(3, at(2, 7)), entry(4, at(1, 23))]));
  const texts = screen.getAllByText(/^(Hôm|Ngày|\d\d:)/).map(({ props }) => props.children);
  expect(texts).toEqual(['Hôm nay', '01:00', 'Hôm qua', '23:00', '07:00', 'Ngày 01 . 05 . 2024', '23:00']);
});

test('a press opens an entry, and stays marked when an older page arrives', async () => {
  await open(pageOf([entry(1), entry(2)]));
  const opened = () => getState().NotificationReducer.list.map(({ clickedAt }) => !!clickedAt);
  await pullToRefresh();
  await press(/Thông báo 2/);
  expect(openedScreens()).toEqual([['BiddingListing']]);
  expect(backend.lastCall(apis.maskAsReadANotificationApi).body).toEqual({ notificationId: 2 });
  expect(opened()).toEqual([false, true]);

  // The press has failed to reach the backend, so a newer page doesn't know of it.
  await wait(10);
  await pullToRefresh();
  expect(opened()).toEqual([false, false]);
});

test('null fields and a null list are shown as empty', async () => {
  const nothing = { title: null, imageLeft: null, clickedAt: null } as object;
  await open(
    pageOf([
      entry(1, { ...nothing, typeName: 'RECEIVE_RATING', data: { rating: null, badge: null } as object }),
      entry(2, { ...nothing, data: null as never }),
    ]),
  );
  expect(screen.getByLabelText('0 sao')).toBeOnTheScreen();
  backend.on(apis.getNotificationsApi, { ...pageOf([]), dataArray: null as never });
  await pullToRefresh();
  expect(screen.getByText('DANH SÁCH TRỐNG')).toBeOnTheScreen();
});

test('all entries are marked at once, and a refusal of a page can be retried', async () => {
  await open(pageOf([entry(1), entry(2, { typeName: 'RECEIVE_RATING', data: { rating: 3.5 } })], false));
  expect(screen.getByLabelText('3.5 sao')).toBeOnTheScreen();
  await press('Đọc tất cả');
  expect(backend.calls(apis.clickAllNotificationApi)).toHaveLength(1);
  expect(getState().NotificationReducer.list.every(({ clickedAt }) => clickedAt)).toBe(true);

  backend.on(apis.getNotificationsApi, { responseCode: 500, responseText: 'Máy chủ bận' });
  await scrollToEnd();
  expect(backend.lastCall(apis.getNotificationsApi).query).toEqual({ limit: 10, offset: 2 });
  backend.on(apis.getNotificationsApi, pageOf([]));
  await press('Tải lại');
  expect(screen.getByText('DANH SÁCH TRỐNG')).toBeOnTheScreen();
});

test('following back takes the button from all entries of that person, and a failure is explained', async () => {
  const follower = { typeName: 'NEW_FOLLOWER', data: { followerId: 5, following: false } } as const;
  await open(pageOf([entry(1, follower), entry(2, follower), entry(3, { ...follower, data: { followerId: 6 } })]));
  const buttons = () => screen.queryAllByLabelText('Quan tâm');
  backend.on(followInteractApi, new ApiError(400, 'Bạn không thể quan tâm người dùng này'));
  await press(buttons()[0]!);
  expect(screen.getByText('Bạn không thể quan tâm người dùng này')).toBeOnTheScreen();
  await press('Đóng');
  expect(buttons()).toHaveLength(3);

  backend.on(followInteractApi, {});
  await press(buttons()[0]!);
  expect(buttons()).toHaveLength(1);
  expect(backend.calls(apis.maskAsReadANotificationApi)).toEqual([]);
});

test('a follow that ended on another phone is offered again, without loading everybody', async () => {
  const follower = (following: boolean) => entry(1, { typeName: 'NEW_FOLLOWER', data: { followerId: 5, following } });
  backend.on(followInteractApi, {});
  await open(pageOf([follower(false)]));
  await press('Quan tâm');
  expect(screen.queryByLabelText('Quan tâm')).toBeNull();
  await pullToRefresh();
  expect(screen.getByLabelText('Quan tâm')).toBeOnTheScreen();
  expect(backend.calls(getFollowingApi)).toEqual([]);
});

test('the banner switches both settings on, and goes once the backend has them', async () => {
  let settings = {};
  await open(pageOf([entry(1)]));
  backend.on(apis.getNotificationSettingsApi, () => ({ data: settings }));
  dispatch(NotificationSettingsRequestAction());
  await wait();
  backend.on(apis.updateNotificationSettingsApi, ({ body }) => {
    settings = body;
    return {};
  });
  await press('Mở thông báo');
  expect(settings).toEqual({ settingAskMessageNotification: true, settingFollowNotification: true });
  expect(screen.queryByText('Chức năng thông báo đã tắt')).toBeNull();
  expect(openedScreens()).toEqual([]);
});
