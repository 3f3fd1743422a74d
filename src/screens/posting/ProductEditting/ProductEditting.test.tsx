/*
 * Drives the editing screen through a fake backend, from loading an item to saving or deleting it.
 * Each test opens the screen above two other routes, answers the requests by hand, and then checks
 * the request bodies, alerts, toasts and the routes that remain. The order of steps matters,
 * because a save needs a loaded item while a delete does not.
 */
import { StackActions } from '@react-navigation/native';
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import type { ContentProductDetailModel } from '@/models/products';
import { updateAProductApi } from '@/services/posting/postingApis';
import { deleteASellingProductApi, getProductDetail } from '@/services/product/productApis';
import { hasPostDraft } from '@/state/postProduct/draft';
import {
  backend,
  coverScreen,
  goBack,
  lastAlert,
  paramsOf,
  perform,
  press,
  pressAlertButton,
  renderScreen,
  routeNames,
  toasts,
  wait,
} from '@/testing';
import { NavigationServices } from '@/utils/NavigationServices';

import { ProductEditting } from './ProductEditting';

const condition = { id: 3, name: 'Còn tốt' };
/**
 * The stored offer flag is true, which makes the switch appear. The switch itself starts off, so
 * the save that leaves it untouched expects `allowPublicOffer: false`.
 */
const chair: ContentProductDetailModel = {
  id: 7,
  productName: 'Ghế gỗ',
  price: 90000,
  description: 'Chắc chắn',
  audioUrl: 'https://sounds/7',
  allowPublicOffer: true,
  appendInfo: { subCate: { id: 6, name: 'Nội thất', subCate: { id: 60001, name: 'Bàn ghế' } }, condition },
};
const images = [{ id: 1, imageName: 'a.jpg', takenByMorvani: true }];

/**
 * Two routes lie below the form so that the tests can tell a step back, which leaves both, from a
 * pop to the top, which leaves only `MainTabbar`.
 */
const open = () =>
  renderScreen(<ProductEditting />, {
    name: 'ProductEditting',
    params: { productId: '7' },
    below: ['MainTabbar', 'ProductDetail'],
    state: { AuthPersistent: { session: { token: 'token' } } },
  });

/**
 * Opens the screen and answers its load request. A null entry and one without an address come
 * before the real photo; the first test's expected body holds just `a.jpg`, so neither may reach
 * the save.
 */
async function show(product = chair) {
  await open();
  const incomplete = [null!, { id: 2 }];
  await backend.lastCall(getProductDetail).reply({
    data: { product, images: [...incomplete, ...images], seller: null! },
  });
  await wait(1500);
}

test('saves an untouched item as it was, after a refusal too, and leaves the draft alone', async () => {
  await show();
  await press('Lưu thay đổi');
  await backend.lastCall(updateAProductApi).reply({ responseCode: 403 });
  expect(lastAlert()?.[0]).toBe('Lỗi đăng bài');
  await pressAlertButton('Đăng lại');

  // This is the body of the second attempt, sent after the 403 was answered with a retry.
  // `toEqual` ignores undefined properties, so this check says nothing about a key such as
  // `audioUrl` that is present but undefined.
  expect(backend.lastCall(updateAProductApi).body).toEqual({
    id: 7,
    images: [{ imageName: 'a.jpg', takenByMorvani: true }],
    title: 'Ghế gỗ',
    price: 90000,
    description: 'Chắc chắn',
    productCategoryId: 60001,
    hideMakeAnOffer: false,
    appendInfo: { condition },
    allowPublicOffer: false,
  });
  await backend.lastCall(updateAProductApi).reply();
  await wait(1500);
  expect(routeNames()).toEqual(['MainTabbar']);
  // The editor shares its form with the posting flow, so this guards against an edit being stored
  // as a draft of a new post.
  expect(hasPostDraft()).toBe(false);
});

// An empty string tells the backend to drop the recording, whereas a missing field leaves it
// alone.
test('sends a deleted pitch as an empty link', async () => {
  await show();
  await press('Xoá giọng rao');
  await press('Lưu thay đổi');
  expect(backend.lastCall(updateAProductApi).body.audioUrl).toBe('');
});

// The pop removes the covering screen but stops at the form while its save is pending. Once the
// reply arrives, the form closes as usual.
test('a screen that closes all others during a save leads back to the form', async () => {
  await show();
  await press('Lưu thay đổi');
  await coverScreen();
  await perform(() => NavigationServices.dispatch(StackActions.popToTop()));
  expect(routeNames().at(-1)).toBe('ProductEditting');

  await backend.lastCall(updateAProductApi).reply();
  await wait(1500);
  expect(routeNames()).toEqual(['MainTabbar']);
});

// Without `appendInfo` no category can be derived, so the submit button stays disabled until one
// is picked. The unchanged recording must be absent from the body, not empty, or it would be
// deleted.
test('an item without a category needs one, and keeps its pitch', async () => {
  await show({ ...chair, appendInfo: undefined });
  expect(screen.getByRole('button', { name: 'Lưu thay đổi' })).toBeDisabled();
  await press(/Loại mặt hàng/);
  await perform(() => paramsOf('ChooseCateMutiSub').onCallBack!({ id: 60001, name: 'Bàn ghế' }));
  await goBack();
  await press('Lưu thay đổi');
  expect(backend.lastCall(updateAProductApi).body).not.toHaveProperty('audioUrl');
});

// Covers three ways to fail: a thrown error, a reply with a refusing code, and a reply that
// carries no product.
test.each([new ApiError(500), { responseCode: 404 }, {}])('goes back when the item fails to load: %j', async reply => {
  await open();
  await backend.lastCall(getProductDetail).reply(reply);
  expect(lastAlert()).toEqual(['Lỗi', 'Xảy ra lỗi tải dữ liệu. Vui lòng thử lại.']);
  await pressAlertButton('Đồng ý');
  expect(routeNames()).toEqual(['MainTabbar', 'ProductDetail']);
});

// The load request is never answered here, which shows that deleting needs just the route's id.
// The first round is refused and must keep the screen; the second succeeds and pops to the top.
test('deletes the item before it has loaded, and stays after a refusal', async () => {
  await open();
  for (const responseCode of [403, 200]) {
    expect(routeNames()).toContain('ProductEditting');
    await press('Xoá');
    await pressAlertButton('Đồng ý');
    await backend.lastCall(deleteASellingProductApi).reply({ responseCode });
  }
  expect(toasts()).toEqual(['Xảy ra lỗi. Vui lòng thử lại']);
  expect(routeNames()).toEqual(['MainTabbar']);
});
