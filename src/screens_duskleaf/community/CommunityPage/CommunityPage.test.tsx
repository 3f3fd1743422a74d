/*
 * Tests the community page as a whole: likes, saves, paging, reloading and the ways out of a
 * thread card. A default page with one thread and one group is set before each test, and a test
 * replaces these answers where it needs others. Buttons are found by their accessible names, which
 * carry both the mark and the count, so one name checks both.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import type { ForumThread } from '@/models/ForumThread';
import { getDuskLeafThread, likeUnLikeThreadApi, saveUnSaveThreadApi } from '@/services/forum/forumApis';
import { getDuskLeafGroup } from '@/services/forum/groupApis';
import { alerts, backend, goBack, openedScreens, press, pullToRefresh, renderScreen, scrollToEnd } from '@/testing';

import { CommunityPage } from './CommunityPage';

/**
 * Starts with five likes and no mark of the viewer; a test overrides only what it is about.
 */
const thread = (id: number, more?: Partial<ForumThread>): ForumThread => ({
  id,
  userId: 20,
  fullname: 'Thu Hà',
  description: `Bài ${id}`,
  likes: 5,
  ...more,
});

/**
 * The atDate text is built from the offset, so a later query shows which page its date came from.
 */
const page = (ids: number[], offset = 0) => ({
  dataArray: ids.map(id => thread(id)),
  pageable: { limit: 10, offset, last: false, atDate: `lúc ${offset}` },
});

beforeEach(() => {
  backend.on(getDuskLeafThread, page([1]));
  backend.on(getDuskLeafGroup, { dataArray: [{ id: 3, title: 'Cây xanh' }] });
});

test('a like shows at once, then takes its mark and count from the response; a failure takes it back', async () => {
  await renderScreen(<CommunityPage />);
  await press('Thích, 5 lượt thích');
  // The backend hasn't answered yet; the count of 6 is the page's own guess from 5.
  expect(screen.getByRole('button', { name: 'Bỏ thích, 6 lượt thích' })).toBeOnTheScreen();
  // Somebody else's likes have arrived, and the viewer had liked it on another phone.
  await backend.lastCall(likeUnLikeThreadApi).reply({ responseCode: 202, data: { likes: 8 } });

  // The response wins over the guess: the mark is gone and the count is 8. This press raises it
  // for the moment, and the failed reply must restore 8, not the original 5.
  await press('Thích, 8 lượt thích');
  await backend.lastCall(likeUnLikeThreadApi).reply({ responseCode: 429, responseText: 'Thử lại sau' });
  expect(screen.getByRole('button', { name: 'Thích, 8 lượt thích' })).toBeOnTheScreen();
  expect(alerts()).toEqual([['Lỗi', 'Thử lại sau']]);
});

test('the number of saved threads shows once the user has changed it', async () => {
  await renderScreen(<CommunityPage />);
  // Found without a number, because the page has learned no count before the first save.
  await press('Bài đã lưu');
  expect(openedScreens()).toEqual([['SaveThread']]);
});

test.each([
  [7, 'Bài đã lưu, 7'],
  ['12', 'Bài đã lưu, 12'],
  [0, 'Bài đã lưu'],
])('after a save the backend counts %j', async (saveThreadNumber, name) => {
  await renderScreen(<CommunityPage />);
  await press('Lưu');
  // The cast lets the text '12' through the number type, as the page must cope with a count that
  // arrives as text. A zero shows no number at all.
  await backend.lastCall(saveUnSaveThreadApi).reply({ data: { saveThreadNumber: saveThreadNumber as number } });
  expect(screen.getByRole('button', { name: 'Bỏ lưu' })).toBeOnTheScreen();
  expect(screen.getByRole('button', { name })).toBeOnTheScreen();
});

test('a refresh repeats the last date, and its records replace the marks set before', async () => {
  await renderScreen(<CommunityPage />);
  backend.on(likeUnLikeThreadApi, { data: { likes: 6 } });
  await press('Thích, 5 lượt thích');
  backend.on(getDuskLeafThread, page([2], 1));
  await scrollToEnd();
  // One thread is loaded, so the next page starts at offset 1 and carries the date of the first
  // page.
  expect(backend.lastCall(getDuskLeafThread).query).toEqual({ limit: 10, offset: 1, atDate: 'lúc 0' });

  backend.on(getDuskLeafThread, page([1]));
  await pullToRefresh();
  // The refresh goes back to offset 0 but keeps the date of the last page received, which had
  // offset 1.
  expect(backend.lastCall(getDuskLeafThread).query).toEqual({ limit: 10, offset: 0, atDate: 'lúc 1' });
  // The like had made it 6; the fresh record says 5 without a mark and replaces both.
  expect(screen.getByRole('button', { name: 'Thích, 5 lượt thích' })).toBeOnTheScreen();
  // Pulling to refresh reloads the threads only, so the groups were requested just once.
  expect(backend.calls(getDuskLeafGroup)).toHaveLength(1);
});

test('a failed first page and groups can be loaded again, and an empty one says so', async () => {
  backend.on(getDuskLeafThread, new ApiError(601));
  backend.on(getDuskLeafGroup, new ApiError(601));
  await renderScreen(<CommunityPage />);
  // A failed load must not look like an empty list.
  expect(screen.queryByText('Không có bài đăng nào')).toBeNull();
  backend.on(getDuskLeafThread, page([]));
  backend.on(getDuskLeafGroup, { dataArray: [{ id: 3, title: 'Cây xanh' }] });
  // One press loads both the threads and the groups again.
  await press('Tải lại');
  expect(screen.getByText('Không có bài đăng nào')).toBeOnTheScreen();
  expect(screen.getByText('Cây xanh')).toBeOnTheScreen();
});

test('a card leads to the thread, its followers and its group', async () => {
  // The card needs members and a group for its links to appear.
  const full = thread(1, { members: 2, memberAvatars: ['a'], groupId: 3, groupTitle: 'Hội cây' });
  backend.on(getDuskLeafThread, { dataArray: [full] });
  await renderScreen(<CommunityPage />);
  // The first target is an element and the others are button names. Each visit ends with goBack,
  // so the next press finds the page in front again.
  for (const target of [screen.getByText('Bài 1'), 'Người hóng', 'Hội cây', 'Cây xanh'] as const) {
    await press(target);
    await goBack();
  }
  // The group entry appears twice because the card's group and the one in the group list share the
  // id 3.
  expect(openedScreens()).toEqual([
    ['ThreadDetail', { id: 1 }],
    ['MembersOfThread', { threadId: 1 }],
    ['GroupDetail', { groupId: 3 }],
    ['GroupDetail', { groupId: 3 }],
  ]);
});
