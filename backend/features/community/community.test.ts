/*
 * Drives the community routes over HTTP, and the live events over sockets, against a real backend
 * that is started anew for each test. Tests arrange their data by writing straight into
 * backend.db, mostly through threadWithComments, then act as different people through call and
 * check the answers or the stored records. Because ids and authors are fixed there, expected pages
 * can be written down as plain id lists.
 */
import { io } from 'socket.io-client';

import { until } from '@/testing/realTime';

import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';
import type { Person } from '../../core/db';

import type { Thread } from './records';

let backend: Backend;
let me: Person;
let neighbour: Person;

// Tests replace whole collections in the database, so they can't share a backend. The first two
// people play the same parts throughout: `me` writes the thread and `neighbour` its comments.
beforeEach(async () => {
  backend = await startBackend();
  [me, neighbour] = backend.db.people as [Person, Person];
});
afterEach(() => backend.close());

/**
 * Only the first space is replaced, so 'GET get-my-groups' becomes 'GET
 * /private/forum/get-my-groups'. Each call signs the person in again for its token.
 */
const call = (person: Person, request: string, body?: object) =>
  callBackend(backend, request.replace(' ', ' /private/forum/'), { token: backend.signIn(person), body });

const idsOf = ({ dataArray }: { dataArray: { id: number }[] }) => dataArray.map(({ id }) => id);

/** A thread with top-level comments 1 to 6 and, under the first, replies 7 to 12. */
function threadWithComments(fields: Partial<Thread>): Thread {
  const { db } = backend;
  // Copying a sample thread fills the fields a test doesn't care about. `fields` is spread last,
  // so a test can override anything, the author included.
  const thread: Thread = { ...db.threads[0]!, id: 9000, authorId: me.id, anonymousIds: [me.id], ...fields };
  const parentIds = [...Array(6).fill(undefined), ...Array(6).fill(1)];
  db.threads.push(thread);
  // This replaces the stored comments instead of adding to them, so ids 1 to 12 can't clash with
  // samples. They are stored oldest first, the order that visibleComments relies on when it
  // reverses them.
  db.threadComments = parentIds.map((parentId: number | undefined, index) => ({
    id: index + 1,
    threadId: thread.id,
    parentId,
    authorId: neighbour.id,
    text: `Bình luận ${index + 1}`,
    likedBy: [],
    votes: {},
    createdAt: new Date(),
  }));
  return thread;
}

/**
 * Passing this area is how the tests below make a thread anonymous.
 */
const area = { districtId: 12, lat: 10.81, lng: 106.7 };

// The top-level comments read 6, 5, 4, 3, 2, 1. An anchor sits at offset 0 of its own OLDER page,
// so offset 1 after comment 3 gives 2 and 1, with four newer ones (6, 5, 4, 3) before the page.
// NEWER turns round and gives 4 and 5, leaving only 6. An unknown anchor starts from the top and
// its offset is dropped, and a reply as anchor stands for its parent: 8 leads to comment 1.
it.each([
  ['the newest page', 'loadType=OLDER&limit=4&offset=0', [6, 5, 4, 3], 0, false],
  ['one comment', 'loadType=OLDER&limit=1&offset=0&commentId=3', [3], 3, false],
  ['the comments before it', 'loadType=OLDER&limit=10&offset=1&commentId=3', [2, 1], 4, true],
  ['the comments after it, oldest first', 'loadType=NEWER&limit=2&offset=0&commentId=3', [4, 5], 1, false],
  ['the comments before a deleted one', 'loadType=OLDER&limit=10&offset=1&commentId=99', [6, 5, 4, 3, 2, 1], 0, true],
  ['the comment that a reply answers', 'loadType=OLDER&limit=1&offset=0&commentId=8', [1], 5, true],
])('pages comments from an anchor: %s', async (_what, query, ids, newerCommentNumber, last) => {
  threadWithComments({});
  for (const version of ['', '/v2']) {
    const answer = await call(me, `GET thread/get-comments${version}?threadId=9000&${query}`);
    expect(idsOf(answer)).toEqual(ids);
    expect(answer).toMatchObject({ data: { newerCommentNumber }, pageable: { last } });
  }
});

// Comment 1 has the replies 12 down to 7. The first path counts the anchor itself, so offset 1 is
// needed to go on after 12; in v2 the anchor is already left out, and offset 0 after 10 starts at
// 9.
it.each([
  ['get-reply-comments?offset=1&replyCommentId=12', [11, 10, 9]],
  ['get-reply-comments/v2?offset=0', [12, 11, 10]],
  ['get-reply-comments/v2?offset=0&replyCommentId=10', [9, 8, 7]],
])('pages replies: %s', async (path, ids) => {
  threadWithComments({});
  const answer = await call(me, `GET thread/${path}&commentId=1&limit=3&loadType=OLDER`);
  expect(idsOf(answer)).toEqual(ids);
});

