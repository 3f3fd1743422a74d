/*
 * Tests the followers screen against a stubbed backend whose replies are held back until a test
 * gives them. What a test expects before a reply therefore shows changes made at once, and what it
 * expects afterwards shows how the screen settles. The opening helper answers the first request of
 * each list, so the tests that use it begin with two followers and one followed person. Call order
 * matters, because a reply goes to the last call of an API unless a test picks a call out of the
 * list.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import {
  type Follower,
  followInteractApi,
  getFollowerApi,
  getFollowingApi,
  removeFollowerUserApi,
} from '@/services/follow/followApis';
import { getUserProfileApi } from '@/services/profile/profileApis';
import { initState } from '@/state/MyProfile/reducer';
import {
  backend,
  getState,
  openedScreens,
  press,
  renderScreen,
  scrollToEnd,
  startWatchers,
  toasts,
  wait,
  waitForSheet,
} from '@/testing';

import { Followers } from './Followers';

const person = (id: number) => ({ fullname: `Người ${id}`, avatar: '', areaText: 'Quận 1' });
/**
 * With '0' the row offers to follow the person, and with '1' it offers to unfollow them.
 */
const follower = (userId: number, isFollow: Follower['isFollow']): Follower => ({
  userId,
  isFollow,
  ...person(userId),
});
/**
 * Rows of the second tab name the person by `followUserId`, where follower rows use `userId`.
 */
const followed = (followUserId: number) => ({ followUserId, ...person(followUserId) });
/**
 * `last: false` tells a list that more pages exist, so reaching its end may ask for another one.
 */
const pageable = { limit: 10, offset: 0, last: false };
const PROFILE_DEBOUNCE_MS = 800;
const SHEET_CLOSING_MS = 1000;

/**
 * Watchers start before the render because the screen dispatches its first requests as it mounts.
 * The counts in the profile agree with the rows: followers 2 and 3, and person 3 as the one
 * followed.
 */
async function open(params?: { screen: 'FollowingTab' }) {
  startWatchers();
  const userProfile = { ...initState.userProfile, id: 1, numberOfFollowers: 2, numberOfFollowing: '1' };
  await renderScreen(<Followers />, { name: 'Followers', params, state: { MyProfile: { userProfile } } });
  await backend.lastCall(getFollowerApi).reply({ dataArray: [follower(2, '0'), follower(3, '1')], pageable });
  await backend.lastCall(getFollowingApi).reply({ dataArray: [followed(3)], pageable });
}

