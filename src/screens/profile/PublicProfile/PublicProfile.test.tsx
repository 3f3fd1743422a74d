/*
 * Runs the public profile screen against a fake backend and a fake socket. The signed-in user has
 * id 1 and looks at Lan, id 7, unless a test changes the record. `backend.on` sets the answer to
 * coming requests, while `lastCall(...).reply` settles a pending one, so a test can check what the
 * screen shows in between.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import type { PublicProfile as Profile, RatingMessageItem } from '@/models/PublicProfile';
import { blockInteractApi, getBlockingUsersApi } from '@/services/block/blockApis';
import { followInteractApi, getFollowingApi } from '@/services/follow/followApis';
import { getSellingProductOfSellerApi } from '@/services/product/productApis';
import { getDetailPublicProfileApi, getRatingListApi } from '@/services/profile/publicProfileApis';
import {
  backend,
  getState,
  openedScreens,
  perform,
  press,
  productPage,
  renderScreen,
  scrollToEnd,
  setState,
  toasts,
  wait,
} from '@/testing';
import { fakeSocket } from '@/testing/socket';

import { PublicProfile } from './PublicProfile';

const PROFILE = getDetailPublicProfileApi;
const HEIGHT_PX = 180;

/**
 * The number of followers is a string, yet a follow must turn '3' into 4 and not into '31'.
 */
const lan: Profile = { id: 7, fullname: 'Lan', numberOfFollowers: '3', feedbackRate: 80, lastOnline: 'Hôm qua' };

/**
 * `last` says whether another page follows; `offset` is the count of entries before this one.
 */
const blockedPage = (ids: number[], offset: number, last: boolean) => ({
  dataArray: ids.map(blockUserId => ({ blockUserId, fullname: '', avatar: '', areaText: '' })),
  pageable: { limit: 20, offset, last },
});

/**
 * No native layout happens in a test, so the event is sent by hand. `fireEvent` looks for the
 * handler on the heading and then on its ancestors.
 */
const measure = () =>
  perform(() =>
    fireEvent(screen.getByRole('header', { name: 'Lan' }), 'layout', {
      nativeEvent: { layout: { height: HEIGHT_PX } },
    }),
  );

/**
 * The heading has to be rendered before `measure` can find it by the name 'Lan', so `fields` must
 * leave `fullname` alone. The route's '7' is a string although the record's id is a number.
 */
async function show(fields: Partial<Profile> = {}, params: { initTabRouteName?: 'ProductListTab' } = {}) {
  setState({ MyProfile: { userProfile: { ...getState().MyProfile.userProfile, id: 1 } } });
  backend.on(PROFILE, { data: { ...lan, ...fields } });
  await renderScreen(<PublicProfile />, { name: 'PublicProfile', params: { userId: '7', ...params } });
  await measure();
}

/**
 * Anchored at both ends, so that a count of 3 does not match 13.
 */
const followers = (count: number) => screen.getByText(new RegExp(`^${count} quan tâm • 80% phản hồi$`));

test('a follow shows at once, and is taken back with a message when it fails', async () => {
  await show();
  await press('Quan tâm');
  // The request is still pending: 3 followers plus the user make 4.
  expect(followers(4)).toBeOnTheScreen();
  await backend.lastCall(followInteractApi).reply();

  await press('Bỏ quan tâm');
  expect(followers(3)).toBeOnTheScreen();
  // The backend still lists person 7 as followed, which agrees with the count going back from 3 to
  // 4 after the failure.
  backend.on(getFollowingApi, {
    dataArray: [{ followUserId: 7, fullname: '', avatar: '', areaText: '' }],
    pageable: { limit: 100, offset: 0, last: true },
  });
  await backend.lastCall(followInteractApi).reply(new ApiError(601, 'Lỗi internet'));
  expect(followers(4)).toBeOnTheScreen();
  expect(toasts()).toEqual(['Lỗi internet']);
});

test("one's own profile has no buttons to follow or report", async () => {
  // The id equals that of the signed-in user set in `show`.
  await show({ id: 1 });
  expect(screen.queryByText('Quan tâm')).toBeNull();
  expect(screen.queryByText('Báo cáo')).toBeNull();
});

test('only a presence event that names this person marks them online', async () => {
  await fakeSocket.open();
  await show();
  // The event is about person 8, so Lan's last visit stays on the screen.
  await fakeSocket.receive('ONLINE_STATUS', { userId: 8 });
  expect(screen.getByText('Hôm qua')).toBeOnTheScreen();
  await fakeSocket.receive('ONLINE_STATUS', { userId: 7 });
  expect(screen.getByText('Đang hoạt động')).toBeOnTheScreen();
});