it('shows the last reply of an ordinary comment, and marks only replies as such', async () => {
  threadWithComments({});
  const { dataArray } = await call(me, 'GET thread/get-comments?threadId=9000&loadType=OLDER&commentId=1&limit=1');
  expect(dataArray[0]).not.toHaveProperty('parentCommentId');
  expect(dataArray[0].lastReplyComment).toMatchObject({ id: 12, parentCommentId: 1, replyCommentNumber: 6 });
});

it('never tells who wrote an anonymous thread or comment', async () => {
  const thread = threadWithComments({ area });
  // Comment 6, the newest, now has the same author as the thread, while 1 to 5 stay with the
  // neighbour. That lets the test compare two records of one hidden person.
  backend.db.threadComments[5]!.authorId = me.id;
  const reader = backend.db.people[2]!;
  const read = async (person: Person) => [
    (await call(person, 'GET get-a-thread?threadId=9000&lat=10.8&lng=106.7')).data,
    ...(await call(person, 'GET thread/get-comments/v2?threadId=9000&loadType=OLDER')).dataArray,
    ...(await call(person, 'GET get-thread-members?threadId=9000')).dataArray,
  ];

  const seen = await read(reader);
  const told = JSON.stringify(seen);
  for (const { fullname, avatar } of [me, neighbour]) {
    expect(told).not.toContain(fullname);
    expect(told).not.toContain(avatar);
  }
  // The thread comes first and its comments follow newest first, so `own` is comment 6 and `other`
  // is comment 5.
  const [shown, own, other] = seen;
  expect([shown.userId, other.userId]).not.toContain(me.id);
  // Other readers see the thread's author under the same id in the comments, so a conversation can
  // be followed, but are never told that it is theirs.
  expect([shown.userId, shown.isOwner, own.isOwner]).toEqual([own.userId, false, false]);
  expect(other.userId).not.toBe(own.userId);
  // The author gets the real id on the thread record but the anonymous one on the comment, so
  // isOwner is what marks the comment as one's own.
  expect((await read(me)).slice(0, 3)).toMatchObject([
    { userId: me.id, isOwner: true },
    { userId: own.userId, isOwner: true },
    { userId: other.userId, isOwner: false },
  ]);

  await call(reader, 'POST zrk/thread/blockAnonymousUser', { threadId: thread.id, anonymousId: other.userId });
  // Blocking by anonymous id hides comments 1 to 5 at once, as they share one author. Only comment
  // 6 is left, and the expected list has no room for entries from the member list either.
  const [{ blockUsers }, ...left] = await read(reader);
  expect([blockUsers, left.map(({ id }) => id)]).toEqual([[other.userId], [6]]);
});

it('sends what happens in an anonymous thread to everybody who has it open', async () => {
  threadWithComments({ area });
  const events: Record<number, [string, Record<string, unknown>][]> = { [me.id]: [], [neighbour.id]: [] };
  const sockets = [me, neighbour].map(person => {
    const socket = io(backend.url, { transports: ['websocket'], query: { Authorization: backend.signIn(person) } });
    // onAny returns the socket itself, so the listener is in place before the socket joins
    // anything.
    return socket.onAny((event, payload) => events[person.id]!.push([event, payload]));
  });
  // Waiting for each acknowledgement ensures that both people are in the thread before the first
  // comment is written; otherwise early events could be missed. Thread 1 has to be turned down.
  for (const socket of sockets) {
    expect(await socket.emitWithAck('JOIN_FORUM_THREAD', { id: 9000 })).toBe('OK');
    expect(await socket.emitWithAck('JOIN_FORUM_THREAD', { id: 1 })).not.toBe('OK');
  }

  const threadId = 9000;
  const { createdComment } = (await call(me, 'POST thread/comment', { threadId, comment: 'Chào' })).data;
  const { id: commentId } = createdComment;
  const reply = { threadId, comment: 'Chào bạn', parentCommentId: commentId };
  const { id: replyId } = (await call(neighbour, 'POST thread/reply-comment', reply)).data.createdComment;
  await call(neighbour, 'POST zrk/upvote-comment', { commentId });
  await call(me, 'POST zrk/downvote-comment', { commentId: replyId });
  // The reply goes before its parent, so that each deletion has an event of its own to check.
  await call(neighbour, 'DELETE thread/delete-comment', { commentId: replyId });
  await call(me, 'DELETE thread/delete-comment', { commentId });
  await call(neighbour, 'POST zrk/downvote-thread', { threadId });

  // The vote on the thread is the last request, and a socket delivers its messages in order. Once
  // this event has reached both people, the earlier ones have arrived too.
  const isLast = ([event]: [string, unknown]) => event === 'VOTE_THREAD';
  await until(() => Object.values(events).every(each => each.some(isLast)));
  sockets.forEach(socket => socket.disconnect());
  for (const person of [me, neighbour]) {
    // Order and number of events must match exactly. The count of 7 covers top-level comments, the
    // six prepared ones and the new one, without the replies. isOwner differs between the two
    // recipients of one event, so a single shared payload wouldn't do.
    expect(events[person.id]).toMatchObject([
      ['NEW_PARENT_COMMENT', { threadId, id: commentId, comments: 7, comment: 'Chào', isOwner: person === me }],
      ['NEW_SUB_COMMENT', { threadId, parentCommentId: commentId, id: replyId, isOwner: person === neighbour }],
      ['VOTE_PARENT_COMMENT', { threadId, commentId, votes: 1 }],
      ['VOTE_SUB_COMMENT', { threadId, parentCommentId: commentId, commentId: replyId, votes: -1 }],
      ['DELETE_SUB_COMMENT', { threadId, parentCommentId: commentId, id: replyId }],
      ['DELETE_PARENT_COMMENT', { threadId, commentId }],
      ['VOTE_THREAD', { threadId, votes: expect.any(Number) }],
    ]);
  }
});

