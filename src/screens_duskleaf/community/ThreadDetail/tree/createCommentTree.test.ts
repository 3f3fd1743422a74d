/*
 * Drives the comment tree of an anonymous thread against a fake backend, whose answers are given
 * by hand. Each test opens the tree with a first page, then changes or loads something and looks
 * at the resulting rows. Holding answers back is what lets the tests overlap requests, or slip a
 * live reply in between. They cover row identity, replacing, repeated and parallel loading, and
 * the count of remaining replies.
 */
import type { ForumComment } from '@/models/ForumComment';
import { getCommentsZRKApi, getSubCommentsZRKApi } from '@/services/forum/commentApis';
import { backend, perform } from '@/testing';

import { createCommentTree } from './createCommentTree';

const comment = (id: number, more?: Partial<ForumComment>): ForumComment => ({ id, comment: `${id}`, ...more });
/**
 * Newest first, as the tree keeps them: descending(20, 3) gives 20, 19, 18.
 */
const descending = (from: number, count: number) => Array.from({ length: count }, (_, index) => comment(from - index));

async function openTree(page: ForumComment[]) {
  const tree = createCommentTree();
  // The request has to be under way before the next line can answer it.
  await perform(() => tree.open({ id: 7, isZrk: true }));
  await backend.lastCall(getCommentsZRKApi).reply({ dataArray: page, pageable: { limit: 10, offset: 0, last: false } });
  return tree;
}

test('among 500 comments, a change keeps every other row as it is', async () => {
  const tree = await openTree(descending(500, 500));
  // Returns the ids of rows that are new objects after the change; a removed row leaves no new
  // object and so isn't listed.
  const changedBy = (change: () => void) => {
    const before = new Set(tree.getState().rows);
    change();
    return tree.getState().rows!.flatMap(row => (before.has(row) ? [] : [row.comment.id]));
  };

  expect(changedBy(() => tree.addComment(comment(501)))).toEqual([501]);
  expect(changedBy(() => tree.addReply(comment(600, { parentCommentId: 250 })))).toEqual([250]);
  // Relies on the step before: 600 is now a reply under 250, so that row is the one to change.
  expect(changedBy(() => tree.change(600, { votes: 3 }))).toEqual([250]);
  // A string id must find the comment with the numeric one.
  expect(changedBy(() => tree.change('499', { votes: 3 }))).toEqual([499]);
  expect(changedBy(() => tree.remove(400))).toEqual([]);
});

test('an edited comment loses the photo that was removed', async () => {
  const tree = await openTree([comment(1, { image: 'a.jpg' })]);
  tree.replace(comment(1));
  // Merging the old comment with the new one would keep 'a.jpg', so the tree has to replace it
  // whole.
  expect(tree.getState().rows![0]!.comment).not.toHaveProperty('image');
});

test('asks for a page once, and again after a failure', async () => {
  const tree = await openTree(descending(20, 10));
  const loadTwice = () => perform(() => void [tree.loadOlder(), tree.loadOlder()]);
  await loadTwice();
  // One call opened the tree, so both loads together made just one.
  expect(backend.calls(getCommentsZRKApi)).toHaveLength(2);
  await backend.lastCall(getCommentsZRKApi).reply({ responseCode: 500 });
  expect(tree.getState().rows).toHaveLength(10);

  await loadTwice();
  // The page holds 11 to 2 and 11 is there already, so nine rows are added and 19 remain in order.
  await backend.lastCall(getCommentsZRKApi).reply({ dataArray: descending(11, 10) });
  expect(tree.getState().rows!.map(row => row.comment.id)).toEqual(descending(20, 19).map(({ id }) => id));
});

test('newer comments load while older ones are still on their way', async () => {
  const tree = await openTree(descending(20, 10));
  await perform(() => void [tree.loadOlder(), tree.loadNewer()]);
  const [, older, newer] = backend.calls(getCommentsZRKApi);
  // Newer pages arrive oldest first, hence 21 before 22, and are turned round for the rows.
  await newer!.reply({ dataArray: [comment(21), comment(22)] });
  expect(tree.getState().loading).toEqual(['OLDER']);
  await older!.reply({ dataArray: descending(10, 10) });
  expect(tree.getState().rows!.map(row => row.comment.id)).toEqual(descending(22, 22).map(({ id }) => id));
});

test('the number of remaining replies leaves out those that arrived live meanwhile', async () => {
  const tree = await openTree([comment(1, { replyCommentNumber: 11 })]);
  const row = () => tree.getState().rows![0]!;
  await perform(() => tree.loadReplies(1));
  tree.addReply(comment(40, { parentCommentId: 1 }));
  // The page is 40 to 31. Reply 40 is held already, so nine are new, and 11 - 9 leaves 2.
  await backend.lastCall(getSubCommentsZRKApi).reply({ dataArray: descending(40, 10) });
  expect(row()).toMatchObject({ remaining: 2, replies: { length: 10 } });
});
