/*
 * Runs the whole thread screen against a fake backend and a fake socket, and checks what the user
 * sees and which requests go out. The handlers read `comments` and `thread` when a request
 * arrives, so a test changes what the backend holds by assigning to them. `open` renders the
 * screen and answers its join, `receive` plays a live event, and `shown` reads the comment ids
 * back from the screen in order. An answer that a test holds back with a promise sets up the races
 * between requests, events and navigation.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import type { ForumComment } from '@/models/ForumComment';
import type { ForumThread } from '@/models/ForumThread';
import type { RouteParams } from '@/models/routes';
import {
  getCommentsApi,
  getCommentsZRKApi,
  getSubCommentsApi,
  getSubCommentsZRKApi,
  submitACommentApi,
} from '@/services/forum/commentApis';
import {
  blockAnonymousThreadApi,
  downVoteThreadApi,
  getANextThreadByLocationApi,
  getAThreadApi,
  saveUnSaveThreadApi,
  upVoteThreadApi,
} from '@/services/forum/forumApis';
import { joinGroup } from '@/services/forum/groupApis';
import {
  alerts,
  backend,
  deferred,
  goBack,
  navigate,
  openedScreens,
  perform,
  press,
  renderScreen,
  routeNames,
  toasts,
  typeText,
  wait,
  waitForSheet,
} from '@/testing';
import { fakeSocket } from '@/testing/socket';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { NavigationServices } from '@/utils/NavigationServices';

import { ThreadDetail } from './ThreadDetail';

/**
 * Events and routes use this id unless a test names another, so 8 stands for a different thread
 * below.
 */
const ID = 7;
/** Short, since the list mounts only a screen of rows. */
const MAX_PAGE = 3;

/**
 * The id is part of the text, which is how `shown` recognises a comment. A test that overrides
 * `comment` would hide it from there.
 */
const comment = (id: number, more?: Partial<ForumComment>): ForumComment => ({
  id,
  comment: `Bình luận ${id}`,
  fullname: 'Lan',
  ...more,
});

/** What the backend holds, newest first. */
let comments: ForumComment[];
let thread: ForumThread;

/** Pages from an anchor in both directions, as the backend does. */
function pageOfComments({ query }: { query: { limit: number; offset: number; loadType: string; commentId?: number } }) {
  // The cap keeps pages at three rows or fewer whatever the screen asks for, while a smaller limit
  // is respected.
  const limit = Math.min(query.limit, MAX_PAGE);
  // Is -1 without an anchor or with an unknown one, and `start` then counts from the newest
  // comment. An offset of 1 skips the anchor itself.
  const at = comments.findIndex(({ id }) => id === query.commentId);
  const start = Math.max(at, 0) + query.offset;
  // A newer page is cut from just above the anchor and turned round, so the nearest comment comes
  // first. With 8 to 1 stored and 3 as the anchor, `at` is 5 and slice(2, 5) gives 6, 5, 4,
  // returned as 4, 5, 6.
  const page =
    query.loadType === 'NEWER'
      ? comments.slice(Math.max(at - limit, 0), at).reverse()
      : comments.slice(start, start + limit);
  // The newest of a reversed page is its last. Its index is the number of comments above it: 6 in
  // a list from 8 to 1 has index 2, for 8 and 7. An empty page finds nothing, and the -1 becomes
  // 0.
  const newest = query.loadType === 'NEWER' ? page.at(-1) : page[0];
  return {
    dataArray: page,
    data: { newerCommentNumber: Math.max(comments.indexOf(newest!), 0) },
    pageable: { offset: query.offset, limit: query.limit, last: start + page.length >= comments.length },
  };
}

// Both lists are built anew for each test, since tests change them in place. The socket opens
// before any screen renders, so that a join can go out at once.
beforeEach(async () => {
  comments = [comment(1)];
  thread = { id: ID, isZrk: true, description: 'Mất điện rồi', isMember: true, comments: 1 };
  // A function rather than a fixed answer, so that a thread assigned later in a test is the one
  // returned.
  backend.on(getAThreadApi, () => ({ data: thread }));
  backend.on(getCommentsApi, pageOfComments);
  backend.on(getCommentsZRKApi, pageOfComments);
  await fakeSocket.open();
});

