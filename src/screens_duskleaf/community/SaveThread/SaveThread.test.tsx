/*
 * Checks what happens to saved threads when the viewer unsaves, deletes, votes on or blocks them.
 * Ordinary and anonymous threads are tried apart, because an ordinary one changes its bookmark at
 * once and an anonymous one waits for the response.
 */
import { screen } from '@testing-library/react-native';

import {
  blockAnonymousThreadApi,
  deleteAThreadApi,
  getSaveThread,
  saveUnSaveThreadApi,
  upVoteThreadApi,
} from '@/services/forum/forumApis';
import {
  alerts,
  backend,
  getState,
  press,
  pullToRefresh,
  renderScreen,
  scrollToEnd,
  toasts,
  waitForSheet,
} from '@/testing';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { SaveThread } from './SaveThread';

const ME = 7;
/**
 * Adds the viewer's id to the profile already in the state, so that a thread can be recognised as
 * their own.
 */
const open = () =>
  renderScreen(<SaveThread />, {
    state: { MyProfile: { userProfile: { ...getState().MyProfile.userProfile, id: ME } } },
  });
/**
 * It has no isSaved, as in a real response, so the screen itself must mark it as saved.
 */
const ordinary = { id: 1, userId: 20, fullname: 'Thu Hà' };

/**
 * Reads the bookmarks in the order of the rows: "Bỏ lưu" is on a saved thread, "Lưu" on an unsaved
 * one. With no rows it gives an empty array and doesn't throw.
 */
const bookmarks = () =>
  screen.queryAllByRole('button', { name: /^(Lưu|Bỏ lưu)$/ }).map(({ props }) => props.accessibilityLabel);

test('an unsaved thread stays until the next refresh, and a failed save takes the mark back', async () => {
  const pageable = { limit: 10, offset: 0, last: false };
  backend.on(getSaveThread, { dataArray: [ordinary, { ...ordinary, id: 2 }], pageable });
  await open();
  expect(bookmarks()).toEqual(['Bỏ lưu', 'Bỏ lưu']);

  backend.on(saveUnSaveThreadApi, { data: { saveThreadNumber: 1 } });
  await press(screen.getAllByRole('button', { name: 'Bỏ lưu' })[0]!);
  expect(bookmarks()).toEqual(['Lưu', 'Bỏ lưu']);
  backend.on(getSaveThread, { dataArray: [] });
  await scrollToEnd();
  // Two rows are on screen, but one is no longer saved, so the server has just one before the next
  // page. An offset of 2 would skip a thread.
  expect(backend.lastCall(getSaveThread).query).toMatchObject({ offset: 1 });

  backend.on(saveUnSaveThreadApi, { responseCode: 500 });
  // The first row now says "Lưu", so this name finds the second. Its save fails, and the mark must
  // come back with one alert.
  await press('Bỏ lưu');
  expect(bookmarks()).toEqual(['Lưu', 'Bỏ lưu']);
  expect(alerts()).toHaveLength(1);

  backend.on(getSaveThread, { dataArray: [{ ...ordinary, id: 2 }] });
  await pullToRefresh();
  // The refresh is what finally drops the unsaved thread.
  expect(bookmarks()).toEqual(['Bỏ lưu']);
});

test('the viewer deletes an own thread from its menu', async () => {
  // The id comes as the string '7' while the profile holds the number 7, and the thread must still
  // count as the viewer's own.
  backend.on(getSaveThread, { dataArray: [{ ...ordinary, userId: String(ME) as never }] });
  await open();
  await press('Tuỳ chọn');
  await waitForSheet();

  await press('Xoá bài viết');
  await backend.lastCall(deleteAThreadApi).reply({ responseCode: 403, responseText: 'Không được phép' });
  // The toast is a general one and leaves out the server's text. The menu stays open, so the next
  // press needs no new opening.
  expect(toasts()).toEqual(['Xảy ra lỗi vui lòng thử lại']);

  backend.on(getSaveThread, { dataArray: [] });
  await press('Xoá bài viết');
  await backend.lastCall(deleteAThreadApi).reply();
  // Nothing here pulls to refresh: the deletion itself makes the list load again, and it comes
  // back empty.
  await screen.findByText('Bạn chưa lưu bài viết nào');
});

test('an anonymous thread changes its vote and its bookmark only after the response', async () => {
  backend.on(getSaveThread, { dataArray: [{ id: 3, isZrk: true, votes: 4, areaText: 'Phú Nhuận', distance: 2.3 }] });
  await open();
  // The distance is shown as a rounded upper bound, so 2.3 gives "< 3km".
  expect(screen.getByText('< 3km')).toBeOnTheScreen();

  await press('Bình chọn lên');
  // Still 4 while the request is pending. Afterwards the server's 9 is shown, not 4 plus one.
  expect(screen.getByText('4')).toBeOnTheScreen();
  await backend.lastCall(upVoteThreadApi).reply({ data: { votes: 9, vote: 'UP' } });
  expect(screen.getByText('9')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Bỏ bình chọn lên' })).toBeOnTheScreen();

  await press('Bỏ lưu');
  expect(screen.getByRole('button', { name: 'Bỏ lưu' })).toBeBusy();
  await backend.lastCall(saveUnSaveThreadApi).reply({ data: { saveThreadNumber: 0 } });
  expect(screen.getByRole('button', { name: 'Lưu' })).not.toBeBusy();
});

test('lists hear of a blocked thread whose screen has closed meanwhile', async () => {
  const onBlocked = jest.fn();
  emitter.on(AppEvents.BLOCK_THREAD_LIST_NEED_RELOAD, onBlocked);
  backend.on(getSaveThread, { dataArray: [{ id: 3, isZrk: true }] });
  await open();
  await press('Tuỳ chọn');
  await waitForSheet();
  await press('Chặn bài viết từ người dùng này', { waitMs: 1000 });
  // The screen goes away before the response, so the event must be sent without it.
  screen.unmount();
  await backend.lastCall(blockAnonymousThreadApi).reply();
  expect(onBlocked).toHaveBeenCalledTimes(1);
});
