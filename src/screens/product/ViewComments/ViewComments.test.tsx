/*
 * Drives the rendered comments screen against a fake backend whose answers the tests release one
 * at a time or register up front, so the order in which requests, answers and presses interleave
 * is part of what is tested. `show` mounts the screen and can answer its first page, `send` and
 * `choose` act as the user, and `shownComments` and `typed` read the outcome back. Generated
 * comments carry their id in the text ("Câu 4"), which lets the order on screen be compared as a
 * plain array.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { setStringAsync } from 'expo-clipboard';

import { ApiError } from '@/models/ApiError';
import type { ProductCommentModel } from '@/models/ProductCommentModel';
import {
  deleteCommentOfProductApi,
  downvoteCommentOfProductApi,
  getCommentsOfProductApi,
  getSubCommentsOfProductApi,
  submitACommentOfProductApi,
  submitASubCommentOfProductApi,
  upvoteCommentOfProductApi,
} from '@/services/product/productApis';
import { backend, getState, goBack, navigate, press, renderScreen, toasts, typeText, waitForSheet } from '@/testing';

import { ViewComments } from './ViewComments';

jest.mock('expo-clipboard');

/**
 * Generated authors have the id 100 + comment id, so a badge shows up only where a test sets
 * `userId` to one of these two.
 */
const [VIEWER_ID, SELLER_ID] = [15, 3];
const COMPOSER = 'Viết bình luận của bạn';
const REFUSAL = { responseCode: 403, responseText: 'Không được phép' };

/**
 * `fields` is spread last and therefore overrides any default, `id` included.
 */
const comment = (id: number, fields?: Partial<ProductCommentModel>): ProductCommentModel => ({
  id,
  comment: `Câu ${id}`,
  userId: 100 + id,
  fullname: `Người ${id}`,
  createdAt: '2024-05-01T08:00:00',
  ...fields,
});
const reply = (id: number) => comment(id, { parentCommentId: 1 });
/**
 * `offset` is where the page starts and `last` defaults to true, so a test must pass false to be
 * offered a further page.
 */
const page = (dataArray: ProductCommentModel[], offset = 0, last = true) => ({
  dataArray,
  pageable: { offset, limit: 5, last },
});

/**
 * Without `firstPage` the first request stays pending, and the test can fail it or answer it late.
 * The seller id is passed as a string although comments hold numeric user ids, so the badges also
 * depend on a comparison across both types.
 */
async function show(firstPage?: ReturnType<typeof page>) {
  await renderScreen(<ViewComments />, {
    name: 'ViewComments',
    params: { productId: 7, sellerId: String(SELLER_ID) },
    state: { MyProfile: { userProfile: { ...getState().MyProfile.userProfile, id: VIEWER_ID } } },
  });
  if (firstPage) {
    await backend.lastCall(getCommentsOfProductApi).reply(firstPage);
  }
}

async function send(text: string) {
  typeText(COMPOSER, text);
  await press('Gửi bình luận');
}

/**
 * The options exist only once the sheet has opened, hence the wait between the long press and the
 * option.
 */
async function choose(option: string, text: string) {
  fireEvent(screen.getByText(text), 'longPress');
  await waitForSheet();
  await press(option, { waitMs: 1200 });
}

/**
 * The pattern is anchored at the start, so a pending "Đang gửi: Câu 2" is not counted as a listed
 * comment.
 */
const shownComments = () => screen.queryAllByText(/^Câu/).map(({ props }) => props.children);
const typed = () => screen.getByLabelText(COMPOSER).props.value;

test('a failed first page can be loaded again', async () => {
  await show();
  await backend.lastCall(getCommentsOfProductApi).reply(new ApiError(601));
  // After a failure nothing is known about the comments, so the empty message may appear only
  // after a page that really is empty.
  expect(screen.queryByText('Chưa có bình luận nào!')).toBeNull();
  await press('Tải lại');
  await backend.lastCall(getCommentsOfProductApi).reply(page([]));
  expect(screen.getByText('Chưa có bình luận nào!')).toBeOnTheScreen();
});