test('a follow shows at once in both tabs and in the counts', async () => {
  await open();
  await press('Bỏ quan tâm Người 3');
  await press('Quan tâm Người 2');
  // Neither request gets a reply in this test, so every later expectation rests on the immediate
  // changes alone. The count goes from 1 to 0 and back to 1.
  expect(backend.calls(followInteractApi).map(({ body }) => body.followUserId)).toEqual([3, 2]);
  expect(screen.getByText('Bạn quan tâm (1)')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Bỏ quan tâm Người 2' })).toBeOnTheScreen();

  await press('Bạn quan tâm (1)');
  // An unfollowed person keeps their row in this tab, which now offers to follow them again. That
  // takes the count from 1 to 2.
  await press('Quan tâm Người 3');
  expect(screen.getByText('Bạn quan tâm (2)')).toBeOnTheScreen();
  await press(screen.getByText('Người 3'));
  expect(openedScreens().at(-1)).toEqual(['PublicProfile', { userId: 3 }]);
});

test('the next page skips nobody after an unfollow', async () => {
  await open({ screen: 'FollowingTab' });
  await press('Bỏ quan tâm Người 3');
  await scrollToEnd();
  // The list subtracts its unfollowed rows from the stored offset: with one row loaded and then
  // unfollowed, 1 - 1 = 0.
  expect(backend.lastCall(getFollowingApi).query).toEqual({ limit: 10, offset: 0 });
});

// A follow can fail in two ways: with an error, or with a reply that carries a refusing response
// code. Both must lead to a toast and a reload.
test.each([new ApiError(601, 'Mất mạng'), { responseCode: 403, responseText: 'Không được' }])(
  'a follow that fails is told, and the true rows come back',
  async reply => {
    await open();
    await press('Quan tâm Người 2');
    await backend.lastCall(followInteractApi).reply(reply);
    expect(toasts()).toEqual([reply instanceof ApiError ? 'Mất mạng' : 'Không được']);
    // The failure makes the screen request its lists again, and this reply puts back the row that
    // had changed too early.
    await backend.lastCall(getFollowerApi).reply({ dataArray: [follower(2, '0')], pageable });
    expect(screen.getByRole('button', { name: 'Quan tâm Người 2' })).toBeOnTheScreen();
    expect(getState().Toggles.follow[2]).toBe(false);
    // The profile is reloaded to correct the counts, but its request is sent only after the
    // debounce.
    await wait(PROFILE_DEBOUNCE_MS);
    expect(backend.calls(getUserProfileApi)).toHaveLength(1);
  },
);

test('a removal and a follow that fail are told although others follow them', async () => {
  await open();
  const remove = async (name: string) => {
    await press(`Hành động với ${name}`);
    await waitForSheet();
    // The confirmation can be pressed once the sheet has closed, hence the wait.
    await press('Xóa người theo dõi', { waitMs: SHEET_CLOSING_MS });
    await press('Đồng ý');
  };
  await remove('Người 2');
  await remove('Người 3');
  // Both removals are still pending here. They are picked out by position so that the first can
  // fail and the second succeed.
  const [first, second] = backend.calls(removeFollowerUserApi);
  await first!.reply(new ApiError(500, 'Máy chủ bận'));
  // The reloaded list still holds person 3, whose removal has no reply yet. The success that
  // follows must leave that row out.
  await backend.lastCall(getFollowerApi).reply({ dataArray: [follower(2, '0'), follower(3, '1')], pageable });
  await second!.reply();
  expect(toasts()).toEqual(['Máy chủ bận']);
  expect(screen.getByText('Người 2')).toBeOnTheScreen();
  expect(screen.queryByText('Người 3')).toBeNull();

  await press('Quan tâm Người 2');
  await press('Bạn quan tâm (2)');
  await press('Bỏ quan tâm Người 3');
  // The follow fails although a later unfollow was already sent, and its message must still appear
  // after the earlier one.
  const [follow, unfollow] = backend.calls(followInteractApi);
  await follow!.reply({ responseCode: 403, responseText: 'Không được' });
  await unfollow!.reply();
  expect(toasts()).toEqual(['Máy chủ bận', 'Không được']);
});

test('a follower is removed after a confirmation', async () => {
  await open();
  await press('Hành động với Người 2');
  await waitForSheet();
  await press('Xóa người theo dõi', { waitMs: SHEET_CLOSING_MS });
  await press('Đồng ý');
  expect(screen.queryByText('Người 2')).toBeNull();
  // The title drops from 2 to 1 before the backend has answered.
  expect(screen.getByText('Quan tâm bạn (1)')).toBeOnTheScreen();
  expect(backend.lastCall(removeFollowerUserApi).body).toEqual({ followUserId: 2 });

  await backend.lastCall(removeFollowerUserApi).reply();
  await wait(PROFILE_DEBOUNCE_MS);
  expect(backend.calls(getUserProfileApi)).toHaveLength(1);
});

test('a list that fails can be loaded again', async () => {
  startWatchers();
  // No profile is given here. The failed follower list replaces both tabs with the error view,
  // although the other list loads.
  await renderScreen(<Followers />, { name: 'Followers' });
  await backend.lastCall(getFollowerApi).reply(new ApiError(601));
  await backend.lastCall(getFollowingApi).reply({ dataArray: [followed(3)], pageable });
  await press('Tải lại');
  await backend.lastCall(getFollowerApi).reply({ dataArray: [], pageable });
  expect(screen.getByText('DANH SÁCH TRỐNG')).toBeOnTheScreen();

  // An empty list must not ask for a next page, even though `last` is false. The two calls are the
  // failed one and the retry.
  await scrollToEnd();
  expect(backend.calls(getFollowerApi)).toHaveLength(2);
});
