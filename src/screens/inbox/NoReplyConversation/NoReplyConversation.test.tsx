import { screen } from '@testing-library/react-native';
import dayjs from 'dayjs';

import { ApiError } from '@/models/ApiError';
import { backend, openedScreens, press, renderScreen, scrollToEnd } from '@/testing';

import { NoReplyConversation } from './NoReplyConversation';

const HISTORY = '/chat-detail-history';
const ITEM = '/product/detail';

const message = (id: number, text: string, daysAgo: number) => ({
  id,
  text,
  messageType: 'TEXT',
  createdAt: dayjs().startOf('day').subtract(daysAgo, 'day').hour(20).toISOString(),
});

const open = () =>
  renderScreen(<NoReplyConversation />, {
    name: 'NoReplyConversation',
    params: { conversationId: '4', productId: '7' },
  });

test('shows the history by calendar day, repeats a failed page, and leads to the item', async () => {
  await open();
  await backend.lastCall(ITEM).reply({ data: { product: { productName: 'Đèn bàn', thumbImage: 'a.jpg' } } });
  await backend
    .lastCall(HISTORY)
    .reply({ dataArray: [message(3, 'Đã **duyệt**', 1), message(2, '', 5)], pageable: {} });
  expect(screen.getByText('Đã **duyệt**')).toBeOnTheScreen();
  expect(screen.getAllByText(/^Hôm|\d{4}$/).map(({ props }) => props.children)).toEqual(['Hôm qua']);

  await scrollToEnd();
  await backend.lastCall(HISTORY).reply(new ApiError(500, 'Máy chủ bận'));
  expect(screen.getByText('Máy chủ bận')).toBeOnTheScreen();
  await press('Đóng');
  await scrollToEnd();
  await backend.lastCall(HISTORY).reply({ dataArray: [message(1, 'Chào bạn', 9)], pageable: { last: true } });
  await scrollToEnd();
  expect(backend.calls(HISTORY).map(({ query }) => query.offset)).toEqual([0, 2, 2]);
  expect(screen.queryByText('Máy chủ bận')).toBeNull();

  await press(screen.getByText('0 đ'));
  expect(openedScreens()).toEqual([
    ['ProductDetail', { productId: 7, productLitleInfo: { id: 7, imageUrl: 'a.jpg', productName: 'Đèn bàn' } }],
  ]);
});

test('a lost connection is not told as an empty conversation, and both parts can be loaded again', async () => {
  await open();
  await backend.lastCall(HISTORY).reply(new ApiError(601, 'Mất mạng'));
  await backend.lastCall(ITEM).reply(new ApiError(601, 'Mất mạng'));
  expect(screen.getByText('Mất kết nối!')).toBeOnTheScreen();
  expect(screen.queryByText(/Mất mạng|KHÔNG CÓ/)).toBeNull();

  await press('Tải lại');
  await backend.lastCall(ITEM).reply({ data: { product: { productName: 'Đèn bàn' } } });
  await backend.lastCall(HISTORY).reply({ dataArray: [message(3, 'Đã duyệt', 1)], pageable: { last: true } });
  expect(screen.getByText('Đèn bàn')).toBeOnTheScreen();
  expect(screen.getByText('Đã duyệt')).toBeOnTheScreen();
});

test('without parameters it shows the empty view and says why', async () => {
  await renderScreen(<NoReplyConversation />);
  expect(screen.getByText(/^Không tìm thấy/)).toBeOnTheScreen();
  await press('Đóng');
  expect(screen.getByText('KHÔNG CÓ TIN NHẮN NÀO')).toBeOnTheScreen();
  expect(backend.calls()).toEqual([]);
});