test('a new comment goes first and counts towards the next offset', async () => {
  await show(page([comment(3, { userId: SELLER_ID }), comment(2)], 0, false));
  // The leading space must reach the backend unchanged.
  await send(' Câu 4');
  expect(backend.lastCall(submitACommentOfProductApi).body).toEqual({ productId: 7, comment: ' Câu 4' });
  await backend
    .lastCall(submitACommentOfProductApi)
    .reply({ data: { createdComment: comment(4, { userId: VIEWER_ID }) } });
  // Comment 4 is by the viewer and comment 3 by the seller; comment 2 has author 102 and gets no
  // badge.
  expect(screen.getAllByText(/^•/).map(({ props }) => props.children)).toEqual(['• Bạn', '• Chủ thớt']);

  // The offset is 0 + 2 loaded + 1 sent = 3. The failed answer must not move it, so the second
  // press asks for the same page again.
  for (const answer of [new ApiError(601), page([comment(1)], 3)]) {
    await press('Tải thêm bình luận');
    expect(backend.lastCall(getCommentsOfProductApi).query).toEqual({
      productId: 7,
      limit: 5,
      offset: 3,
      loadType: 'OLDER',
    });
    await backend.lastCall(getCommentsOfProductApi).reply(answer);
  }
  expect(shownComments()).toEqual(['Câu 4', 'Câu 3', 'Câu 2', 'Câu 1']);
  expect(screen.queryByText('Tải thêm bình luận')).toBeNull();
});

test('a slow first page does not replace a comment sent in the meantime', async () => {
  await show();
  // Held back here because `lastCall` returns a later request once the list has been refreshed.
  const slowPage = backend.lastCall(getCommentsOfProductApi);
  await send('Câu 2');
  await backend.lastCall(submitACommentOfProductApi).reply({ data: { createdComment: comment(2) } });
  // This page was requested before comment 2 existed. It is ignored, and the refresh started by
  // the new comment brings both.
  await slowPage.reply(page([comment(1)]));
  expect(shownComments()).toEqual(['Câu 2']);
  await backend.lastCall(getCommentsOfProductApi).reply(page([comment(2), comment(1)]));
  expect(shownComments()).toEqual(['Câu 2', 'Câu 1']);
});

test('older replies go above a new one, and all of them stay reachable', async () => {
  await show(page([comment(1, { replyCommentNumber: 3 })]));
  await press('Đáp lại');
  await send('Câu 9');
  const sent = backend.lastCall(submitASubCommentOfProductApi);
  expect(sent.body).toEqual({ productId: 7, parentCommentId: 1, comment: 'Câu 9' });
  await sent.reply({ data: { createdComment: reply(9) } });

  // The sent reply raised the total from 3 to 4 and is itself shown, which leaves 4 - 1 = 3 to
  // load. The second press comes while the first request is running and must not fetch the page
  // twice.
  await press('Xem 3 đáp lại');
  await press('Xem 3 đáp lại');
  expect(backend.calls(getSubCommentsOfProductApi)).toMatchObject([{ query: { commentId: 1, offset: 1 } }]);
  await backend.lastCall(getSubCommentsOfProductApi).reply(page([reply(8), reply(7)], 1, false));
  // Replies 9, 8 and 7 are now held, so 4 - 3 = 1 remains, at offset 3.
  await press('Xem 1 đáp lại');
  await backend.lastCall(getSubCommentsOfProductApi).reply(page([reply(6)], 3));
  // Replies are held newest first but shown oldest first, under their parent.
  expect(shownComments()).toEqual(['Câu 1', 'Câu 6', 'Câu 7', 'Câu 8', 'Câu 9']);
  expect(screen.getAllByRole('button', { name: 'Đáp lại' })).toHaveLength(1);
});

