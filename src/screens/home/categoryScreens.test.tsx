/*
 * Tests the two category screens against mocked services and the real store: editing favourites,
 * and picking a category to search. Each test fills the store, opens a screen, taps by visible
 * label, then checks the requests, the store, the messages and the route. The deferred promises
 * let a test settle a response after the user has tapped something or left.
 */
import { screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';

import { sendFavoriteCategoriesService } from '@/services/category/categoryServices';
import { getUserStatusService } from '@/services/profile/profileServices';
import { CategoryListSuccessAction } from '@/state/CategoryList/actions';
import { ProfileStatusSuccessAction } from '@/state/MyProfile/actions';
import {
  alerts,
  currentRoute,
  deferred,
  dispatch,
  getState,
  navigate,
  openedScreens,
  press,
  renderScreen,
  toasts,
  wait,
} from '@/testing';
import { emitter } from '@/utils/emitter';

import { EditCateHome } from './EditCateHome/EditCateHome';
import { FollowCate } from './FollowCate/FollowCate';

jest.mock('@/services/category/categoryServices');
jest.mock('@/services/profile/profileServices');

const send = jest.mocked(sendFavoriteCategoriesService);
const getStatus = jest.mocked(getUserStatusService);
const feedReloads = jest.fn();
// Registered once for the whole file and never removed, so it counts the reload events of
// whichever test is running.
emitter.on('MY_FAVOURITE_CATE_CHANGED', feedReloads);

/**
 * Called without ids it gives a 200 response with no list in it, which one test uses as a failed
 * save.
 */
const liking = (likeCateIds?: number[]) => ({ responseCode: 200, data: { likeCateIds } });
/**
 * Gives the labels in screen order, not in the order of the saved ids.
 */
const chosen = () => screen.queryAllByRole('checkbox', { checked: true }).map(cell => cell.props.accessibilityLabel);

/**
 * Waits for each press before making the next, so later taps see the state left by earlier ones.
 */
async function pressAll(...names: string[]) {
  for (const name of names) {
    await press(name);
  }
}

/**
 * Leaving out the ids leaves the store without favourites, as when the profile has never loaded.
 * An empty array is truthy and would count as loaded.
 */
async function open(element: ReactElement, likeCateIds?: number[]) {
  if (likeCateIds) {
    dispatch(ProfileStatusSuccessAction({ likeCateIds }));
  }
  await renderScreen(element);
}

// By default the status request fails, so favourites come from the store unless a test overrides
// it. A save echoes the category ids it was sent, as a successful backend would.
beforeEach(() => {
  getStatus.mockRejectedValue({ status: 601 });
  send.mockImplementation(async ({ category }) => liking(category));
  dispatch(
    CategoryListSuccessAction([
      { id: 1, name: 'Điện thoại' },
      { id: 3, name: 'Thời trang' },
      { id: 5, name: 'Thiết bị IT' },
    ]),
  );
});

describe('EditCateHome', () => {
  test.each([
    ['adds to the favourites in their order, without deleted categories', ['Thiết bị IT'], [3, 1, 5]],
    ['may be left without any', ['Thời trang', 'Điện thoại'], []],
  ])('%s', async (_, taps, category) => {
    // The response replaces the stored [5]. Id 99 is not in the category list, so it is neither
    // shown nor sent back. Adding 5 to the remaining [3, 1] gives [3, 1, 5], which keeps the saved
    // order, while unticking both leaves [].
    getStatus.mockResolvedValue(liking([3, 99, 1]));
    await open(<EditCateHome />, [5]);
    expect(chosen()).toEqual(['Điện thoại', 'Thời trang']);

    await pressAll(...taps, 'Lưu thay đổi');
    expect(send.mock.calls).toEqual([[{ category }]]);
    expect(getState().MyProfile).toMatchObject({ likeCateIds: category, locales: [] });
    expect(feedReloads).toHaveBeenCalledTimes(1);
    expect(currentRoute().name).toBe('MainTabbar');
  });

  // The store starts with [1] and the tap adds 5. The response with [3] comes after that tap, so
  // it must not replace what the user has chosen.
  test('a late response does not change the selection after a tap', async () => {
    const call = deferred<ReturnType<typeof liking>>();
    getStatus.mockReturnValue(call.promise);
    await open(<EditCateHome />, [1]);
    await press('Thiết bị IT');
    await call.resolve(liking([3]));
    expect(chosen()).toEqual(['Điện thoại', 'Thiết bị IT']);
  });

  // A 200 response without a list counts as a failure too. In both cases the ticks stay at 1 and 3
  // for another attempt, while the store keeps the saved [1] and no feed reload is announced.
  test.each([
    ['fails', () => Promise.reject({ status: 500 })],
    ['returns no list', async () => liking()],
  ])('a save that %s shows an alert and keeps the selection', async (_, respond) => {
    send.mockImplementationOnce(respond);
    await open(<EditCateHome />, [1]);
    await pressAll('Thời trang', 'Lưu thay đổi');

    expect(alerts().map(([title]) => title)).toEqual(['Có lỗi xảy ra vui lòng thử lại.']);
    expect(chosen()).toEqual(['Điện thoại', 'Thời trang']);
    expect(getState().MyProfile.likeCateIds).toEqual([1]);
    expect(feedReloads).not.toHaveBeenCalled();
  });

  // Sending just the tapped [5] would erase favourites the screen has never seen, so the first
  // save only alerts. Once the status request works, the second save merges the fetched [3] with
  // the tap and sends [3, 5].
  test('favourites that never loaded are not wiped', async () => {
    await open(<EditCateHome />);
    await pressAll('Thiết bị IT', 'Lưu thay đổi');
    expect(send).not.toHaveBeenCalled();
    expect(alerts()).toHaveLength(1);

    getStatus.mockResolvedValue(liking([3]));
    await press('Lưu thay đổi');
    expect(send.mock.calls).toEqual([[{ category: [3, 5] }]]);
  });

  // The second save press falls while the first request is pending and sends nothing. The response
  // arrives on another screen, where it must still trigger the feed reload but not navigate away
  // from FollowCate.
  test('a slow save is sent once, and still applies after the user has left', async () => {
    const call = deferred<ReturnType<typeof liking>>();
    send.mockReturnValue(call.promise);
    await open(<EditCateHome />, [1]);
    await pressAll('Thời trang', 'Lưu thay đổi', 'Lưu thay đổi', 'Quay lại');
    await navigate('FollowCate');
    await call.resolve(liking([1, 3]));

    expect(send).toHaveBeenCalledTimes(1);
    expect(feedReloads).toHaveBeenCalledTimes(1);
    expect(currentRoute().name).toBe('FollowCate');
  });

  // After leaving, an alert would lack context, so a toast names what failed and adds the server's
  // message. On reopening, the unsaved choice of 1 and 3 is shown although the store was given
  // only [1].
  test('a save that fails after the user has left is named, and the choice is there again', async () => {
    const call = deferred<ReturnType<typeof liking>>();
    send.mockReturnValueOnce(call.promise);
    dispatch(ProfileStatusSuccessAction({ likeCateIds: [1] }));
    await renderScreen(<EditCateHome />, { name: 'EditCateHome' });
    await pressAll('Thời trang', 'Lưu thay đổi', 'Quay lại');
    await call.reject({ status: 500, message: 'Máy chủ gặp sự cố' });
    expect([alerts(), toasts()]).toEqual([[], ['Lưu loại mặt hàng yêu thích thất bại. Máy chủ gặp sự cố']]);

    await navigate('EditCateHome');
    await wait(500);
    expect(chosen()).toEqual(['Điện thoại', 'Thời trang']);
  });
});

// Both categories are pressed together, and only the first, with id 3, counts. After 300 ms the
// screen has closed but no search is open; the search follows within the next 100 ms.
test('FollowCate closes, then opens the search of the category that was tapped first', async () => {
  await open(<FollowCate />);
  await press(['Thời trang', 'Điện thoại'], { waitMs: 300 });
  expect(currentRoute().name).toBe('MainTabbar');
  expect(openedScreens()).toEqual([]);

  await wait(100);
  expect(openedScreens()).toEqual([['SearchResults', { comeFrom: 'SEARCH', categoryId: 3 }]]);
});
