/*
 * Drives the group screen through a faked backend, covering who sees which tools, how loading and
 * failures are told, how threads are paged, and what joining, leaving and deleting do to the
 * navigation stack. Most tests start from open, which prepares the replies for the group and its
 * threads, signs in a fixed viewer and renders the screen. Replies set with backend.on serve later
 * requests as well, so a test changes them just before the step that should see new data.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { CATE_GROUP_DUSK_LEAF, type ForumGroup } from '@/models/ForumGroup';
import {
  deleteGroupApi,
  getInfoGroup,
  getListThreadsGroupApi,
  getMyThreadInAGroupApi,
  joinGroup,
  leaveGroup,
} from '@/services/forum/groupApis';
import {
  alerts,
  backend,
  getState,
  navigate,
  openedScreens,
  paramsOf,
  perform,
  press,
  pullToRefresh,
  renderScreen,
  routeNames,
  scrollToEnd,
  toasts,
  wait,
  waitForSheet,
} from '@/testing';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { GroupDetail } from './GroupDetail';

const ME = 57;
/** A choice counts once the sheet has closed. */
const SHEET_CLOSING = { waitMs: 1000 };
/**
 * By default the viewer is a member but not the owner, since userId 8 differs from ME.
 */
const group: ForumGroup = {
  id: 3,
  userId: 8,
  title: 'Hội đan len',
  cover: 'a.jpg',
  memberNumber: 1234,
  isMember: true,
};

/**
 * Overrides single fields of the group. The route gets its id as the string '3' while the group
 * has the number 3, so these tests also cover ids of differing types.
 */
async function open(fields: Partial<ForumGroup> = {}, threads = [{ id: 1, userId: 8, description: 'Len mới' }]) {
  backend.on(getInfoGroup, { data: { ...group, ...fields } });
  backend.on(getListThreadsGroupApi, {
    dataArray: threads,
    pageable: { limit: 10, offset: 0, atDate: 'then' } as never,
  });
  await renderScreen(<GroupDetail />, {
    name: 'GroupDetail',
    params: { groupId: '3' },
    state: { MyProfile: { userProfile: { ...getState().MyProfile.userProfile, id: ME } } },
  });
}

/**
 * Collects the labels of the buttons that matter here, in screen order; others, such as those of a
 * thread card, are filtered out.
 */
const names = () =>
  screen
    .getAllByRole('button')
    .map(({ props }) => props.accessibilityLabel)
    .filter(name => /hội|hàng xóm|Đăng bài/.test(name ?? ''));

// Each row gives the viewer, the changed fields, the expected buttons and the expected menu
// entries. The owner's userId is a string although the profile id is a number, so ownership must
// not depend on the type.
test.each<[viewer: string, Partial<ForumGroup>, buttons: string[], menu: string[]]>([
  ['stranger', { isMember: false }, ['Chia sẻ hội', 'Tham gia hội'], []],
  ['member', {}, ['Mời hàng xóm', 'Tuỳ chọn hội', 'Đăng bài'], ['Báo cáo vi phạm', 'Chia sẻ hội', 'Rời hội']],
  [
    'owner',
    { userId: String(ME) as never },
    ['Mời hàng xóm', 'Tuỳ chọn hội', 'Đăng bài'],
    ['Chia sẻ hội', 'Chỉnh sửa thông tin hội', 'Xoá hội'],
  ],
  ["reader of the sister brand's group", { categoryId: CATE_GROUP_DUSK_LEAF }, [], []],
])('a %s gets exactly their own tools', async (_, fields, buttons, menu) => {
  await open(fields);
  expect(names()).toEqual(buttons);
  if (menu.length) {
    await press('Tuỳ chọn hội');
    await waitForSheet();
    expect(screen.getAllByText(/hội$|^Báo cáo/).map(({ props }) => props.children)).toEqual(
      expect.arrayContaining(menu),
    );
    // The entries reserved for other viewers must be missing, which the check for contained
    // entries above could not show.
    const others = ['Báo cáo vi phạm', 'Rời hội', 'Chỉnh sửa thông tin hội', 'Xoá hội'].filter(
      name => !menu.includes(name),
    );
    others.forEach(name => expect(screen.queryByText(name)).toBeNull());
  }
});