test('a reply that has loaded before its own response counts once', async () => {
  await show(page([comment(1, { replyCommentNumber: 3 })]));
  await press('Đáp lại');
  await send('Câu 9');
  await press('Xem 3 đáp lại');
  await backend.lastCall(getSubCommentsOfProductApi).reply(page([reply(9), reply(8)], 0, false));
  // Reply 9 is already in the list, so its own response must not raise the total: 3 - 2 held = 1
  // left.
  await backend.lastCall(submitASubCommentOfProductApi).reply({ data: { createdComment: reply(9) } });
  expect(shownComments()).toEqual(['Câu 1', 'Câu 8', 'Câu 9']);
  expect(screen.getByText('Xem 1 đáp lại')).toBeOnTheScreen();
});

test('a failed comment comes back with its target, once the composer is empty', async () => {
  // Sending again after a lost answer first looks for the comment among the replies. An empty page
  // means it was not created, so it is posted again.
  backend.on(getSubCommentsOfProductApi, page([]));
  await show(page([comment(1)]));
  await press('Đáp lại');
  await send('Còn không?');
  // Sending empties the composer and drops the target at once, without waiting for the answer.
  expect([typed(), screen.queryByText('Bỏ đáp')]).toEqual(['', null]);
  await backend.lastCall(submitASubCommentOfProductApi).reply(REFUSAL);
  expect([typed(), toasts()]).toEqual(['Còn không?', ['Không được phép']]);

  await press('Gửi bình luận');
  typeText(COMPOSER, 'Một ý khác');
  await backend.lastCall(submitASubCommentOfProductApi).reply(new ApiError(601));
  // Text typed in the meantime is kept; the failed reply waits until that text has been sent.
  expect(typed()).toBe('Một ý khác');
  await press('Gửi bình luận');
  await backend.lastCall(submitACommentOfProductApi).reply();
  expect(typed()).toBe('Còn không?');
  expect(screen.getByText('Đáp lại: Người 1')).toBeOnTheScreen();

  await press('Gửi bình luận');
  typeText(COMPOSER, 'Thôi');
  await backend.lastCall(submitASubCommentOfProductApi).reply(new ApiError(601));
  // Emptying the field by hand and leaving it also makes room for the waiting text.
  typeText(COMPOSER, '');
  fireEvent(screen.getByLabelText(COMPOSER), 'blur');
  expect(typed()).toBe('Còn không?');
});

test('a comment that exists although its answer was lost is shown, not created again', async () => {
  await show(page([comment(1)]));
  for (const [api, listApi, more] of [
    [submitACommentOfProductApi, getCommentsOfProductApi, {}],
    [submitASubCommentOfProductApi, getSubCommentsOfProductApi, { parentCommentId: 1 }],
  ] as const) {
    if (more.parentCommentId) {
      // Comment 5 from the first pass stands above comment 1, so the last button belongs to
      // comment 1.
      await press(screen.getAllByText('Đáp lại').at(-1)!);
    }
    await send('Câu 5');
    await backend.lastCall(api).reply(new ApiError(601));
    const created = comment(5, { ...more, userId: VIEWER_ID, createdAt: new Date().toISOString() });
    await press('Gửi bình luận');
    await backend.lastCall(listApi).reply(page([comment(6, { ...created, userId: 2 }), created]));
    // The second press found the existing comment through the list, so only the first one posted.
    expect(backend.calls(api)).toHaveLength(1);
    expect(typed()).toBe('');
  }
  expect(shownComments()).toEqual(['Câu 5', 'Câu 1', 'Câu 5']);
});

test('a comment that is still being sent is seen when the comments are opened again, and reaches them', async () => {
  await show(page([comment(1)]));
  for (const { text, answer } of [
    { text: 'Câu 2', answer: { data: { createdComment: comment(2) } } },
    { text: 'Câu 3', answer: REFUSAL },
  ]) {
    await send(text);
    // The request outlives the screen: it is answered only after the comments have been opened and
    // loaded again.
    await goBack();
    await navigate('ViewComments', { productId: 7 });
    await backend.lastCall(getCommentsOfProductApi).reply(page([comment(1)]));
    expect(screen.getByText(`Đang gửi: ${text}`)).toBeOnTheScreen();
    await backend.lastCall(submitACommentOfProductApi).reply(answer);
    expect(screen.queryByText(/^Đang gửi/)).toBeNull();
    // A success joins the reloaded list, while a refusal puts the text back into the new composer.
    expect([shownComments(), typed()]).toEqual(text === 'Câu 2' ? [['Câu 2', 'Câu 1'], ''] : [['Câu 1'], 'Câu 3']);
  }
});

