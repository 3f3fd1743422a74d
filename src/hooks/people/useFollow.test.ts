/*
 * Drives the follow button and the refresh of the follow list against a fake backend, starting
 * each test from the same stored values. The tests answer the list page by page, or set the
 * answers up beforehand, and then look at what the store or the button holds.
 */
import { renderHook } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { followInteractApi, getFollowingApi } from '@/services/follow/followApis';
import { LoginSuccessAction } from '@/state/Login/actions';
import { backend, dispatch, getState, perform, Providers, setState } from '@/testing';

import { refreshFollows, useFollow } from './useFollow';

const stored = () => getState().Toggles.follow;
const mount = (userId: number) => renderHook(() => useFollow(userId), { wrapper: Providers }).result;

const followingPage = (ids: number[], last = true) => ({
  dataArray: ids.map(followUserId => ({ followUserId, fullname: '', avatar: '', areaText: '' })),
  pageable: { offset: 0, limit: 2, last },
});
/**
 * Answers the latest list request, so each call must come after its page has been asked for.
 */
const reply = (response: ReturnType<typeof followingPage> | ApiError) =>
  backend.lastCall(getFollowingApi).reply(response);

const follow = { 1: true, 2: false };

beforeEach(() => setState({ Toggles: { follow } }));

test("the backend's pages replace the stored values, except one that the user changed meanwhile", async () => {
  const card = mount(9);
  await perform(refreshFollows);
  await reply(followingPage([2, 3], false));
  backend.on(followInteractApi, {});
  await perform(() => card.current.toggle());
  await reply(followingPage([4]));

  expect(backend.calls(getFollowingApi).map(({ query }) => query.offset)).toEqual([0, 2]);
  // No page lists 1, so the refresh sets it to undefined, which `toEqual` treats like a missing
  // key. 2 turns from false to true, and 9 stays because the user pressed it between the pages.
  expect(stored()).toEqual({ 2: true, 3: true, 4: true, 9: true });
});

test.each([
  ['fails', () => reply(new ApiError(500)), follow],
  ['repeats a page', () => reply(followingPage([3], false)), follow],
  [
    'belongs to the previous user',
    () => {
      // The new login leaves no stored follows, and the late page with user 4 must not add any.
      dispatch(LoginSuccessAction({ token: 'another' }));
      return reply(followingPage([4]));
    },
    {},
  ],
])('the list is dropped when it %s', async (_, finish, left) => {
  await perform(refreshFollows);
  await reply(followingPage([3], false));
  await finish();

  // A repeated page ends the loading although it says that more pages follow.
  expect(backend.calls(getFollowingApi)).toHaveLength(2);
  expect(stored()).toEqual(left);
});

test('a follow whose response was lost shows what the backend did', async () => {
  const card = mount(9);
  backend.on(followInteractApi, new ApiError(601));
  backend.on(getFollowingApi, followingPage([9]));
  await perform(() => card.current.toggle());
  // The follow call itself failed, so the value can come only from the list, which names user 9.
  expect(card.current.followed).toBe(true);
});
