/*
 * Checks the photo area through the whole detail screen: when the switch for actual photos
 * appears, what it does to the counter and the full-size viewer, and how often the seller is asked
 * for proof. The first photo never finishes loading by itself here, so each test reports that
 * before it uses the switch.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';

import { ApiError } from '@/models/ApiError';
import { reportMissProofApi } from '@/services/product/productApis';
import { backend, openedScreens, paramsOf, press } from '@/testing';
import { itemAnswer, openItem, VIEWER_ID } from '@/testing/productDetail';
import { convertImageNameToLinkImage } from '@/utils/functional/imageLinks';

const TOGGLE = 'Xem ảnh thực tế';
/**
 * A single photo that isn't marked as an actual one, so the narrowed carousel is empty.
 */
const images = [{ id: 1, imageName: '1.jpg' }];

const finishFirstPhoto = () => fireEvent(screen.UNSAFE_getAllByType(Image)[0]!, 'loadEnd');

test('the switch appears with the first photo, and narrows the carousel and the viewer to actual photos', async () => {
  await openItem(itemAnswer());
  expect(screen.queryByText(TOGGLE)).toBeNull();
  finishFirstPhoto();
  expect(screen.getByText('1/3')).toBeOnTheScreen();

  await press(TOGGLE);
  expect(screen.getByText('1/1')).toBeOnTheScreen();
  await press('Ảnh 1 trên 1');
  // The viewer gets the narrowed list, and its index counts within that list rather than among the
  // three photos.
  expect(paramsOf('ImagesZoomViewer')).toEqual({
    imageUrls: [convertImageNameToLinkImage('2.jpg')],
    activeIndex: 0,
    title: 'Ghế sofa',
  });
  expect(backend.calls(reportMissProofApi)).toEqual([]);
});

test('without actual photos the seller is asked until one request succeeds, which may change the status', async () => {
  await openItem(itemAnswer({}, { images }));
  finishFirstPhoto();
  await press(TOGGLE);
  expect(screen.getByText('KHÔNG CÓ ẢNH THỰC TẾ MẶT HÀNG')).toBeOnTheScreen();
  expect(screen.queryByText('Cập nhật ảnh')).toBeNull();
  await backend.lastCall(reportMissProofApi).reply(new ApiError(601));

  backend.on(reportMissProofApi, { data: { statusId: 0 } });
  // The four presses switch off, on, off and on. The first return sends the second request, which
  // succeeds; the last return sends none, so two calls remain in total.
  for (let presses = 0; presses < 4; presses++) {
    await press(TOGGLE);
  }
  expect(backend.calls(reportMissProofApi).map(({ body }) => body)).toEqual([{ id: '7' }, { id: '7' }]);
  expect(screen.queryByLabelText('Tuỳ chọn khác')).toBeNull();
});

// The route parameter alone selects the actual photos; the switch is never pressed.
test('a seller who was asked for proof starts at the actual photos and can add one', async () => {
  await openItem(itemAnswer({}, { images, seller: { id: VIEWER_ID } }), { getRequestAddProof: true });
  finishFirstPhoto();
  await press('Cập nhật ảnh');
  expect(openedScreens()).toEqual([['AddProofByCamera', { forProduct: 7 }]]);
});
