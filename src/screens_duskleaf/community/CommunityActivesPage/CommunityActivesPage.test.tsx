/*
 * Tests both tabs of the page through their requests to a fake backend. A prepared store state
 * supplies the district that the threads depend on, and each test sets the backend's answers
 * before it renders.
 */
import { screen } from '@testing-library/react-native';

import { getMyCommentApi, getMyThreadApi } from '@/services/forum/forumApis';
import { backend, openedScreens, perform, press, renderScreen, type StatePatch, toasts } from '@/testing';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { CommunityActivesPage } from './CommunityActivesPage';

/**
 * The coordinates come back in the query expected below.
 */
const home = { id: 12, shortName: 'Bình Thạnh', lat: 10.8, lng: 106.7, isCurrent: true };
const state: StatePatch = { MyProfile: { locales: [home], usingLocaleMode: 'SAVED_LOCALE' } };

test('the own threads reload when one is posted or deleted elsewhere', async () => {
  backend.on(getMyThreadApi, { dataArray: [{ id: 1, isZrk: true, description: 'Lạc mèo' }] });
  await renderScreen(<CommunityActivesPage />, { state });
  // The coordinates are those of the district, the limit is the list's page size, and offset 0
  // marks the first page.
  expect(backend.lastCall(getMyThreadApi).query).toEqual({ lat: 10.8, lng: 106.7, limit: 10, offset: 0 });
  await press(screen.getByText('Lạc mèo'));
  expect(openedScreens('navigate')).toEqual([['ThreadDetail', { id: 1 }]]);

  // The answer must change before the event is emitted, as the refresh asks the backend at once.
  backend.on(getMyThreadApi, { dataArray: [] });
  await perform(() => emitter.emit(AppEvents.THREAD_DELETE));
  expect(screen.queryByText('Lạc mèo')).toBeNull();
});

test('a user without threads is sent to the sister app', async () => {
  backend.on(getMyThreadApi, { dataArray: [] });
  await renderScreen(<CommunityActivesPage />, { state });
  await press('Đăng tin');
  // The app can't be opened in the test, so the press ends in the toast.
  expect(toasts()).toEqual(['Vui lòng tải ứng dụng Tolvo để sử dụng tính năng này']);
});

test('nothing is requested without a district', async () => {
  // An empty list of locales leaves the page without coordinates.
  await renderScreen(<CommunityActivesPage />, { state: { MyProfile: { locales: [] } } });
  expect(backend.calls(getMyThreadApi)).toEqual([]);
});

test('the comments load with their tab, and a press on a mention opens the thread too', async () => {
  backend.on(getMyThreadApi, { dataArray: [] });
  backend.on(getMyCommentApi, { dataArray: [{ id: 5, threadId: 1, comment: '@[Cú đêm](44) đúng rồi' }] });
  await renderScreen(<CommunityActivesPage />, { state });
  // The second tab must not load until the user opens it.
  expect(backend.calls(getMyCommentApi)).toEqual([]);

  await press('Bình luận của tôi');
  // The mention markup is shown as a plain name. Pressing it opens the thread once, not a profile.
  await press(screen.getByText('Cú đêm'));
  expect(openedScreens()).toEqual([['ThreadDetail', { id: 1 }]]);
});
