/*
 * Lets a guest comment on an item, reply and delete the reply, and then leads the guest to the
 * app's rating popup. Both the comments and the popup are covered by another screen for a moment,
 * to check that they still work after the return. Screens without a short path of taps are opened
 * through NavigationServices, inside act so that React finishes rendering first.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { NavigationServices } from '@/utils/NavigationServices';

import { backend, enterAsGuest, eventually, press, see, seeNo, typeText } from '../harness';
import { storeReview } from '../native/storeReview';

/** Opens another screen above this one, as a tapped banner does, and comes back. */
async function lookAtNotifications() {
  act(() => NavigationServices.navigate('NotificationList'));
  await see('Đọc tất cả');
  act(() => NavigationServices.goBack());
}

test('a guest comments on an item, replies, deletes, and rates the app', async () => {
  const { items, itemComments } = backend.db;
  // Needs an item that is on sale and has no comments yet, as the walk first expects the empty
  // text and then presses a reply button that must belong to its own comment.
  const item = items.find(
    ({ id, statusId }) => statusId === PRODUCT_STATUS.DANG_BAN && !itemComments.some(({ itemId }) => itemId === id),
  )!;
  await enterAsGuest();
  act(() => NavigationServices.navigate('ProductDetail', { productId: item.id }));
  await press('Chạm để viết bình luận');
  await see('Chưa có bình luận nào!');

  await typeText('Viết bình luận của bạn', 'Còn không bạn?');
  await press('Gửi bình luận');
  await press('Đáp lại');
  await see('Bỏ đáp');
  await typeText('Viết bình luận của bạn', 'Mình ở gần đây');
  await press('Gửi bình luận');
  await see('Nhấn để viết đáp lại');

  fireEvent(screen.getByText('Mình ở gần đây'), 'longPress');
  await press('Xoá bình luận');
  await see('Bình luận đã được xoá');

  await lookAtNotifications();
  await press('Đóng');
  await seeNo('Bình luận');

  act(() => NavigationServices.navigate('OnboardReviewApp'));
  await see('Tôi hài lòng');
  await lookAtNotifications();
  // On iOS the popup has closed.
  act(() => NavigationServices.navigate('OnboardReviewApp'));
  await press('Tôi hài lòng');
  await press('Đồng ý');
  // The popup was opened twice but agreed to once, so the store's review may show only once.
  await eventually(() => expect(storeReview.timesShown).toBe(1));
});