// The code 559 can arrive in a successful reply as a number or in an error as a string. Both must
// end in a toast and a closed screen, without an alert.
test.each([
  ['a success', { responseCode: 559, responseText: 'Hội đã giải tán' }],
  ['a failure', new ApiError(404, 'Hội đã giải tán', '559')],
])('a group that %s reports as gone closes the screen', async (_, reply) => {
  backend.on(getInfoGroup, reply);
  await renderScreen(<GroupDetail />, { name: 'GroupDetail', params: { groupId: 3 } });
  expect(toasts()).toEqual(['Hội đã giải tán']);
  expect(alerts()).toEqual([]);
  expect(routeNames()).toEqual(['MainTabbar']);
});

test('after a failed load, a refresh brings the group too', async () => {
  backend.on(getInfoGroup, new ApiError(500));
  backend.on(getListThreadsGroupApi, new ApiError(500));
  await renderScreen(<GroupDetail />, { name: 'GroupDetail', params: { groupId: 3 } });
  // With no threads to show, the list displays the failure itself, so an alert would tell it
  // twice.
  expect(alerts()).toEqual([]);

  backend.on(getInfoGroup, { data: group });
  backend.on(getListThreadsGroupApi, { dataArray: [] });
  // One press must reload both: the empty message proves that the threads came, the member count
  // that the group did.
  await press('Tải lại');
  expect(screen.getByText('Chưa có bài nào trong hội')).toBeOnTheScreen();
  expect(screen.getByText('1234 thành viên')).toBeOnTheScreen();
});

test('a group that fails above its threads is told by an alert, and loads when the connection returns', async () => {
  backend.on(getListThreadsGroupApi, { dataArray: [{ id: 1, userId: 8, description: 'Len mới' }] });
  backend.on(getInfoGroup, new ApiError(601, 'Mất mạng'));
  await renderScreen(<GroupDetail />, { name: 'GroupDetail', params: { groupId: 3 } });
  // Here the threads fill the list, so there is no room for an error view and the alert is the one
  // sign of the failure.
  expect(alerts()).toEqual([['Lỗi', 'Mất mạng']]);
  backend.on(getInfoGroup, { data: group });
  await perform(() => emitter.emit(AppEvents.CONNECTION_RETURNED));
  expect(screen.getByText('1234 thành viên')).toBeOnTheScreen();
});

test('the threads are paged, ordered and limited to the own ones', async () => {
  await open();
  const all = () => backend.lastCall(getListThreadsGroupApi).query;
  // The first page goes out without atDate, as no reply has supplied one yet.
  expect(all()).toEqual({ groupId: '3', orderBy: 'NEWEST', limit: 10, offset: 0 });
  await scrollToEnd();
  // The offset grows by the threads received, not by the limit: one thread has loaded, so it is 1
  // and not 10.
  expect(all()).toMatchObject({ offset: 1, atDate: 'then' });
  await pullToRefresh();
  expect(all()).toMatchObject({ offset: 0, atDate: 'then' });
  // The pull reloaded the threads alone, because the group was already there.
  expect(backend.calls(getInfoGroup)).toHaveLength(1);

  // Deleted on its own screen.
  backend.on(getListThreadsGroupApi, { dataArray: [{ id: 2, userId: 8, description: 'Len cũ' }] });
  await perform(() => emitter.emit(AppEvents.THREAD_DELETE));
  expect(screen.queryByText('Len mới')).toBeNull();

  await press('Lọc theo: Mới nhất');
  await waitForSheet();
  await press('Nổi bật nhất', SHEET_CLOSING);
  // A new order starts again from the first page.
  expect(all()).toMatchObject({ orderBy: 'BEST', offset: 0 });

  backend.on(getMyThreadInAGroupApi, { dataArray: [] });
  await press('Bài của tôi');
  // The viewer's own threads come from another endpoint, and the query carries no order.
  expect(backend.lastCall(getMyThreadInAGroupApi).query).toEqual({ groupId: '3', limit: 10, offset: 0 });
  expect(screen.queryByText('Len cũ')).toBeNull();
  await press('Bài của tôi');
  // Turning the filter off brings the threads of the whole group back.
  expect(screen.getByText('Len cũ')).toBeOnTheScreen();
});

