import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';

import { cropPhoto } from '@/platform/photos/cropPhoto';
import { type PickedImage, writeCroppedPhoto } from '@/platform/photos/photos';
import { delayed, perform, press, Providers, wait } from '@/testing';

import { PhotoCropperHost } from './PhotoCropperHost';

jest.mock('@/platform/photos/photos', () => ({
  ...jest.requireActual('@/platform/photos/photos'),
  writeCroppedPhoto: jest.fn(),
}));

const photo = { uri: 'file:///dog.jpg', width: 1200, height: 1600 };
const cut: PickedImage = { path: 'file:///cut.jpg', width: 400, height: 400, mime: 'image/jpeg' };
const stage = { x: 0, y: 0, width: 432, height: 600 };

const picture = () => screen.getByLabelText('Ảnh đã chọn');

/** Returns a mock that receives the crop result or the error code. */
async function open() {
  render(<PhotoCropperHost />, { wrapper: Providers });
  const onEnd = jest.fn();
  act(() => void cropPhoto(photo, { width: 400, height: 400 }).then(onEnd, ({ code }) => onEnd(code)));
  await wait(600);
  fireEvent(picture(), 'layout', { nativeEvent: { layout: stage } });
  return onEnd;
}

test('crops to the area the user selected, once', async () => {
  jest.mocked(writeCroppedPhoto).mockImplementation(() => delayed(2000, cut));
  const onEnd = await open();
  await press('Chọn');
  expect(writeCroppedPhoto).not.toHaveBeenCalled();

  fireEvent(picture(), 'load', { nativeEvent: {} });
  act(() =>
    fireGestureHandler(getByGestureTestId('photo'), [
      { state: State.BEGAN },
      { state: State.ACTIVE },
      { translationY: 40 },
      { state: State.END, translationY: 40 },
    ]),
  );
  await press('Chọn');
  await press('Chọn');
  expect(jest.mocked(writeCroppedPhoto).mock.calls).toEqual([
    [photo.uri, { originX: 0, originY: 80, width: 1200, height: 1200 }, { width: 400, height: 400 }],
  ]);
  expect(onEnd).not.toHaveBeenCalled();

  await wait(2000);
  expect(onEnd.mock.calls).toEqual([[cut]]);
  expect(screen.queryByText('Chọn')).toBeNull();
});

test.each([
  ['cancelling', () => press('Hủy bỏ'), 'E_PICKER_CANCELLED'],
  [
    'a photo that cannot be shown',
    () => perform(() => fireEvent(picture(), 'error', { nativeEvent: {} })),
    'E_NO_IMAGE_DATA_FOUND',
  ],
])('%s closes it and rejects with the matching code', async (_, end, code) => {
  const onEnd = await open();
  await end();
  await wait(600);
  expect(onEnd.mock.calls).toEqual([[code]]);
  expect(screen.queryByText('Chọn')).toBeNull();
});
