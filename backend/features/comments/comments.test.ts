/*
 * Checks the comment endpoints against a started backend, from the request through to the answer.
 * Both tests share one backend and one item sold by person 1, so what one test stores is still
 * there for the next. `write` picks the endpoint for a comment or a reply and goes through
 * `callAs`, which signs the person in for each call.
 */
import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';
import type { Item } from '../products/records';

let backend: Backend;
let item: Item;

beforeAll(async () => {
  backend = await startBackend();
  item = backend.db.items.find(({ sellerId }) => sellerId === 1)!;
});
afterAll(() => backend.close());

const callAs = (personId: number, method: string, path: string, body?: object) =>
  callBackend(backend, `${method} /private/product-comment/${path}`, {
    token: backend.signIn(backend.db.people.find(({ id }) => id === personId)!),
    body,
  });
const write = (personId: number, comment: unknown, parentCommentId?: number) =>
  callAs(personId, 'POST', parentCommentId ? 'reply-comment' : 'comment', {
    productId: item.id,
    comment,
    parentCommentId,
  });

it('lists the newest first, toggles votes, and lets only the author delete', async () => {
  const { id } = (await write(2, 'Còn không?')).data.createdComment;
  await write(1, 'Còn', id);
  await write(2, 'Tốt quá', id);
  // Two replies exist and the limit is 1, so the page must hold the later one and report that more
  // follow.
  const replies = await callAs(3, 'GET', `get-reply-comments?commentId=${id}&limit=1&offset=0`);
  expect(replies).toMatchObject({
    dataArray: [{ comment: 'Tốt quá', parentCommentId: id }],
    pageable: { last: false },
  });

  const vote = async (path: string) => (await callAs(3, 'POST', path, { commentId: id })).data;
  expect(await vote('upvote-comment')).toEqual({ vote: 'UP', votes: 1 });
  // The opposite vote replaces the first one, so the score goes from 1 to -1 and not to 0; the
  // same vote again withdraws it.
  expect(await vote('downvote-comment')).toEqual({ vote: 'DOWN', votes: -1 });
  expect(await vote('downvote-comment')).toEqual({ vote: 'NONE', votes: 0 });

  // Person 1 sells the item, yet selling it gives no right to delete another person's comment.
  expect(await callAs(1, 'DELETE', 'delete-comment', { commentId: id })).toMatchObject({ status: 403 });
  await callAs(2, 'DELETE', 'delete-comment', { commentId: id });
  const [newest] = (await callAs(3, 'GET', `get-comments?productId=${item.id}&limit=5&offset=0`)).dataArray;
  // A deleted comment keeps its place and its two replies, and only its text is blanked.
  expect(newest).toMatchObject({ id, isDeleted: true, comment: '', replyCommentNumber: 2 });
  expect(newest).not.toHaveProperty('parentCommentId');
});

it('refuses bad texts, a reply to a reply, and a blocked user', async () => {
  const { id } = (await write(2, 'Hỏi')).data.createdComment;
  const replyId = (await write(1, 'Đáp', id)).data.createdComment.id;
  // The block is written straight to the database and stays for the rest of the run.
  backend.db.blocks.push({ blockerId: 1, blockedId: 4 });
  // In turn: a blank text, 241 characters where 240 are allowed, a text that isn't a string, a
  // reply to a reply, and a valid text from the blocked person. `Promise.all` keeps this order, so
  // each status lines up with its case.
  const answers = [write(2, ' '), write(2, 'a'.repeat(241)), write(2, {}), write(2, 'a', replyId), write(4, 'a')];
  expect((await Promise.all(answers)).map(({ status }) => status)).toEqual([400, 400, 400, 400, 403]);
});