test('joining opens the group afresh, and a refusal says why', async () => {
  await open({ isMember: false });
  // The button fades in.
  await wait(1500);
  await press('Tham gia hội');
  // This refusal comes as an ordinary reply with a code, not as a thrown error, and must still
  // raise an alert. The button has to stay usable for the second try.
  await backend.lastCall(joinGroup).reply({ responseCode: 403, responseText: 'Hội đã đầy' });
  expect(alerts()).toEqual([['Lỗi', 'Hội đã đầy']]);
  await press('Tham gia hội');
  backend.on(getInfoGroup, { data: group });
  await backend.lastCall(joinGroup).reply();
  // The screen is replaced, not pushed, so the stack still holds a single GroupDetail afterwards.
  expect(openedScreens('replace')).toEqual([['GroupDetail', { groupId: '3' }]]);
  expect(routeNames()).toEqual(['MainTabbar', 'GroupDetail']);
  expect(screen.getAllByRole('button', { name: 'Đăng bài' })).toHaveLength(1);
});

test('a change on another screen reloads this group only, and one that is gone closes', async () => {
  await open({ isMember: false });
  backend.on(getInfoGroup, { data: group });
  // Group 4 is not the open one, so the count of group requests stays at 1. The next event names
  // 3, which must match the route's '3'.
  await perform(() => emitter.emit(AppEvents.GROUP_UPDATE, { groupId: 4, isMember: true }));
  expect(backend.calls(getInfoGroup)).toHaveLength(1);
  await perform(() => emitter.emit(AppEvents.GROUP_UPDATE, { groupId: 3, isMember: true }));
  await press('Tuỳ chọn hội');
  await waitForSheet();
  await press('Rời hội', SHEET_CLOSING);

  // Leaving a group that no longer exists closes the screen with a toast, in place of the usual
  // failure alert.
  await backend.lastCall(leaveGroup).reply(new ApiError(404, 'Hội đã giải tán', 559));
  await wait();
  expect([toasts(), alerts()]).toEqual([['Hội đã giải tán'], []]);
  expect(routeNames()).toEqual(['MainTabbar']);
});

test.each([
  ['Rời hội', leaveGroup, {}, 'Rời hội thành công'],
  ['Xoá hội', deleteGroupApi, { userId: ME }, 'Xóa hội thành công'],
])('"%s" closes the screen only once it has succeeded, even while covered', async (name, api, fields, toast) => {
  // The first attempt fails and must leave the screen open with its menu working, since the second
  // attempt goes through the same menu.
  await open(fields);
  const choose = async () => {
    await press('Tuỳ chọn hội');
    await waitForSheet();
    await press(name, SHEET_CLOSING);
  };
  await choose();
  await backend.lastCall(api).reply(new ApiError(500));
  expect(alerts()).toEqual([['Lỗi', 'Xảy ra lỗi. Vui lòng thử lại']]);

  const heard = jest.fn();
  emitter.on(AppEvents.GROUP_DELETE, heard);
  await choose();
  // Another screen now lies on top when the reply arrives, so the closing has to take out the
  // group's screen beneath it and not the topmost one.
  await navigate('MemberGroup', { groupId: 3 });
  await backend.lastCall(api).reply();
  await wait();
  emitter.off(AppEvents.GROUP_DELETE, heard);
  expect(heard.mock.calls).toMatchObject([[{ groupId: '3', isMember: false }]]);
  // The screen that sent the event must not answer it by loading the group it has just left or
  // deleted.
  expect(backend.calls(getInfoGroup)).toHaveLength(1);
  expect(toasts()).toEqual([toast]);
  expect(routeNames()).toEqual(['MainTabbar', 'MemberGroup']);
});

test('a link to another group replaces what the open screen shows', async () => {
  await open({ userId: ME });
  await press('Tuỳ chọn hội');
  await waitForSheet();
  await press('Chỉnh sửa thông tin hội', SHEET_CLOSING);
  // The id is the loaded group's number 3, not the route's '3', and a description the group lacks
  // is passed as undefined.
  expect(paramsOf('CreateGroup')).toEqual({
    groupId: 3,
    title: 'Hội đan len',
    cover: 'a.jpg',
    description: undefined,
  });
  // The next request finds another group, as if a link to it had been opened while this screen was
  // showing.
  backend.on(getInfoGroup, { data: { ...group, id: 4, title: 'Hội móc len' } });
  await navigate('GroupDetail', { groupId: 4 });
  expect(backend.lastCall(getInfoGroup).query).toEqual({ groupId: 4 });
});
