/** @with-accounts */
import { act, screen } from '@testing-library/react-native';
import { Dimensions, KeyboardAvoidingView, Platform, StyleSheet } from 'react-native';

import { postMessage } from '../../backend/features/chat/messages';
import { addConversation } from '../../e2e/conversation';
import { backend, enterAsGuest, eventually, openSignIn, press, see, seeNo, signIn, typeText } from '../harness';
import { emit } from '../harness/nativeModules';
import { firebase } from '../native/firebase';

const KEYBOARD_HEIGHT = 300;

/** Shows the keyboard, and returns a function that measures the space left under the composer. */
function showKeyboard() {
  const { width, height } = Dimensions.get('window');
  // The last KeyboardAvoidingView belongs to the screen on top. Of the native views inside it, the
  // outermost comes first and its content second.
  const [container, content] = screen
    .UNSAFE_getAllByType(KeyboardAvoidingView)
    .at(-1)!
    .findAll(({ type }) => String(type) === 'View');
  // The keyboard covers the bottom of the window, so its top edge lies 300 above the window's
  // lower end.
  const endCoordinates = { screenX: 0, screenY: height - KEYBOARD_HEIGHT, width, height: KEYBOARD_HEIGHT };
  act(() => {
    // No real layout happens in a test, so the container is told its frame by hand. Without it
    // KeyboardAvoidingView cannot work out how far the keyboard overlaps it.
    container!.props.onLayout({ persist() {}, nativeEvent: { layout: { x: 0, y: 0, width, height } } });
    // iOS announces the keyboard before and after it moves, Android only after.
    const events = Platform.OS === 'ios' ? ['keyboardWillShow', 'keyboardDidShow'] : ['keyboardDidShow'];
    events.forEach(event => emit(event, { endCoordinates, duration: 0, easing: 'keyboard' }));
  });
  // Adds the bottom padding of both views each time it is called. The sum must be exactly 300: if
  // the content kept a padding of 20 while the container added 300, the result would be 320 and
  // show a gap above the keyboard.
  return () => [container, content].reduce((sum, view) => sum + StyleSheet.flatten(view!.props.style).paddingBottom, 0);
}

test('a push message opens a conversation, in which texts and photos go both ways', async () => {
  const { conversation, buyer, seller } = addConversation(backend, 3);
  await enterAsGuest();
  await openSignIn();
  await signIn(buyer.phoneNumber);

  firebase.tapNotification({ messageId: 'chat', data: { action: 'CHAT', conversationId: String(conversation.id) } });
  await see(/^#1 /);

  await press('Gửi ảnh');
  await eventually(() =>
    expect(backend.db.messages.at(-1)).toMatchObject({ messageType: 'IMAGE', senderId: buyer.id }),
  );

  await typeText('Viết tin nhắn...', 'Chiều nay mình ghé nha');
  const spaceUnderComposer = showKeyboard();
  await eventually(() => expect(spaceUnderComposer()).toBe(KEYBOARD_HEIGHT));
  await press('Gửi');
  await see('Chiều nay mình ghé nha');
  // The sending mark must go before the backend's newest message is read, as the text shows in the
  // conversation while it is still being sent.
  await seeNo('Đang gửi...');
  expect(backend.db.messages.at(-1)).toMatchObject({ text: 'Chiều nay mình ghé nha' });

  // Written straight into the backend as the seller, so the open conversation has to show it
  // without any action by the buyer.
  postMessage(backend, conversation, { messageType: 'TEXT', senderId: seller.id, text: 'Mình chờ bạn' });
  await see('Mình chờ bạn');
});
