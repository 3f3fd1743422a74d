/*
 * Tests the comments through the whole ThreadDetail screen, with a faked backend and socket. Each
 * test opens a thread with the comments it needs, acts as a user would, and checks the request,
 * the screen or both. A reply stays pending until the test gives it, which makes it possible to
 * look at the screen before and after. The mocked fromNow has a second use: it records which
 * comments were drawn.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { setStringAsync } from 'expo-clipboard';

import { ApiError } from '@/models/ApiError';
import type { ForumComment } from '@/models/ForumComment';
import type { ForumThread } from '@/models/ForumThread';
import type { AccountType } from '@/models/UserProfile';
import {
  deleteACommentApi,
  downVoteACommentApi,
  getCommentsApi,
  getCommentsZRKApi,
  likeACommentApi,
  upVoteACommentApi,
} from '@/services/forum/commentApis';
import { blockAnonymousUserApi, getAThreadApi } from '@/services/forum/forumApis';
import {
  backend,
  getState,
  goBack,
  openedScreens,
  press,
  renderScreen,
  toasts,
  typeText,
  wait,
  waitForSheet,
} from '@/testing';
import { fakeSocket } from '@/testing/socket';
import { fromNow } from '@/utils/fromNow';

import { ThreadDetail } from '../../ThreadDetail';

jest.mock('expo-clipboard');
// Returns its argument, so a createdAt such as 'first' serves as the name of a comment in the
// recorded calls.
jest.mock('@/utils/fromNow', () => ({ fromNow: jest.fn((time: string) => time) }));

/**
 * A comment with this userId is the viewer's own in an ordinary thread.
 */
const VIEWER_ID = 5;
const TEXT = 'Chào @[Lan](9) nhé';

interface Options {
  comments: ForumComment[];
  isZrk?: boolean;
  accountType?: AccountType;
}

/**
 * Opens thread 7 and waits until its comments are there. The count of the thread is the number of
 * top-level comments passed in; replies inside them don't add to it.
 */
async function open({ comments, isZrk = false, accountType = 'PHONE' }: Options) {
  const thread: ForumThread = { id: 7, isZrk, description: 'Mất điện rồi', isMember: true, comments: comments.length };
  backend.on(getAThreadApi, { data: thread });
  const page = { dataArray: comments, pageable: { offset: 0, limit: 10, last: true } };
  // Both lists get the same page, so a test switches the kind of thread with isZrk alone. The page
  // is marked as the last one.
  backend.on(getCommentsApi, page);
  backend.on(getCommentsZRKApi, page);
  // Keeps the other fields of the default profile and replaces only those that the menus depend
  // on.
  const userProfile = { ...getState().MyProfile.userProfile, id: VIEWER_ID, accountType };
  await renderScreen(<ThreadDetail />, {
    name: 'ThreadDetail',
    params: { id: 7 },
    state: { MyProfile: { userProfile } },
  });
  await wait(100);
}

/**
 * The event climbs from the text to the nearest ancestor that handles a long press. The name in
 * the header therefore works as well as the body, which helps with comments that have no text.
 */
async function openMenu(text: string | RegExp) {
  fireEvent(screen.getByText(text), 'longPress');
  await wait(0);
  await waitForSheet();
}

const choose = async (row: string) => {
  await press(row);
  await wait(500);
};

/**
 * Gives the titles in the order in which they are drawn. The pattern needs "Đáp lại bình", because
 * "Đáp lại" alone would also match the link under each comment.
 */
const menuRows = () =>
  screen.getAllByText(/^(Chỉnh|Sao|Xoá|Đáp lại bình|Chặn|Báo)/).map(({ props: { children } }) => children);

const [COPY, REPLY, REPORT] = ['Sao chép chữ', 'Đáp lại bình luận', 'Báo cáo vi phạm'];
const BLOCK = 'Chặn bình luận từ người dùng này';

