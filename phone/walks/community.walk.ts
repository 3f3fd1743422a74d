/** @with-accounts */
import { fireEvent, screen } from '@testing-library/react-native';

import { isAnonymous } from '../../backend/features/community/threads';
import { backend, enterAsGuest, eventually, press, see, seeNo, typeText } from '../harness';
import { firebase } from '../native/firebase';

test('a push message opens a thread, which a guest reads and comments on, and the comment can be deleted', async () => {
  // Picks an anonymous thread that has at least one picture, so that opening it covers both cases.
  const thread = backend.db.threads.find(other => isAnonymous(other) && other.imageNames.length)!;
  // Skips replies, which have a parent, and takes the last comment written directly under the
  // thread.
  const newest = backend.db.threadComments.findLast(other => other.threadId === thread.id && !other.parentId)!;
  await enterAsGuest();
  // Push data carries text only, so the numeric id is sent as a string.
  firebase.tapNotification({ messageId: 'thread', data: { action: 'FORUM_THREAD', threadId: String(thread.id) } });
  await see(thread.description);
  await see(newest.text);

  await typeText('Viết bình luận...', 'Chào cả xóm');
  await press('Gửi');
  await see('Chào cả xóm');
  // The comment may show before the backend has stored it, so the stored row is waited for before
  // the comment is deleted.
  await eventually(() =>
    expect(backend.db.threadComments.at(-1)).toMatchObject({ threadId: thread.id, text: 'Chào cả xóm' }),
  );

  fireEvent(screen.getByText('Chào cả xóm'), 'longPress');
  await press('Xoá bình luận');
  await seeNo('Chào cả xóm');
});