/**
 * The join is answered only after the wait, when the screen has had time to send it. A test that
 * needs a request still pending at that point has to stub it before this call.
 */
async function open(params?: Partial<RouteParams['ThreadDetail']>) {
  await renderScreen(<ThreadDetail />, { name: 'ThreadDetail', params: { id: ID, ...params } });
  await wait(100);
  await acknowledgeJoin('OK');
}

const joins = () => fakeSocket.emitted('JOIN_FORUM_THREAD');
/**
 * Answers the latest join, which matters once a test has joined twice. Without a join it does
 * nothing, so `open` also serves threads that send none.
 */
const acknowledgeJoin = async (answer: string) => joins().at(-1)?.acknowledge(answer);

/**
 * The pattern spans the whole text, so a comment still being sent, with its prefix, isn't counted.
 * The ids come in the order of the rows, replies included.
 */
const shown = () => screen.queryAllByText(/^Bình luận \d+$/).map(({ props }) => Number(/\d+/.exec(props.children)));
/**
 * The payload is spread last, so a test can direct an event at another thread.
 */
const receive = (event: string, payload: object) => fakeSocket.receive(event, { threadId: ID, ...payload });
/**
 * Counts down and includes both ends: range(8, 3) is 8, 7, 6, 5, 4, 3.
 */
const range = (from: number, to: number) => Array.from({ length: from - to + 1 }, (_, index) => from - index);

test('opens at a comment and loads in both directions, without gaps or duplicates', async () => {
  comments = range(7, 1).map(id => comment(id));
  await open({ commentId: '3' });
  expect(shown()).toEqual([3]);

  // Comment 8 arrives live before the backend's list has it, which leaves a gap from 7 to 4. The
  // first press fills in 4 to 6 below it. The second page brings 7 and 8, and 8 must not appear
  // twice.
  await receive('NEW_PARENT_COMMENT', { ...comment(8), comments: 8 });
  comments.unshift(comment(8));
  expect(shown()).toEqual([8, 3]);
  await press('Xem thêm bình luận mới');
  expect(shown()).toEqual([8, 6, 5, 4, 3]);
  await press('Xem thêm bình luận mới');
  expect(shown()).toEqual(range(8, 3));
  expect(screen.queryByText('Xem thêm bình luận mới')).toBeNull();

  await press('Xem thêm bình luận cũ');
  expect(shown()).toEqual(range(8, 1));
  expect(screen.queryByText('Xem thêm bình luận cũ')).toBeNull();
});

test('a deleted comment says so, and the thread opens at its newest', async () => {
  comments = [comment(3), comment(2)];
  // Only the request for 99 comes back empty, so the rows expected below need another request
  // without that anchor.
  backend.on(getCommentsZRKApi, call => (call.query.commentId === 99 ? { dataArray: [] } : pageOfComments(call)));
  await open({ commentId: 99 });
  expect(toasts()).toEqual(['Bình luận không còn tồn tại']);
  expect(shown()).toEqual([3, 2]);
});

