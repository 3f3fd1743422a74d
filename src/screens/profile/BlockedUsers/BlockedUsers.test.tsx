/*
 * Tests the blocked users screen together with the watchers behind it, against a fake backend
 * whose replies each test hands out one by one. The order of the replies is the point: after a
 * press the list is read again before the unblock request is sent. The cases cover several
 * unblocks at once, a lost response, a block lifted elsewhere and a failed first page.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { blockInteractApi, getBlockingUsersApi } from '@/services/block/blockApis';
import { backend, goBack, press, renderScreen, scrollToEnd, startWatchers } from '@/testing';

import { BlockedUsers } from './BlockedUsers';

const blocked = (blockUserId: number) => ({ blockUserId, fullname: `Người ${blockUserId}`, avatar: '', areaText: '' });
/**
 * Counts the loads of the conversation list, which a successful unblock is expected to trigger.
 */
const inboxLoads = () => backend.calls('/private/chat/list-conversations').length;

test('lifts several blocks at once, each only once, and keeps a refused one', async () => {
  startWatchers();
  const reloadProfile = jest.fn();
  await renderScreen(<BlockedUsers />, { name: 'BlockedUsers', params: { reloadProfile } });
  const page = { dataArray: [1, 2, 3].map(blocked), pageable: { limit: 100, offset: 0, last: false } };
  await backend.lastCall(getBlockingUsersApi).reply(page);

  // Answers the list requests that follow the presses with the same page, so the unblocks can go
  // ahead without a reply for each read.
  backend.on(getBlockingUsersApi, page);
  await press('Bỏ chặn Người 1');
  await press('Bỏ chặn Người 2');
  // Person 1 still has an unblock under way, so this second press must not lead to a third
  // request.
  await press('Bỏ chặn Người 1');
  const [first, second, third] = backend.calls(blockInteractApi);
  expect(third).toBeUndefined();
  await first!.reply({ responseCode: 500, responseText: 'Máy chủ bận' });
  // Taken after the refused unblock and before the successful one, so the difference of one below
  // belongs to person 2 alone.
  const before = inboxLoads();
  await second!.reply();
  expect(screen.getByText('Máy chủ bận')).toBeOnTheScreen();
  await press('Đóng');
  expect(inboxLoads()).toBe(before + 1);
  expect(screen.queryByText('Người 2')).toBeNull();
  expect(screen.getByText('Người 1')).toBeOnTheScreen();

  await scrollToEnd();
  // Three people were loaded and one was unblocked, so the next page starts at 2. An offset of 3
  // would skip a person, since the backend's list has become shorter too.
  expect(backend.lastCall(getBlockingUsersApi).query).toEqual({ limit: 100, offset: 2 });
  await goBack();
  expect(reloadProfile).toHaveBeenCalledTimes(1);
});

test('an unblock whose response was lost shows what the backend did', async () => {
  startWatchers();
  await renderScreen(<BlockedUsers />, { name: 'BlockedUsers' });
  const pageable = { limit: 100, offset: 0, last: true };
  await backend.lastCall(getBlockingUsersApi).reply({ dataArray: [blocked(1)], pageable });
  await press('Bỏ chặn Người 1');
  // This answers the read made after the press. Person 1 is still in it, so the unblock request
  // goes out.
  await backend.lastCall(getBlockingUsersApi).reply({ dataArray: [blocked(1)], pageable });
  await backend.lastCall(blockInteractApi).reply(new ApiError(601, 'Mất mạng'));
  // The failed request is followed by another read. It comes back empty, which shows that the
  // unblock did take effect although its response was lost.
  await backend.lastCall(getBlockingUsersApi).reply({ dataArray: [], pageable });
  expect(screen.getByText('Mất mạng')).toBeOnTheScreen();
  await press('Đóng');
  expect(screen.getByText('DANH SÁCH TRỐNG')).toBeOnTheScreen();
});

test('a block that another phone has lifted is not put back', async () => {
  startWatchers();
  await renderScreen(<BlockedUsers />, { name: 'BlockedUsers' });
  const pageable = { limit: 100, offset: 0, last: true };
  await backend.lastCall(getBlockingUsersApi).reply({ dataArray: [blocked(1)], pageable });
  await press('Bỏ chặn Người 1');
  await backend.lastCall(getBlockingUsersApi).reply({ dataArray: [], pageable });
  expect(screen.getByText('DANH SÁCH TRỐNG')).toBeOnTheScreen();
  // The read after the press no longer contains person 1, so no interaction request may follow.
  expect(backend.calls(blockInteractApi)).toEqual([]);
});

test('a failed first page is told, and can be loaded again', async () => {
  startWatchers();
  await renderScreen(<BlockedUsers />, { name: 'BlockedUsers' });
  await backend.lastCall(getBlockingUsersApi).reply(new ApiError(601, 'Mất mạng'));
  expect(screen.getByText('Mất kết nối!')).toBeOnTheScreen();
  // A failed first page has its own view, so neither the error's message nor the text for an empty
  // list may appear with it.
  expect(screen.queryByText(/Mất mạng|DANH SÁCH TRỐNG/)).toBeNull();
  await press('Tải lại');
  await backend
    .lastCall(getBlockingUsersApi)
    .reply({ dataArray: [blocked(1)], pageable: { limit: 100, offset: 0, last: true } });
  expect(screen.getByText('Người 1')).toBeOnTheScreen();
});