it('notifies each person whom a comment concerns once, and names no anonymous writer', async () => {
  const [, , third, fourth] = backend.db.people;
  const write = async () => {
    backend.db.notifications = [];
    // A mention is written as @[name](id). The neighbour is mentioned and also wrote comment 1,
    // which is being answered, so two reasons must still lead to one notification.
    const comment = `Chào @[${fourth!.fullname}](${fourth!.id}) và @[${neighbour.fullname}](${neighbour.id}) `;
    await call(third!, 'POST thread/reply-comment', { threadId: 9000, parentCommentId: 1, comment });
    return backend.db.notifications;
  };

  threadWithComments({ groupId: undefined });
  const named = await write();
  // The thread's author, the author of the answered comment and the mentioned person are told; the
  // writer is not.
  expect(named.map(({ personId }) => personId).sort()).toEqual([me.id, neighbour.id, fourth!.id]);
  expect(named[0]).toMatchObject({
    typeName: 'FORUM_THREAD_COMMENT',
    title: expect.stringContaining(third!.fullname),
    data: { threadId: 9000, parentCommentId: 1 },
  });

  // Takes away the former thread 9000, so that the id stands for the anonymous one alone.
  backend.db.threads.pop();
  // The author has muted this thread and therefore drops out of the expected recipients.
  threadWithComments({ area, mutedBy: [me.id] });
  const anonymous = await write();
  expect(anonymous.map(({ personId }) => personId).sort()).toEqual([neighbour.id, fourth!.id]);
  expect(JSON.stringify(anonymous)).not.toMatch(`${third!.fullname}|${third!.avatar}`);
});

it('lets only authors, owners and members do what is theirs', async () => {
  // The group starts with its owner as sole member, which makes the neighbour an outsider until
  // joining further down.
  const group = { ...backend.db.groups[0]!, id: 50, ownerId: me.id, memberIds: [me.id] };
  backend.db.groups.push(group);
  threadWithComments({ groupId: 50 });
  const form = { groupId: 50, title: 'Hội mới', description: 'Cho vui', cover: '' };
  // Owning the thread and the group gives no right over comment 1, which the neighbour wrote. The
  // last entry is the owner, who may not leave the group.
  const refused: [Person, string, object][] = [
    [neighbour, 'POST thread/comment', { threadId: 9000, comment: 'Cho mình hỏi' }],
    [neighbour, 'PUT /zrk/update-thread', { threadId: 9000, description: 'Đã sửa', imageNames: [] }],
    [neighbour, 'DELETE delete-thread?threadId', { threadId: 9000 }],
    [me, 'PUT thread/update-comment', { commentId: 1, comment: 'Đã sửa' }],
    [me, 'DELETE thread/delete-comment', { commentId: 1 }],
    [neighbour, 'PUT update-group', form],
    [neighbour, 'DELETE delete-group', { groupId: 50 }],
    [neighbour, 'POST send-group-invitation', { groupId: 50, userIds: [3] }],
    [me, 'POST leave-group', { groupId: 50 }],
  ];
  for (const [person, request, body] of refused) {
    // Comparing the request along with the status makes a failure show which entry it was.
    expect([request, (await call(person, request, body)).status]).toEqual([request, 403]);
  }

  // Joining is all that changes before the first refused comment is sent again, so membership
  // alone must account for the 200. Text of nothing but spaces is still refused, now with 400.
  await call(neighbour, 'POST join-group', { groupId: 50 });
  expect(await call(neighbour, 'POST thread/comment', { threadId: 9000, comment: 'Cho mình hỏi' })).toMatchObject({
    status: 200,
  });
  expect(await call(neighbour, 'POST thread/comment', { threadId: 9000, comment: '  ' })).toMatchObject({
    status: 400,
  });
});