test('a failed comment never takes the place of an answer that has just begun', async () => {
  await show(page([comment(2), comment(1)]));
  await send('Còn không?');
  await press(screen.getAllByText('Đáp lại')[1]!);
  await backend.lastCall(submitACommentOfProductApi).reply(new ApiError(601));
  // The composer is empty but already has a reply target. Restoring the failed top-level comment
  // here would turn it into a reply to comment 1, so it waits until the target is dropped.
  expect(typed()).toBe('');
  expect(screen.getByText('Đáp lại: Người 1')).toBeOnTheScreen();
  await press('Bỏ đáp');
  expect(typed()).toBe('Còn không?');
  expect(screen.queryByText('Bỏ đáp')).toBeNull();
});

test('spaces alone send nothing and drop the reply target', async () => {
  await show(page([comment(1)]));
  await press('Đáp lại');
  await send('  ');
  // The one call is the first page; the spaces stay in the field.
  expect([typed(), screen.queryByText('Bỏ đáp'), backend.calls().length]).toEqual(['  ', null, 1]);
});

test('a vote whose answer was lost shows what the backend holds, and the next press changes that', async () => {
  await show(page([comment(2), comment(1, { votes: 4 })]));
  await press(screen.getAllByLabelText('Bình luận hữu ích')[1]!);
  // Newer comments have moved it to the next page.
  const newer = Array.from({ length: 10 }, (_, index) => comment(20 - index));
  // Comment 1 was at index 1, so the search starts at offset 1. That page holds ten newer
  // comments, and the next one, at 1 + 10 = 11, has it.
  backend.on(getCommentsOfProductApi, ({ query }) =>
    query.offset === 1 ? page(newer, 1, false) : page([comment(1, { vote: 'UP', votes: 5 })], 11),
  );
  await backend.lastCall(upvoteCommentOfProductApi).reply(new ApiError(601));
  expect(screen.getByText('5')).toBeOnTheScreen();

  await press(screen.getAllByLabelText('Bình luận không hữu ích')[1]!);
  expect(backend.calls(upvoteCommentOfProductApi)).toHaveLength(1);
  await backend.lastCall(downvoteCommentOfProductApi).reply({ data: { vote: 'DOWN', votes: 3 } });
  expect(screen.getByText('3')).toBeOnTheScreen();
});

test('a vote and a deletion show only once the backend has agreed', async () => {
  await show(page([comment(1, { votes: 4, replyCommentNumber: 2 })]));
  await press('Bình luận hữu ích');
  expect(screen.getByText('4')).toBeOnTheScreen();
  // The answer is 6 rather than 4 + 1, which shows that the score comes from the backend and is
  // not counted locally.
  await backend.lastCall(upvoteCommentOfProductApi).reply({ data: { vote: 'UP', votes: 6 } });
  expect(screen.getByText('6')).toBeOnTheScreen();
  await press(/trước$|tới$/);
  expect(screen.getByText('08:00 01/05/24')).toBeOnTheScreen();

  await choose('Copy nội dung', 'Câu 1');
  expect(setStringAsync).toHaveBeenCalledWith('Câu 1');
  // The refusal must leave the comment in place, or the second pass would find no "Câu 1" to
  // press.
  for (const answer of [REFUSAL, {}]) {
    await choose('Xoá bình luận', 'Câu 1');
    await backend.lastCall(deleteCommentOfProductApi).reply(answer);
  }
  expect(screen.getByText('Bình luận đã được xoá')).toBeOnTheScreen();
  // Deleting a comment keeps its replies reachable.
  expect(screen.getByText('Xem 2 đáp lại')).toBeOnTheScreen();
});