test('follows an anonymous thread live, and catches up after a reconnect', async () => {
  // The blocked id is text while the events carry the number 5, so the comparison has to work
  // across both types.
  thread.blockUsers = ['5'];
  await open();
  expect(joins()).toMatchObject([{ payload: { id: ID } }]);

  // Each event is sent twice to show that a repeated id adds no second row. The blocked user's
  // comment and reply, and the comment of thread 8, add none either.
  await receive('NEW_PARENT_COMMENT', { ...comment(2), comments: 2 });
  await receive('NEW_PARENT_COMMENT', { ...comment(2), comments: 2 });
  await receive('NEW_PARENT_COMMENT', { ...comment(3), userId: 5, comments: 3 });
  await receive('NEW_PARENT_COMMENT', { ...comment(4), threadId: 8, comments: 9 });
  await receive('NEW_SUB_COMMENT', { ...comment(21), parentCommentId: 2 });
  await receive('NEW_SUB_COMMENT', { ...comment(21), parentCommentId: 2 });
  await receive('NEW_SUB_COMMENT', { ...comment(22), parentCommentId: 2, userId: 5 });
  expect(shown()).toEqual([2, 21, 1]);
  // The blocked user's comment is hidden, but its total of 3 is still taken over. The 9 belongs to
  // another thread and is ignored.
  expect(screen.getByLabelText('3 bình luận')).toBeOnTheScreen();

  await receive('DELETE_SUB_COMMENT', { id: 21, parentCommentId: 2 });
  // This event names the comment `commentId`, whereas a deleted reply comes with `id`.
  await receive('DELETE_PARENT_COMMENT', { commentId: 1 });
  expect(shown()).toEqual([2]);
  // `getByText` fails on two matches, so exactly one of the two deletions leaves this notice
  // behind.
  expect(screen.getByText('Bình luận này đã bị ẩn.')).toBeOnTheScreen();

  await fakeSocket.disconnect();
  // Comment 5 was never sent as an event, so only a request after the new join can bring it.
  // Comment 1 is returned too, yet stays out because it was deleted live.
  comments = [comment(5), comment(2), comment(1)];
  await fakeSocket.connect();
  expect(joins()).toHaveLength(2);
  await acknowledgeJoin('OK');
  expect(shown()).toEqual([5, 2]);
});

// The join is acknowledged while the first page is still pending, and that page was put together
// before comment 2 existed. No event announces comment 2, so the screen has to ask a second time.
// The case of 0 covers a first page that is empty.
test.each([0, 1])('a comment that comes while the phone joins a thread of %i comments shows', async count => {
  const firstPage = deferred<object>();
  thread.comments = count;
  comments = comments.slice(0, count);
  backend.on(getCommentsZRKApi, () => firstPage.promise);
  await open();
  // Affects later requests only; the one already sent still waits for `firstPage`.
  backend.on(getCommentsZRKApi, pageOfComments);
  // Keeps the old list for the late answer before the new comment is put in front.
  const dataArray = comments;
  comments = [comment(2), ...comments];
  await firstPage.resolve({ dataArray });
  await wait(300);

  expect(shown()).toEqual(comments.map(({ id }) => id));
  expect(screen.getByLabelText(`${count + 1} bình luận`)).toBeOnTheScreen();
  expect(backend.calls(getCommentsZRKApi)).toHaveLength(2);

  // Another join starts another catch-up. Its failure shows no error, since the comments on screen
  // are still there.
  backend.on(getCommentsZRKApi, new ApiError(500));
  await acknowledgeJoin('OK');
  expect(backend.calls(getCommentsZRKApi)).toHaveLength(3);
  expect(screen.queryByText('Xảy ra lỗi!')).toBeNull();
});

// The late first page would normally be followed by a catch-up request, as in the test above. Once
// the screen is gone, the count of requests has to stay at 1.
test('a thread that is left before its first page arrives asks for nothing more', async () => {
  const firstPage = deferred<object>();
  backend.on(getCommentsZRKApi, () => firstPage.promise);
  await open();
  await goBack();
  await firstPage.resolve({ dataArray: comments });
  await wait(300);
  expect(backend.calls(getCommentsZRKApi)).toHaveLength(1);
});

test('joins again with a new list of blocked users, and shows no events after a refusal', async () => {
  thread.blockUsers = [];
  await open();
  // A new object with a changed block list, so the reload leads to a second join. Comment 3 comes
  // from the user who is now blocked and must not show.
  thread = { ...thread, blockUsers: ['5'] };
  await perform(() => emitter.emit(AppEvents.THREAD_DETAIL_RELOAD));
  expect(joins()).toHaveLength(2);
  await receive('NEW_PARENT_COMMENT', { ...comment(2), comments: 2 });
  await receive('NEW_PARENT_COMMENT', { ...comment(3), userId: 5, comments: 3 });
  expect(shown()).toEqual([2, 1]);

  // The refusal ends live updates but leaves the rows that are already there.
  await acknowledgeJoin('NOT_FOUND');
  await receive('NEW_PARENT_COMMENT', { ...comment(4), comments: 4 });
  expect(shown()).toEqual([2, 1]);
});

