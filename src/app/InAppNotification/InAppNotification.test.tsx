import { act, render, screen } from '@testing-library/react-native';

import { onNotificationOpenedHandle, onReceivedMessageHandle } from '@/flows/push/pushRouting';
import type { PushMessage } from '@/models/PushMessage';
import { press, Providers, wait } from '@/testing';
import { emitter } from '@/utils/emitter';

import { InAppNotification } from './InAppNotification';

jest.mock('@/flows/push/pushRouting', () => ({
  onReceivedMessageHandle: jest.fn(),
  onNotificationOpenedHandle: jest.fn(),
}));

const data = { action: 'CHAT', conversationId: '7' };

const arrive = (message: PushMessage) => act(() => emitter.emit('SHOW_IN_APP_NOTIFICATION', message));
const banner = () => screen.queryByRole('button');

beforeEach(() => {
  render(<InAppNotification />, { wrapper: Providers });
});

test('shows a message for three seconds, and restarts the timer for the next one', async () => {
  arrive({ notification: { title: 'Minh', body: 'Còn hàng không?' }, data });
  expect(screen.getByText('Còn hàng không?')).toBeOnTheScreen();
  await wait(2500);
  const second = { notification: { title: 'Lan', body: 'Chào bạn' }, data };
  arrive(second);

  expect(onReceivedMessageHandle).toHaveBeenLastCalledWith(second);
  expect(screen.queryByText('Minh')).toBeNull();
  await wait(2900);
  expect(screen.getByText('Lan')).toBeOnTheScreen();
  await wait(1000);
  expect(banner()).toBeNull();
});

test('a tap opens the message once and hides the banner', async () => {
  const message = { notification: { title: 'Minh' }, data };
  arrive(message);
  await press([banner()!, banner()!], { waitMs: 400 });
  expect(banner()).toBeOnTheScreen();
  await wait(600);

  expect(banner()).toBeNull();
  expect(jest.mocked(onNotificationOpenedHandle).mock.calls).toEqual([[message]]);
});

test.each<[string, PushMessage, string[]]>([
  ['an empty title', { notification: { title: '', body: 'Nội dung' }, data }, ['Morvani', 'Thông báo', 'Nội dung']],
  [
    'texts in its data',
    { data: { ...data, imageUrl: '', notification: { title: 'Giảm giá', body: 'Còn 90K' } } },
    ['Morvani', 'Giảm giá', 'Còn 90K'],
  ],
  ['no texts', { data }, ['Morvani', 'Thông báo']],
  ['no data', { notification: { title: 'Minh', body: 'Chào' } }, []],
])('a message with %s', (_, message, texts) => {
  arrive(message);
  expect(screen.queryAllByText(/./).map(({ props }) => props.children)).toEqual(texts);
});