// Each case gives the fields of the comment, the options of the thread and the expected rows. The
// anonymous author has the id 1e9, not the viewer's 5, so only isOwner can make the comment his.
// The guest differs from the anonymous reader in the account type alone, and loses just the row
// for blocking.
test.each<[string, Partial<ForumComment>, Partial<Options>, string[]]>([
  ['the author', { userId: VIEWER_ID }, {}, ['Chỉnh sửa bình luận', COPY, 'Xoá bình luận']],
  ['a reader', { userId: 9 }, {}, [COPY, REPLY, REPORT]],
  ['the anonymous author', { userId: 1e9, isOwner: true }, { isZrk: true }, [COPY, 'Xoá bình luận']],
  ['an anonymous reader', { userId: 1e9 }, { isZrk: true }, [COPY, REPLY, BLOCK, REPORT]],
  ['a guest', { userId: 1e9 }, { isZrk: true, accountType: 'GUEST' }, [COPY, REPLY, REPORT]],
])('the menu of a comment for %s', async (_, fields, options, rows) => {
  await open({ comments: [{ id: 1, comment: 'Chào', ...fields }], ...options });
  await openMenu('Chào');
  expect(menuRows()).toEqual(rows);
});

test('copies the text with its mentions, but not one that is hidden, and says if there is none', async () => {
  jest.mocked(setStringAsync).mockResolvedValue(true);
  await open({
    comments: [
      { id: 3, comment: TEXT },
      { id: 2, comment: null, fullname: 'Minh' },
      { id: 1, comment: 'Đã bị ẩn', isDeleted: true, fullname: 'Lan' },
    ],
  });
  // Found by its beginning, since the mention isn't drawn as it is written in TEXT.
  await openMenu(/^Chào/);
  await choose(COPY);
  await openMenu('Minh');
  await choose(COPY);
  await openMenu('Bình luận này đã bị ẩn.');
  await choose(COPY);
  // One call for three attempts. The mention keeps its id, and the text of the hidden comment
  // never reaches the clipboard.
  expect(jest.mocked(setStringAsync).mock.calls).toEqual([[TEXT]]);
  const noText = 'Bình luận không có chữ để Sao chép!';
  expect(toasts()).toEqual(['Đã sap chép', noText, noText]);
});

test('a deleted comment leaves the list and the count only once the backend has deleted it', async () => {
  // Arrives inside its parent as lastReplyComment, so it is on the screen without a request for
  // replies.
  const reply = { id: 11, parentCommentId: 1, comment: 'Mình đây', userId: VIEWER_ID };
  await open({ comments: [{ id: 1, comment: 'Ai ở nhà?', userId: VIEWER_ID, lastReplyComment: reply }] });
  await openMenu('Mình đây');
  await choose('Xoá bình luận');
  // An answer that carries a failing code counts as a failure, so the reply has to stay.
  await backend.lastCall(deleteACommentApi).reply({ responseCode: 500 });
  expect(screen.getByText('Mình đây')).toBeOnTheScreen();

  await openMenu('Mình đây');
  await choose('Xoá bình luận');
  expect(backend.lastCall(deleteACommentApi).body).toEqual({ commentId: 11 });
  await backend.lastCall(deleteACommentApi).reply();
  expect(screen.queryByText('Mình đây')).toBeNull();
  // The count was 1 and remains so, as only a reply has gone. Deleting the comment itself then
  // brings it to 0.
  expect(screen.getByLabelText('1 bình luận')).toBeOnTheScreen();

  await openMenu('Ai ở nhà?');
  await choose('Xoá bình luận');
  await backend.lastCall(deleteACommentApi).reply();
  expect(screen.queryByText('Ai ở nhà?')).toBeNull();
  expect(screen.getByLabelText('0 bình luận')).toBeOnTheScreen();
});

test('blocking an anonymous author loads the thread again', async () => {
  await open({ isZrk: true, comments: [{ id: 1, comment: 'Mua vàng không?', userId: 1e9 }] });
  await openMenu('Mua vàng không?');
  await choose(BLOCK);
  expect(backend.lastCall(blockAnonymousUserApi).body).toEqual({ threadId: 7, anonymousId: 1e9 });
  // Has to be set before the block is answered, because the success at once asks for the comments
  // again.
  backend.on(getCommentsZRKApi, { dataArray: [] });
  await backend.lastCall(blockAnonymousUserApi).reply();
  await wait(100);
  expect(screen.getByText('Chưa có bình luận')).toBeOnTheScreen();
});