test('a vote that arrives live changes the score only', async () => {
  thread = { ...thread, vote: 'UP', votes: 3 };
  await open();
  // The event carries a score without a vote of the user's own, so the button must still offer to
  // take the upvote back.
  await receive('VOTE_THREAD', { votes: 8 });
  expect(screen.getByText('8')).toBeOnTheScreen();
  expect(screen.getByLabelText('Bỏ bình chọn lên')).toBeOnTheScreen();
});

// The button changes before the response, while the score stays at 3 until the response brings 2.
// The downvote then fails, so its button returns to the unpressed label and the score stays at 2.
test("the user's vote shows at once, its score with the response, and a failure takes both back", async () => {
  thread = { ...thread, vote: 'UP', votes: 3 };
  await open();
  await press('Bỏ bình chọn lên');
  expect(screen.getByLabelText('Bình chọn lên')).toBeOnTheScreen();
  expect(screen.getByLabelText('3 điểm bình chọn')).toBeOnTheScreen();
  await backend.lastCall(upVoteThreadApi).reply({ data: { votes: 2, vote: 'NONE' } });
  expect(screen.getByLabelText('2 điểm bình chọn')).toBeOnTheScreen();

  await press('Bình chọn xuống');
  await backend.lastCall(downVoteThreadApi).reply(new ApiError(400));
  expect(screen.getByLabelText('Bình chọn xuống')).toBeOnTheScreen();
  expect(screen.getByLabelText('2 điểm bình chọn')).toBeOnTheScreen();
});

test('a bookmark that fails is taken back with the reason', async () => {
  await open();
  await press('Lưu bài viết');
  await backend.lastCall(saveUnSaveThreadApi).reply(new ApiError(400, 'Đã đủ 100 bài'));
  expect(alerts()).toEqual([['Lỗi', 'Đã đủ 100 bài']]);
  expect(screen.getByLabelText('Lưu bài viết')).toBeOnTheScreen();
});

// The options open in a sheet, which has to be up before its entry can be pressed. The second wait
// lets it close and the screen leave, after which only the tab bar is on the stack.
test('blocking an anonymous thread leaves it', async () => {
  await open();
  await press('Tuỳ chọn');
  await waitForSheet();
  await press('Chặn bài viết từ người dùng này');
  await backend.lastCall(blockAnonymousThreadApi).reply();
  await wait(800);
  expect(toasts()).toEqual(['chặn thành công']);
  expect(routeNames()).toEqual(['MainTabbar']);
});

test('moves on to the next thread, which shows before it has loaded', async () => {
  const next = { id: 8, isZrk: true, description: 'Ai có thang cho mượn?' };
  await open({ sort: 'NEWEST', type: 'BY_LOCATION' });
  // The button stays disabled until the backend has named the next thread.
  expect(screen.getByLabelText('Bài viết tiếp theo')).toBeDisabled();
  const { query, reply } = backend.lastCall(getANextThreadByLocationApi);
  expect(query).toMatchObject({ threadId: ID, orderBy: 'NEWEST', type: 'BY_LOCATION' });
  await reply({ data: next });
  // There is no way back to a previous thread yet, because this one was opened first.
  expect(screen.queryByLabelText('Bài viết trước')).toBeNull();

  // The next thread never finishes loading, so its text on screen can only come from
  // `previewInfo`.
  backend.on(getAThreadApi, () => new Promise(() => {}));
  await press('Bài viết tiếp theo');
  const params = { id: 8, sort: 'NEWEST', type: 'BY_LOCATION', previewInfo: next };
  expect(openedScreens('push')).toEqual([['ThreadDetail', params]]);
  expect(screen.getByText(next.description)).toBeOnTheScreen();
  expect(screen.getByLabelText('Bài viết trước')).toBeOnTheScreen();
});