test('a person on a later page of the blocked users can only be unblocked', async () => {
  await show();
  // Not the last page, so the next one is requested, and until it arrives person 7 does not count
  // as blocked.
  await backend.lastCall(getBlockingUsersApi).reply(blockedPage([2, 3], 0, false));
  expect(screen.getByRole('button', { name: 'Báo cáo' })).toBeEnabled();
  await backend.lastCall(getBlockingUsersApi).reply(blockedPage([7], 2, true));
  expect(screen.getByRole('button', { name: 'Báo cáo' })).toBeDisabled();
  expect(screen.getByRole('button', { name: 'Quan tâm' })).toBeDisabled();

  // A read of the list would still name person 7, and yet the buttons have to be enabled once the
  // unblock has been answered.
  backend.on(getBlockingUsersApi, blockedPage([7], 0, true));
  await press('Bỏ chặn');
  await backend.lastCall(blockInteractApi).reply();
  expect(backend.lastCall(blockInteractApi).body).toEqual({ blockUserId: 7 });
  expect(screen.getByRole('button', { name: 'Báo cáo' })).toBeEnabled();
  expect(screen.queryByText('Bỏ chặn')).toBeNull();
});

test('a failed load can be repeated, and a deleted account is named as such', async () => {
  backend.on(PROFILE, new ApiError(601, 'Lỗi internet'));
  // Rendered without `show`, because `measure` would fail: no heading with the name appears after
  // a failed load.
  await renderScreen(<PublicProfile />, { name: 'PublicProfile', params: { userId: 7 } });
  // Set before the press, so that the repeated load gets the 404 instead of the network error.
  backend.on(PROFILE, new ApiError(404, 'Không có'));
  await press('Tải lại');
  expect(screen.getByText('Không tìm thấy người dùng')).toBeOnTheScreen();
  expect(screen.queryByText('Báo cáo')).toBeNull();
});

test('opens the items a second after the profile, and folds the facts', async () => {
  backend.on(getSellingProductOfSellerApi, productPage([1, 2], { last: true }));
  await show({ numberOfSelling: 60, numberOfSold: 45 }, { initTabRouteName: 'ProductListTab' });
  await wait(900);
  expect(screen.getByRole('tab', { name: 'Thông tin' })).toBeSelected();
  // Together with the 900 ms above this makes 1600, well past the second after which the tab
  // changes.
  await wait(700);
  // 60 selling and 45 sold make 105, which the tab caps at 99+.
  expect(screen.getByRole('tab', { name: 'Mặt hàng (99+)' })).toBeSelected();
  expect(screen.getByText('Món 1')).toBeOnTheScreen();
  expect(screen.queryByText('Báo cáo')).toBeNull();

  await press('Thông tin');
  expect(screen.getByText('Báo cáo')).toBeOnTheScreen();
});

test('a failed page of items gives way to the first page again', async () => {
  await show();
  await press(/^Mặt hàng/);
  await backend.lastCall(getSellingProductOfSellerApi).reply(productPage([1, 2, 3]));
  await scrollToEnd();
  // The offset is the number of items loaded so far, 3, and not a page number.
  expect(backend.lastCall(getSellingProductOfSellerApi).query).toEqual({ userId: '7', limit: 10, offset: 3 });
  await backend.lastCall(getSellingProductOfSellerApi).reply(new ApiError(500, 'Lỗi'));
  await press('Tải lại');
  // An empty first page has to clear the three items loaded before, or the text below would not
  // appear.
  await backend.lastCall(getSellingProductOfSellerApi).reply(productPage([], { last: true }));
  expect(screen.getByText('Chưa có mặt hàng nào.')).toBeOnTheScreen();
});

test('lists every rating of the same rater, who opens as a new profile', async () => {
  // `id` belongs to the rater, so both ratings below share it and it cannot tell them apart on its
  // own.
  const rating: RatingMessageItem = { id: 9, fullname: 'Minh', createdAt: '2021-03-05T05:00:00Z', isBuyer: true };
  await show({ numberOfRatingMessage: 2 });
  await press('Đánh giá (2)');
  await backend.lastCall(getRatingListApi).reply({
    dataArray: [
      { ...rating, message: 'Đúng hẹn' },
      { ...rating, createdAt: '2021-02-01T05:00:00Z', isBuyer: false, message: 'Dễ thương' },
    ],
    pageable: { limit: 10, offset: 0, last: true },
  });
  // 05:00 UTC falls on 5 March in Vietnam too, so the date does not hinge on the conversion.
  expect(screen.getByText('05 . 03 . 2021')).toBeOnTheScreen();
  expect(screen.getByText('Mua')).toBeOnTheScreen();
  expect(screen.getByText('Bán')).toBeOnTheScreen();
  await press(screen.getAllByRole('button', { name: 'Minh' })[0]!);
  expect(openedScreens()).toEqual([['PublicProfile', { userId: 9 }]]);
});

test('the facts come from the record, and absent ones read as none', async () => {
  const locales = [{ shortName: 'Quận 1', verifications: 3 }, { shortName: 'Quận 3' }];
  await show({ locales, verifyId: 'PROCESSING', numberOfSold: 1001 });
  // `getByText` throws on a second match, so each text must occur exactly once. The first two come
  // from the two locales, and 1001 sold is shortened to 1.0k.
  for (const text of ['Đã xác thực 3 lần', 'Chưa xác thực', 'Đang xác minh giấy tờ', '1.0k', '0']) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
  expect(screen.queryByText('Danh hiệu đạt được')).toBeNull();
  expect(screen.getAllByText('Chưa có đánh giá')).toHaveLength(1);
});
