/*
 * Tests the feedback form and its history against the real store, with the network answered by
 * hand. Uploads and the gallery are mocked, so picking a photo is immediate and its upload ends as
 * each test decides. Watchers have to be started before a screen is rendered, because the requests
 * are made in answer to store actions.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import {
  type FeedbackLogItem,
  getFeedbackHistoryApi,
  markReadFeedbackApi,
  sendFeedbackApi,
} from '@/services/feedback/feedbackApis';
import { postOneImage } from '@/services/imageUpload/imageUpload';
import { getUnReadFeedbackNumberApi } from '@/services/profile/profileApis';
import {
  backend,
  deferred,
  getState,
  goBack,
  navigate,
  perform,
  press,
  renderScreen,
  routeNames,
  startWatchers,
  toasts,
  typeText,
} from '@/testing';
import { type openGalleryHandle } from '@/utils/functional/photos';

import { FeedbackHistory } from '../FeedbackHistory/FeedbackHistory';

import { SendFeedback } from './SendFeedback';

// Automocked: an upload has no result unless a test queues one.
jest.mock('@/services/imageUpload/imageUpload');
// The gallery calls back synchronously with one photo, so pressing the slot is enough to choose
// and upload it.
jest.mock('@/utils/functional/photos', () => ({
  getImagePath: (path: string) => path,
  openGalleryHandle: jest.fn((onPicked: Parameters<typeof openGalleryHandle>[0]) =>
    onPicked([], [{ path: 'photo.jpg' } as never]),
  ),
}));

const FIELD = 'Viết ý kiến đóng góp của bạn…';

async function openForm() {
  startWatchers();
  await renderScreen(<SendFeedback />, { name: 'SendFeedback' });
}

test('a refused message stays in the form, and closes it once it is sent', async () => {
  await openForm();
  typeText(FIELD, '  ');
  await press('Gửi phản hồi');
  expect(screen.getByText('Vui lòng nhập nội dung phản hồi')).toBeOnTheScreen();
  await press('Đóng');

  typeText(FIELD, ' Chữ nhỏ ');
  await press('Gửi phản hồi');
  // The second press comes while the first message is still unanswered, and must not send another.
  await press('Gửi phản hồi');
  expect(backend.calls(sendFeedbackApi)).toHaveLength(1);
  await backend.lastCall(sendFeedbackApi).reply({ responseCode: 500, responseText: 'Máy chủ bận' });
  expect(screen.getByText('Máy chủ bận')).toBeOnTheScreen();
  await press('Đóng');
  await press('Gửi phản hồi');
  // The text survived the refusal, and its outer spaces are kept.
  expect(backend.lastCall(sendFeedbackApi).body).toMatchObject({ message: ' Chữ nhỏ ' });
  await backend.lastCall(sendFeedbackApi).reply();
  expect(toasts()).toEqual(['Cảm ơn bạn đã gửi phản hồi cho Morvani.']);
  expect(routeNames()).toEqual(['MainTabbar']);
});

test('a photo is uploaded before the message, again after a failure, and never reaches the next message', async () => {
  const upload = jest.mocked(postOneImage);
  // The refusal is a resolved answer with code 500, not a rejection, and must still count as a
  // failed upload.
  upload.mockResolvedValueOnce({ responseCode: 500, responseText: 'Ảnh quá lớn' });
  await openForm();
  await press('Tải hình ảnh nếu có');
  expect(screen.getByText('Ảnh quá lớn')).toBeOnTheScreen();
  await press('Đóng');

  upload.mockResolvedValueOnce({ responseCode: 200, data: { uploadedUrl: 'a.jpg', uploadedUrlThumb: '' } });
  await press('Tải ảnh lại');
  expect(getState().SendFeedback.imageUrl).toBe('a.jpg');
  await press('Xoá ảnh');

  // Held open so that the upload can finish after the form has been left. Its link must not get
  // into the slice, where the next message would pick it up.
  const late = deferred<Awaited<ReturnType<typeof postOneImage>>>();
  upload.mockReturnValueOnce(late.promise);
  await press('Tải hình ảnh nếu có');
  await goBack();
  await perform(() => late.resolve({ responseCode: 200, data: { uploadedUrl: 'b.jpg', uploadedUrlThumb: '' } }));
  expect(getState().SendFeedback.imageUrl).toBeUndefined();
});

test('a message that failed comes back with its photo, which can be removed', async () => {
  jest
    .mocked(postOneImage)
    .mockResolvedValueOnce({ responseCode: 200, data: { uploadedUrl: 'a.jpg', uploadedUrlThumb: '' } });
  await openForm();
  await press('Tải hình ảnh nếu có');
  // Two rounds of failing, leaving and coming back. The first carries 'a.jpg' and removes it after
  // it was restored, so the second must send and restore the text alone.
  for (const image of ['a.jpg', undefined]) {
    typeText(FIELD, 'Chữ nhỏ');
    await press('Gửi phản hồi');
    expect(backend.lastCall(sendFeedbackApi).body.image).toBe(image);
    await backend.lastCall(sendFeedbackApi).reply(new ApiError(601, 'Mất mạng'));
    await press('Đóng');
    await goBack();

    await navigate('SendFeedback');
    expect(screen.getByLabelText(FIELD)).toHaveDisplayValue('Chữ nhỏ');
    // In the second round both sides are undefined: no photo is found, and image && … yields
    // undefined.
    expect(screen.queryByLabelText('Ảnh đính kèm')?.props.source).toEqual(image && { uri: image });
    if (image) {
      await press('Xoá ảnh');
    }
  }
});

test('the history opens an answer and marks it as read', async () => {
  // A message that has an answer and is not yet marked as read.
  const row: FeedbackLogItem = {
    id: 4,
    feedbackContent: 'Chữ nhỏ',
    feedbackAt: new Date().toISOString(),
    responseFeedbackContent: 'Cảm ơn bạn',
  };
  startWatchers();
  await renderScreen(<FeedbackHistory />);
  await backend.lastCall(getFeedbackHistoryApi).reply(new ApiError(601, 'Mất mạng'));
  expect(screen.getByText('Mất kết nối!')).toBeOnTheScreen();
  // A failed load shows the connection notice, and neither the error's own text nor the notice for
  // an empty list.
  expect(screen.queryByText(/Mất mạng|DANH SÁCH TRỐNG/)).toBeNull();
  await press('Tải lại');
  await backend
    .lastCall(getFeedbackHistoryApi)
    .reply({ dataArray: [row], pageable: { limit: 10, offset: 0, last: true } });

  expect(screen.getByLabelText('Có trả lời mới')).toBeOnTheScreen();
  await press('Xem thêm');
  expect(screen.getByText('Cảm ơn bạn')).toBeOnTheScreen();
  expect(screen.queryByLabelText('Có trả lời mới')).toBeNull();
  await press('Thu gọn');
  expect(screen.queryByText('Cảm ơn bạn')).toBeNull();
  // Opening the answer marks it as read; closing it sends nothing more.
  expect(backend.calls(markReadFeedbackApi).map(({ body }) => body)).toEqual([{ feedbackId: 4 }]);

  // The count that is asked for on leaving may still have the answer in it.
  await goBack();
  await backend.lastCall(getUnReadFeedbackNumberApi).reply({ data: { feedbackNumber: 1 } });
  await backend.lastCall(markReadFeedbackApi).reply();
  // The last count comes after the mark has been answered, and its 0 has to replace the earlier 1.
  await backend.lastCall(getUnReadFeedbackNumberApi).reply({ data: { feedbackNumber: 0 } });
  expect(getState().MyProfile.feedbackUnread).toBe(0);
});