// An ordinary comment brings its last reply along, which shows at once: of 13 replies 12 remain,
// and a page of ten leaves 2. Its replies run from old to new, and each request starts one past
// the oldest reply held. An anonymous comment starts with none of its 12 replies, lists them
// newest first and asks with an offset of 0.
test.each([
  {
    kind: 'ordinary',
    isZrk: false,
    api: getSubCommentsApi,
    parent: comment(1, { lastReplyComment: comment(30, { parentCommentId: 1, replyCommentNumber: 13 }) }),
    before: [1, 30],
    after: [1, ...range(30, 20).reverse()],
    queries: [
      { replyCommentId: 30, offset: 1 },
      { replyCommentId: 20, offset: 1 },
    ],
    remaining: [12, 2],
  },
  {
    kind: 'anonymous',
    isZrk: true,
    api: getSubCommentsZRKApi,
    parent: comment(1, { replyCommentNumber: 12 }),
    before: [1],
    after: [1, ...range(29, 20)],
    queries: [{ offset: 0 }, { replyCommentId: 20, offset: 0 }],
    remaining: [12, 2],
  },
])('loads the replies of an $kind comment', async ({ isZrk, api, parent, before, after, queries, remaining }) => {
  thread.isZrk = isZrk;
  comments = [parent];
  await open();
  expect(shown()).toEqual(before);

  await press(`Xem thêm ${remaining[0]} đáp lại`);
  await backend.lastCall(api).reply({ dataArray: range(29, 20).map(id => comment(id, { parentCommentId: 1 })) });
  expect(shown()).toEqual(after);

  await press(`Xem thêm ${remaining[1]} đáp lại`);
  // The second page repeats reply 20 and holds nothing new. The row must not double, and the
  // button goes although the count still promised 2.
  await backend.lastCall(api).reply({ dataArray: [comment(20, { parentCommentId: 1 })] });
  expect(shown()).toEqual(after);
  expect(screen.queryByText(/đáp lại$/)).toBeNull();
  expect(backend.calls(api).map(({ query }) => query)).toMatchObject(queries);
});

// The event overtakes the response to the same comment, so both bring id 2 and must end up as one
// row.
test('the own comment appears once, whichever way it arrives first', async () => {
  await open();
  typeText('Viết bình luận...', 'Bình luận 2');
  await press('Gửi');
  await receive('NEW_PARENT_COMMENT', { ...comment(2), comments: 2 });
  await backend.lastCall(submitACommentApi).reply({ data: { createdComment: comment(2) } });
  expect(shown()).toEqual([2, 1]);
});

// No event carries a total here, so the step from 1 to 2 has to come from the response to the sent
// comment.
test('the own comment counts in an ordinary thread, which has no live count', async () => {
  thread = { ...thread, isZrk: false, comments: 1 };
  await open();
  typeText('Viết bình luận...', 'Bình luận 2');
  await press('Gửi');
  await backend.lastCall(submitACommentApi).reply({ data: { createdComment: comment(2) } });
  expect(screen.getByLabelText('2 bình luận')).toBeOnTheScreen();
});

