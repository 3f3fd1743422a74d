/*
 * Covers inviting neighbours from choice to sending, and the shortcut for a new group with nobody
 * to invite.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { getInviteGroup, submitInviteGroup } from '@/services/forum/groupApis';
import { alerts, backend, openedScreens, press, pullToRefresh, renderScreen, routeNames, toasts } from '@/testing';

import { InviteGroup } from './InviteGroup';

/**
 * The neighbour already invited must be disabled; the other two can be chosen.
 */
const neighbours = [
  { userId: 1, fullname: 'An' },
  { userId: 2, fullname: 'Bình', isSent: true },
  { userId: 3, fullname: 'Chi' },
];

test('the choice outlives a refresh and a failed send, and goes out in its order', async () => {
  backend.on(getInviteGroup, { dataArray: neighbours });
  await renderScreen(<InviteGroup />, { name: 'InviteGroup', params: { groupId: 5 } });
  // Looks the item up anew on each call, so checks after a refresh see the current row.
  const item = (name: string) => screen.getByRole('checkbox', { name: new RegExp(name) });
  expect(item('Bình')).toBeDisabled();
  expect(screen.getByRole('button', { name: 'Gửi 0 lời mời' })).toBeDisabled();
  await press(item('An'));
  // Clearing drops the first choice, so the order starts again with Chi.
  await press('Bỏ chọn');
  await press(item('Chi'));
  await press(item('An'));
  await pullToRefresh();
  expect(item('Chi')).toBeChecked();

  await press('Gửi 2 lời mời');
  // The ids follow the order of the presses, 3 before 1, not that of the list.
  expect(backend.lastCall(submitInviteGroup).body).toEqual({ groupId: 5, userIds: [3, 1] });
  await backend.lastCall(submitInviteGroup).reply(new ApiError(500));
  expect(alerts()).toEqual([['Lỗi', 'Xảy ra lỗi. Vui lòng thử lại']]);
  // The button still counts two, so the failed send has kept the choice.
  await press('Gửi 2 lời mời');
  await backend.lastCall(submitInviteGroup).reply();
  expect(toasts()).toEqual(['Gửi lời mời thành công']);
  expect(routeNames()).toEqual(['MainTabbar']);
});

test('without anybody to invite, a new group opens at once', async () => {
  // Nothing may open while the answer is pending, although the list is empty then too.
  await renderScreen(<InviteGroup />, { name: 'InviteGroup', params: { groupId: 5, comeFrom: 'CREATE_GROUP' } });
  expect(openedScreens()).toEqual([]);
  await backend.lastCall(getInviteGroup).reply({ dataArray: [] });
  expect(openedScreens('replace')).toEqual([['GroupDetail', { groupId: 5 }]]);
});