test('a person opens from the avatar and from a mention, but never in an anonymous thread', async () => {
  const comments = [{ id: 1, comment: TEXT, userId: 8, fullname: 'Minh' }];
  await open({ comments });
  await press('Trang cá nhân của Minh');
  await goBack();
  await press('Lan');
  const opened = [
    ['PublicProfile', { userId: 8 }],
    ['PublicProfile', { userId: 9 }],
  ];
  expect(openedScreens()).toEqual(opened);
  // Without this, the first screen would still be there when the same comments are opened as an
  // anonymous thread.
  screen.unmount();

  await open({ comments, isZrk: true });
  expect(screen.queryByLabelText(/^Trang cá nhân/)).toBeNull();
  await press('Lan');
  // The same two entries as before: the press on the mention added none.
  expect(openedScreens()).toEqual(opened);
});

/**
 * The createdAt of each comment drawn since the last mockClear, in order and with repeats.
 */
const drawn = () => jest.mocked(fromNow).mock.calls.map(([time]) => time);

test('typing, a live vote and a live comment draw no other comment again', async () => {
  await fakeSocket.open();
  await open({
    isZrk: true,
    comments: [
      { id: 2, createdAt: 'second' },
      { id: 1, createdAt: 'first' },
    ],
  });
  // The thread's request to join has to be acknowledged before the live messages below are sent.
  await fakeSocket.emitted('JOIN_FORUM_THREAD').at(-1)!.acknowledge('OK');
  // Forgets the first drawing of the list, which would otherwise be counted.
  jest.mocked(fromNow).mockClear();
  typeText('Viết bình luận...', 'Chào');
  await fakeSocket.receive('VOTE_PARENT_COMMENT', { threadId: 7, commentId: 1, votes: 9 });
  await fakeSocket.receive('NEW_PARENT_COMMENT', { threadId: 7, id: 3, createdAt: 'third', comments: 3 });
  // The vote redraws the first comment and the arrival draws the third, once each. Typing adds
  // nothing, and 'second' doesn't appear at all.
  expect(drawn()).toEqual(['first', 'third']);
});

test('a like shows at once, takes its count from the response, and draws no other comment again', async () => {
  const reply = { id: 11, parentCommentId: 1, createdAt: 'reply', likes: 0 };
  await open({
    comments: [
      { id: 2, createdAt: 'second', likes: 5, isLiked: true },
      { id: 1, createdAt: 'first', lastReplyComment: reply },
    ],
  });
  jest.mocked(fromNow).mockClear();
  await press('Bỏ thích bình luận, 5 lượt thích');
  // Before any answer, 5 likes have become 4. The response then says 7, which replaces the
  // viewer's own reckoning.
  expect(screen.getByLabelText('Thích bình luận, 4 lượt thích')).toBeOnTheScreen();
  await backend.lastCall(likeACommentApi).reply({ responseCode: 202, data: { likes: 7 } });
  expect(screen.getByLabelText('Thích bình luận, 7 lượt thích')).toBeOnTheScreen();
  // A set, because the comment concerned may be drawn more than once; what matters is that no
  // other one is.
  expect(new Set(drawn())).toEqual(new Set(['second']));

  jest.mocked(fromNow).mockClear();
  // Two buttons read 0 likes: the first belongs to comment 1, which has no count, the second to
  // its reply. The body below confirms that the reply was liked.
  await press(screen.getAllByLabelText('Thích bình luận, 0 lượt thích')[1]!);
  await backend.lastCall(likeACommentApi).reply({ data: { likes: 1 } });
  expect(backend.lastCall(likeACommentApi).body).toEqual({ commentId: 11 });
  expect(new Set(drawn())).toEqual(new Set(['reply']));
});

test('a vote shows at once, its score with the response, and a failure takes it back', async () => {
  await open({ isZrk: true, comments: [{ id: 1, comment: 'Chào', vote: 'UP', votes: 3 }] });
  await press('Bình chọn bình luận xuống');
  expect(screen.getByLabelText('Bỏ bình chọn bình luận xuống')).toBeOnTheScreen();
  // The arrow changes at once, but the score stays at 3 until the backend gives a new one.
  expect(screen.getByLabelText('3 điểm')).toBeOnTheScreen();
  await backend.lastCall(downVoteACommentApi).reply(new ApiError(500));
  // This label exists only if the failed vote down has been taken back and the vote up is marked
  // again.
  await press('Bỏ bình chọn bình luận lên');
  await backend.lastCall(upVoteACommentApi).reply({ data: { votes: -2 } });
  expect(screen.getByLabelText('Bình chọn bình luận lên')).toBeOnTheScreen();
  expect(screen.getByLabelText('-2 điểm')).toBeOnTheScreen();
});