test('joining or leaving its group on any screen changes who may comment, and keeps the comments', async () => {
  thread = { ...thread, isZrk: false, groupId: 3, isMember: false };
  await open();
  // Tells from the screen whether the comment went out or the prompt to join came up. The long
  // wait gives that prompt time to open.
  const send = async () => {
    typeText('Viết bình luận...', 'Len đâu vậy?');
    await press('Gửi', { waitMs: 1000 });
    return screen.queryByText('Bạn chưa tham gia hội') ? 'asked to join' : 'sent';
  };
  expect(await send()).toBe('asked to join');
  await press('Tham gia');
  await backend.lastCall(joinGroup).reply();
  await wait(1000);
  expect(toasts()).toEqual(['Tham gia hội thành công!']);
  // Leaving group 4 doesn't concern a thread of group 3, so the user may still comment.
  await perform(() => emitter.emit(AppEvents.GROUP_DELETE, { groupId: 4, isMember: false }));
  expect(await send()).toBe('sent');

  // The same group with its id as text has to match as well.
  await perform(() => emitter.emit(AppEvents.GROUP_DELETE, { groupId: '3', isMember: false }));
  expect(await send()).toBe('asked to join');
  // Only the middle attempt reached the backend, and changing the membership loaded no comments
  // again.
  expect(backend.calls(submitACommentApi)).toHaveLength(1);
  expect(backend.calls(getCommentsApi)).toHaveLength(1);

  // With `isGone` the group no longer exists, and the screen closes instead of asking the user to
  // join.
  await perform(() => emitter.emit(AppEvents.GROUP_DELETE, { groupId: 3, isMember: false, isGone: true }));
  expect(routeNames()).toEqual(['MainTabbar']);
});

// The pending answer may still describe the user as no member. The screen doesn't know the
// thread's group yet, so a change to any group makes it ask again.
test('a thread that was loading when the user joined a group loads again', async () => {
  backend.on(getAThreadApi, () => new Promise(() => {}));
  await open();
  await perform(() => emitter.emit(AppEvents.GROUP_UPDATE, { groupId: 3, isMember: true }));
  expect(backend.calls(getAThreadApi)).toHaveLength(2);
});

// The handler is set by path, so one test body covers both requests. Error 601 plays the lost
// connection and 403 the refusal.
test.each([
  ['thread', getAThreadApi.path],
  ['first page of comments', getCommentsApi.path],
])('a %s that got no answer loads again when the connection returns, but a refused one does not', async (_, path) => {
  thread.isZrk = false;
  const requestsAfter = async (error: ApiError) => {
    backend.on(path, error);
    await perform(() => emitter.emit(AppEvents.THREAD_DETAIL_RELOAD));
    // Counted after the reload, so the difference holds only what the returning connection caused.
    const before = backend.calls(path).length;
    await perform(() => emitter.emit(AppEvents.CONNECTION_RETURNED));
    return backend.calls(path).length - before;
  };
  await open();
  expect(await requestsAfter(new ApiError(601))).toBe(1);
  expect(await requestsAfter(new ApiError(403))).toBe(0);
});

// The first copy is closed while its comment is being sent, and the second has to show it as
// pending. A third copy then opens on top and loads comment 2 itself, so the response must add it
// to the second copy only.
test('a comment that is still being sent is seen in each copy of its thread, and counted there once', async () => {
  thread = { ...thread, isZrk: false };
  await open();
  typeText('Viết bình luận...', 'Bình luận 2');
  await press('Gửi');
  await goBack();
  await navigate('ThreadDetail', { id: ID });
  expect(screen.getByText('Đang gửi: Bình luận 2')).toBeOnTheScreen();

  // This copy loads the comment itself.
  comments = [comment(2), comment(1)];
  thread = { ...thread, comments: 2 };
  await perform(() => NavigationServices.push('ThreadDetail', { id: ID, commentId: 2 }));
  await backend.lastCall(submitACommentApi).reply({ data: { createdComment: comment(2) } });
  // The copy on top opened at comment 2 and shows just that; going back reveals the one below with
  // both. Each has to count 2: one by adding to its 1, the other by loading the 2.
  for (const expected of [[2], [2, 1]]) {
    expect(shown()).toEqual(expected);
    expect(screen.getByLabelText('2 bình luận')).toBeOnTheScreen();
    expect(screen.queryByText(/^Đang gửi/)).toBeNull();
    await goBack();
  }
});

