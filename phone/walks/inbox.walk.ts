/*
 * Follows a chat message from its arrival to its deletion in the buyer's inbox. The conversation
 * is created before the buyer signs in, but the message is posted only once the inbox is open, so
 * it has to appear without a reload. Searching, muting and deleting then work on that same
 * conversation, and the last two are checked in the backend's data.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { postMessage } from '../../backend/features/chat/messages';
import { addConversation } from '../../e2e/conversation';
import { backend, enterAsGuest, eventually, openSignIn, press, see, seeNo, signIn, tap, typeText } from '../harness';

/**
 * Triggers a row's action through its accessibility actions, with no swipe. The row is found by a
 * label that holds both "Mua" and the message text, so it has to be on screen when this is called.
 */
const chooseAction = (actionName: string) =>
  fireEvent(screen.getByRole('button', { name: /, Mua, .*Mình chờ bạn/ }), 'accessibilityAction', {
    nativeEvent: { actionName },
  });

test('a message reaches the inbox, where it is found, muted and deleted', async () => {
  const { conversation, buyer, seller } = addConversation(backend, 3);
  await enterAsGuest();
  await openSignIn();
  await signIn(buyer.phoneNumber);
  await tap('Tin nhắn');

  await press(/^Morvani, /);
  await see(/^Mẹo nhỏ: .* an toàn hơn\.$/);
  await press('Quay lại');

  postMessage(backend, conversation, { messageType: 'TEXT', senderId: seller.id, text: 'Mình chờ bạn' });
  await see('Mình chờ bạn');

  await press('Tìm tin nhắn');
  await typeText('Tìm tin nhắn, người dùng, mặt hàng', seller.fullname);
  await see('Tin nhắn từ người dùng');
  await press('Thoát');

  await tap('Bạn mua');
  await see('Mình chờ bạn');
  chooseAction('mute');
  await eventually(() => expect(conversation.mutedBy).toEqual([buyer.id]));
  chooseAction('delete');
  await press('Đồng ý');
  await seeNo('Mình chờ bạn');
  // Deleting is recorded per person: only the buyer is listed, so the conversation itself remains
  // for the seller.
  await eventually(() => expect(conversation.deletedBy).toEqual([buyer.id]));
});