it('founds a group, invites a neighbour, and forgets the group when it is deleted', async () => {
  // This is the address form that groupRecord produces, so the same string can be expected back
  // although the form stores just the picture's name.
  const cover = `${backend.url}/pictures/ex-lg/${backend.db.groups[0]!.cover}`;
  const { createdGroupId: groupId } = (
    await call(me, 'POST create-group', { title: 'Hội mới', description: 'Cho vui', cover })
  ).data;
  await call(me, 'POST send-group-invitation', { groupId, userIds: [neighbour.id] });
  const friends = await call(me, `GET get-group-invite-friends?groupId=${groupId}&limit=50&offset=0`);
  expect(friends.dataArray.filter(({ isSent }: { isSent: boolean }) => isSent)).toMatchObject([
    { userId: neighbour.id },
  ]);
  expect(backend.db.notifications.at(-1)).toMatchObject({ personId: neighbour.id, data: { groupId } });

  // Joining twice must count once: with the founder, memberNumber stays 2.
  await call(neighbour, 'POST join-group', { groupId });
  await call(neighbour, 'POST join-group', { groupId });
  const group = { id: groupId, cover, userId: me.id, isMember: true, memberNumber: 2, followed: expect.any(Boolean) };
  expect((await call(neighbour, `GET get-a-group?groupId=${groupId}`)).data).toMatchObject(group);
  expect((await call(neighbour, 'GET get-my-groups')).data.joinedGroups).toContainEqual(
    expect.objectContaining({ id: groupId }),
  );

  await call(me, 'DELETE delete-group', { groupId });
  // Both reading and joining go through groupOf, so either one answers with the code for a deleted
  // group.
  for (const request of [`GET get-a-group?groupId=${groupId}`, 'POST join-group']) {
    const body = request.startsWith('POST') ? { groupId } : undefined;
    expect(await call(neighbour, request, body)).toMatchObject({ status: 404, responseCode: 559 });
  }
});

it('starts the news afresh at offset 0, and otherwise pages through what was there', async () => {
  const news = async (query: string) => call(me, `GET newsfeed/get-pellino-threads?limit=2&${query}`);
  const first = await news('offset=0');
  const atDate = encodeURIComponent(first.pageable.atDate);
  const rest = idsOf(await news(`offset=2&atDate=${atDate}`));
  // Dates are compared to the millisecond and an equal one still counts as existing, so without
  // this pause the new thread could fall within the first page's atDate.
  await new Promise(resolve => setTimeout(resolve, 5));
  threadWithComments({ createdAt: new Date() });
  expect(idsOf(await news(`offset=2&atDate=${atDate}`))).toEqual(rest);
  // Offset 0 ignores the atDate sent along: thread 9000 comes in on top and pushes the former
  // first thread to second place.
  expect(idsOf(await news(`offset=0&atDate=${atDate}`))).toEqual([9000, idsOf(first)[0]]);
});

it("counts other users' new anonymous threads, nearby or everywhere", async () => {
  const old = new Date(Date.now() - 5 * 24 * 3600_000);
  threadWithComments({ area, createdAt: new Date() });
  // Keeps just the thread added above, so that samples don't enter the counts.
  backend.db.threads = backend.db.threads.slice(-1);
  // Of the neighbour's four threads, the first is new and about 1 km from the point asked for. The
  // second is five days old, the third lies some 20 km north, and the fourth has no area and so
  // isn't anonymous. That leaves 1 nearby and 2 everywhere; the thread by `me` counts in neither.
  threadWithComments({ area, createdAt: new Date(), authorId: neighbour.id });
  threadWithComments({ area, createdAt: old, authorId: neighbour.id });
  threadWithComments({ area: { ...area, lat: 11 }, createdAt: new Date(), authorId: neighbour.id });
  threadWithComments({ area: undefined, createdAt: new Date(), authorId: neighbour.id });
  const count = async (threads: string) =>
    (await call(me, `GET zrk/newsfeed/${threads}/new-count?lat=10.8106&lng=106.7091&radius=3`)).data.number;
  expect([await count('get-threads'), await count('get-global-threads')]).toEqual([1, 2]);
});