test('the own comment counts once if its response comes while the thread is opened again', async () => {
  thread = { ...thread, isZrk: false };
  await open();
  typeText('Viết bình luận...', 'Bình luận 2');
  await press('Gửi');
  await goBack();

  comments = [comment(2), comment(1)];
  thread = { ...thread, comments: 2 };
  // The first page of the reopened thread never arrives. The handler is replaced right after, so
  // comment 1 can only come from a request made once the response is in.
  backend.on(getCommentsApi, () => new Promise(() => {}));
  await navigate('ThreadDetail', { id: ID });
  backend.on(getCommentsApi, pageOfComments);
  await backend.lastCall(submitACommentApi).reply({ data: { createdComment: comment(2) } });
  // The loaded thread already counts comment 2, so the response must not raise the total to 3.
  expect(screen.getByLabelText('2 bình luận')).toBeOnTheScreen();
  expect(shown()).toEqual([2, 1]);
});

test('a comment that fails comes back in one composer only, the one on screen', async () => {
  const field = () => screen.getByPlaceholderText('Viết bình luận...');
  await open();
  typeText('Viết bình luận...', 'Bình luận 2');
  await press('Gửi');
  // A different `commentId` makes this a second copy of the thread, with its own composer, over
  // the first.
  await perform(() => NavigationServices.push('ThreadDetail', { id: ID, commentId: 1 }));
  await backend.lastCall(submitACommentApi).reply(new ApiError(500));
  expect(field()).toHaveTextContent('Bình luận 2');
  await press('Gửi');
  await backend.lastCall(submitACommentApi).reply();
  // The text came back in the upper composer and was sent from there. The lower one must be empty,
  // or the user could send it twice.
  await goBack();
  expect(field()).toHaveTextContent('');
});

test('responses from before a reload are dropped', async () => {
  // One comment more than a page holds, so that there is an older page to ask for.
  comments = range(MAX_PAGE + 1, 1).map(id => comment(id));
  await open();
  let replyLate = () => {};
  // A request with an offset is held until `replyLate` is called, while a first page, with an
  // offset of 0, is answered at once. The reload can thus finish before the older page arrives.
  backend.on(getCommentsZRKApi, call =>
    call.query.offset
      ? new Promise(resolve => (replyLate = () => resolve(pageOfComments(call))))
      : pageOfComments(call),
  );
  await press('Xem thêm bình luận cũ');
  comments = [comment(50)];
  await perform(() => emitter.emit(AppEvents.THREAD_DETAIL_RELOAD));
  replyLate();
  await wait(100);
  expect(shown()).toEqual([50]);
});

// The preview gives the screen a thread to show before the request fails. The refusal has to
// replace it with the message, without an alert on top.
test('a deleted thread says so and leads back, even if its preview was shown', async () => {
  backend.on(getAThreadApi, new ApiError(404, 'Bài viết không còn tồn tại'));
  await open({ previewInfo: thread });
  expect(screen.getByText('Bài viết không còn tồn tại')).toBeOnTheScreen();
  expect(screen.queryByText('Mất điện rồi')).toBeNull();
  expect(alerts()).toEqual([]);
  await press(screen.getByText('Quay lại'));
  expect(routeNames()).toEqual(['MainTabbar']);
});

test('a thread that fails to load says why and can be loaded again', async () => {
  // The alert shows the text that belongs to code 405, not the message passed beside it.
  backend.on(getAThreadApi, new ApiError(400, 'Không có quyền', 405));
  await open();
  expect(alerts()).toEqual([['Lỗi', 'Tài khoản không tồn tại']]);

  backend.on(getAThreadApi, () => ({ data: thread }));
  await press('Thử lại');
  expect(screen.getByText('Mất điện rồi')).toBeOnTheScreen();

  // This time the thread is already on screen, so the failure appears in its list with a button to
  // reload.
  backend.on(getAThreadApi, new ApiError(601));
  await perform(() => emitter.emit(AppEvents.THREAD_DETAIL_RELOAD));
  // The view says the same of a lost connection.
  expect(alerts()).toHaveLength(1);
  backend.on(getAThreadApi, () => ({ data: thread }));
  await press('Tải lại');
  expect(shown()).toEqual([1]);
});
