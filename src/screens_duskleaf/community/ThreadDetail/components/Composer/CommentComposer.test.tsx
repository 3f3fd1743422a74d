import { screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { beginSession } from '@/flows/session/beginSession';
import { ApiError } from '@/models/ApiError';
import type { ForumComment } from '@/models/ForumComment';
import type { UploadResponse } from '@/platform/fileUpload/types';
import {
  getCommentsApi,
  getMentionSuggestionApi,
  getSubCommentsApi,
  replyACommentApi,
  submitACommentApi,
  updateACommentApi,
} from '@/services/forum/commentApis';
import { LoginSuccessAction } from '@/state/Login/actions';
import {
  alerts,
  backend,
  deferred,
  getState,
  goBack,
  navigate,
  paramsOf,
  perform,
  press,
  renderScreen,
  toasts,
  typeText,
  wait,
} from '@/testing';
import { pickPhotos, uploadFiles } from '@/testing/gallery';

import { ThreadContext, type ThreadContextValue, useIsTarget, useThread } from '../../ThreadContext';
import { createCommentTree } from '../../tree/createCommentTree';

import { CommentComposer, type CommentComposerRef } from './CommentComposer';

const FIELD = 'Viết bình luận...';
const ME = 1;
const chair = { id: 9, productName: 'Ghế mây', price: 200_000 };
const comment: ForumComment = { id: 5, userId: 2, fullname: 'Lan', comment: 'Còn không?' };
/**
 * A reply under comment 4, so an answer to it has to go to 4 and not to its own id 6.
 */
const reply: ForumComment = { ...comment, id: 6, parentCommentId: 4 };

const [addAComment, updateAComment, onRowRender] = [jest.fn(), jest.fn(), jest.fn()];
/**
 * Made anew by each open(), and read by tests to see what is being answered or edited.
 */
let tree: ReturnType<typeof createCommentTree>;
const composer = createRef<CommentComposerRef>();

const answer = (target: ForumComment) => perform(() => composer.current!.answer(target));
const edit = (target: ForumComment) => perform(() => composer.current!.edit(target));

/** Reads what a comment of the list reads. */
function ListRow() {
  useThread();
  useIsTarget(comment.id);
  onRowRender();
  return null;
}

/**
 * Renders the composer in thread 7. The context value is made once, outside any component, so a
 * new render of ListRow can't come from a changed value. Fields in more replace the defaults.
 */
async function open(more?: Partial<ThreadContextValue>) {
  tree = createCommentTree();
  // The tree starts with one loaded comment, the one that most tests answer or edit.
  tree.addComment(comment);
  const thread: ThreadContextValue = {
    threadId: 7,
    isMember: true,
    author: { userId: 3, groupId: 8 },
    tree,
    addAComment,
    removeAComment: jest.fn(),
    updateAComment,
    joinGroupSuccess: jest.fn(),
    setReplyTo: jest.fn(),
    setEditting: jest.fn(),
    ...more,
  };
  await renderScreen(
    <ThreadContext value={thread}>
      <ListRow />
      <CommentComposer ref={composer} />
    </ThreadContext>,
    {
      name: 'ThreadDetail',
      params: { id: 7 },
      state: { MyProfile: { userProfile: { ...getState().MyProfile.userProfile, id: ME } } },
    },
  );
}

/**
 * Looks the field up at each call, because leaving the screen and coming back mounts another one.
 */
const field = () => screen.getByPlaceholderText(FIELD);

/**
 * Picks a photo whose upload stays open, and returns the function that ends it. HTTP says 200 in
 * either case; the responseCode inside the data tells whether the photo was stored, which the
 * tests do with 205 and refuse with 400.
 */
async function pickPhoto() {
  const upload = deferred<UploadResponse>();
  uploadFiles.mockReturnValueOnce(upload.promise);
  await pickPhotos('Thêm ảnh', 'a.jpg');
  return (responseCode: number) =>
    upload.resolve({ status: 200, data: JSON.stringify({ responseCode, data: { imageName: 'stored.jpg' } }) });
}

/**
 * Chooses the product as the other screen would: it calls the callback that the composer passed in
 * the route params, then goes back.
 */
async function pickItem() {
  await press('Thêm mặt hàng');
  await perform(() => paramsOf('ShareableProduct').callback?.(chair));
  await goBack();
}

// An answer to a comment goes under its own id, an answer to a reply under the reply's parent.
// Since the parent no longer tells who is meant, a mention of the author is put in front, except
// when the viewer is answering himself. That is recognised by the user id or, for anonymous
// replies, by isOwner.
test.each([
  ['a comment', comment, { comment: 'Còn', parentCommentId: 5 }],
  ["somebody's reply", reply, { comment: '@[Lan](2) Còn', parentCommentId: 4 }],
  ['an own reply', { ...reply, userId: ME }, { comment: 'Còn', parentCommentId: 4 }],
  ['an own anonymous reply', { ...reply, isOwner: true }, { comment: 'Còn', parentCommentId: 4 }],
])('answers %s', async (_, target, body) => {
  await open();
  await answer(target);
  typeText(FIELD, 'Còn');
  await press('Gửi');
  expect(backend.lastCall(replyACommentApi).body).toEqual({ threadId: 7, ...body });
  // Checked before the backend has answered: the composer lets go of the target as soon as the
  // answer is sent.
  expect(screen.queryByText('Bỏ đáp')).toBeNull();

  await backend.lastCall(replyACommentApi).reply({ data: { createdComment: reply } });
  expect(addAComment).toHaveBeenCalledWith(reply);
});

test('an edit starts with the whole comment, and can remove the photo', async () => {
  const edited = { ...comment, comment: 'Hỏi @[Lan](2) nhé', image: 'old.jpg' };
  await open();
  await edit(edited);
  expect(field()).toHaveTextContent('Hỏi @Lan nhé');

  await press('Xoá ảnh');
  typeText(FIELD, 'Hỏi chị @Lan nhé');
  await press('Gửi');
  // The removed photo is sent as null, and so is the product that the comment never had. An edit
  // names both, also when they are empty.
  expect(backend.lastCall(updateACommentApi).body).toEqual({
    commentId: 5,
    comment: 'Hỏi chị @[Lan](2) nhé',
    image: null,
    productId: null,
  });
  await backend.lastCall(updateACommentApi).reply({ data: { updatedComment: comment } });
  expect(updateAComment).toHaveBeenCalledWith(comment);
  expect(field()).toHaveTextContent('');

  await edit(edited);
  await press('Huỷ');
  expect(field()).toHaveTextContent('');
  // Cancelling must clear the target in the tree too, not only the field.
  expect(tree.getState().editting).toBeUndefined();
});

test('an own answer whose mention makes it longer than a comment may be can be edited', async () => {
  // The mention takes 10 characters as it is stored, so the whole text has 290, ten more than a
  // new comment may have.
  const answered = `@[Lan](2) ${'a'.repeat(280)}`;
  await open();
  await edit({ ...reply, comment: answered });
  await perform(() => field().props.onFocus({}));
  expect(screen.getByText('290/290')).toBeOnTheScreen();
  expect(field().props.maxLength).toBe('@Lan '.length + 280);
  await press('Huỷ');
  typeText(FIELD, answered);
  // After the edit the ordinary limit is back, and the same 290 characters are cut to 280.
  expect(screen.getByText('280/280')).toBeOnTheScreen();
});

test('an edit sets aside what is being written, and brings it back once it has been answered', async () => {
  await open();
  await answer(comment);
  typeText(FIELD, 'Hỏi @[Hùng](4) nhé');
  const finish = await pickPhoto();
  // The photo is stored before the edit begins, so it belongs to the answer that is set aside.
  await perform(() => finish(205));

  await edit({ ...comment, id: 8, comment: 'Của mình' });
  expect(field()).toHaveTextContent('Của mình');
  expect(screen.queryByText('Bỏ đáp')).toBeNull();
  await press('Gửi');
  // The edit must not take over the photo of the answer, hence the null.
  expect(backend.lastCall(updateACommentApi).body).toMatchObject({ commentId: 8, comment: 'Của mình', image: null });
  await press('Gửi');
  // The second press finds an empty composer. The answer that was set aside isn't back yet and so
  // can't be sent by mistake.
  expect(backend.calls(replyACommentApi)).toEqual([]);
  expect(field()).toHaveTextContent('');

  await backend.lastCall(updateACommentApi).reply(new ApiError(500));
  // After the failure the edit returns first. The answer has to wait until the edit has succeeded.
  expect(field()).toHaveTextContent('Của mình');
  await press('Gửi');
  await backend.lastCall(updateACommentApi).reply();
  expect(field()).toHaveTextContent('Hỏi @Hùng nhé');
  await press('Gửi');
  // Everything is back: the comment being answered, the mention with its id, and the stored photo.
  const body = { threadId: 7, parentCommentId: 5, comment: 'Hỏi @[Hùng](4) nhé', image: 'stored.jpg' };
  expect(backend.lastCall(replyACommentApi).body).toEqual(body);
});

test('an answer ends an edit, whose changes wait until it is sent or cancelled', async () => {
  await open();
  await edit({ ...comment, id: 8, comment: 'Của mình' });
  typeText(FIELD, 'Của mình, đã sửa');
  await answer(comment);
  // The answer starts empty and doesn't inherit the changed text of the edit.
  expect(field()).toHaveTextContent('');
  expect(screen.queryByText('Chỉnh sửa bình luận')).toBeNull();
  await press('Bỏ đáp');
  // Giving up the answer brings back the edit with its changes, not the comment as it was.
  expect(field()).toHaveTextContent('Của mình, đã sửa');

  await answer(comment);
  typeText(FIELD, 'Còn nhé');
  await press('Gửi');
  expect(backend.lastCall(replyACommentApi).body).toEqual({ threadId: 7, parentCommentId: 5, comment: 'Còn nhé' });
  await backend.lastCall(replyACommentApi).reply();
  // Sending the answer must not send the edit that waits behind it.
  expect(backend.calls(updateACommentApi)).toEqual([]);
  expect(field()).toHaveTextContent('Của mình, đã sửa');
  await press('Huỷ');
  expect(field()).toHaveTextContent('');
});

test('an unsent edit comes back only over the text for which it was written', async () => {
  await open();
  // Begins to edit the first comment as the tree has it now, changes the text and leaves the
  // screen without sending.
  const leaveEdit = async (text: string) => {
    await edit(tree.getState().rows![0]!.comment);
    typeText(FIELD, text);
    await goBack();
  };
  // An ordinary comment, which then waits underneath the edit.
  typeText(FIELD, 'Mình ở gần');
  await leaveEdit('Còn hàng không?');
  await navigate('ThreadDetail', { id: 7 });
  expect(field()).toHaveTextContent('Còn hàng không?');
  await goBack();
  // Opened again, the thread has yet to load its comments.
  tree.clear();
  tree.setTarget({});
  await navigate('ThreadDetail', { id: 7 });
  // The comment isn't loaded, so it can't be known yet whether the edit still fits, and nothing is
  // shown.
  expect(field()).toHaveTextContent('');
  // The comment comes with another text than the one that was edited. The edit is dropped, and the
  // ordinary comment beneath it appears.
  await perform(() => tree.addComment({ ...comment, comment: 'Bán chưa?' }));
  expect(field()).toHaveTextContent('Mình ở gần');
  expect(getState().Writes.unsent).toEqual({});
  typeText(FIELD, '');

  // A second edit begins with the first one, which is still being sent.
  await edit({ ...comment, comment: 'Bán chưa?' });
  typeText(FIELD, 'Bán chưa bạn?');
  await press('Gửi');
  // Passes the old text, yet the field shows the one that is on its way to the backend.
  await edit({ ...comment, comment: 'Bán chưa?' });
  expect(field()).toHaveTextContent('Bán chưa bạn?');
  await leaveEdit('Bán chưa bạn ơi?');
  await backend.lastCall(updateACommentApi).reply();
  await perform(() => tree.replace({ ...comment, comment: 'Bán chưa bạn?' }));
  await navigate('ThreadDetail', { id: 7 });
  // This edit was written over "Bán chưa bạn?", which is now the text of the comment, so it still
  // fits and comes back.
  expect(field()).toHaveTextContent('Bán chưa bạn ơi?');
});

test('what failed says why and comes back whole, once the composer is empty', async () => {
  await open();
  await answer(comment);
  await pickItem();
  await press('Gửi');
  typeText(FIELD, 'Bình luận khác');
  await backend.lastCall(replyACommentApi).reply(new ApiError(400, 'Bài viết đã khoá'));
  expect(toasts()).toEqual(['Bài viết đã khoá']);
  // The failed answer must not overwrite what has been typed since. It waits until that has been
  // sent.
  expect(field()).toHaveTextContent('Bình luận khác');

  await press('Gửi');
  // The new comment has neither the parent nor the product of the failed answer.
  expect(backend.lastCall(submitACommentApi).body).toEqual({ threadId: 7, comment: 'Bình luận khác' });
  await backend.lastCall(submitACommentApi).reply();
  // Now that the composer is empty, the failed answer is there again with its item and its target.
  expect(screen.getByText('Ghế mây')).toBeOnTheScreen();
  expect(tree.getState().replyTo).toBe(comment);
  await press('Gửi');
  expect(backend.lastCall(replyACommentApi).body).toEqual({
    threadId: 7,
    comment: '',
    parentCommentId: 5,
    productId: 9,
  });
});

test('what failed after its writer had left says so, and is there again when he comes back', async () => {
  backend.on(getSubCommentsApi, { dataArray: [] });
  await open();
  await answer(comment);
  typeText(FIELD, 'Mai mình qua');
  await press('Gửi');
  // Leaves while the answer is still on its way, so the failure arrives with no composer on the
  // screen.
  await goBack();
  await backend.lastCall(replyACommentApi).reply(new ApiError(500, 'Máy chủ gặp sự cố'));
  // The toast names the action besides the reason, as the writer is somewhere else by now. While
  // he is in the composer, the reason alone is shown.
  expect(toasts()).toEqual(['Gửi bình luận thất bại. Máy chủ gặp sự cố']);

  // It also survives a visit in which it is only read.
  for (let visit = 0; visit < 2; visit++) {
    await navigate('ThreadDetail', { id: 7 });
    expect(field()).toHaveTextContent('Mai mình qua');
    // Equal but not required to be the same object, unlike in the test above, since the screen has
    // been left in between.
    expect(tree.getState().replyTo).toEqual(comment);
    await goBack();
  }
  await navigate('ThreadDetail', { id: 7 });
  await press('Gửi');
  await backend.lastCall(replyACommentApi).reply();
  await goBack();
  await navigate('ThreadDetail', { id: 7 });
  // Once it has been sent, nothing remains to come back.
  expect(field()).toHaveTextContent('');
});

test('what somebody leaves behind waits for him alone, also if he has signed in on the same screen', async () => {
  await open();
  // The user changes while the composer is on the screen. What is typed from here on has to be
  // kept for the new one.
  await perform(() => beginSession(LoginSuccessAction({ token: 'lan' }, 'username/password')));
  typeText(FIELD, 'Mai mình qua');
  await goBack();
  await navigate('ThreadDetail', { id: 7 });
  expect(field()).toHaveTextContent('Mai mình qua');

  await perform(() => beginSession(LoginSuccessAction({ token: 'minh' }, 'username/password')));
  // The text of the previous user is still in the field when the next one signs in. Leaving must
  // not store it under the new name.
  await goBack();
  await navigate('ThreadDetail', { id: 7 });
  expect(field()).toHaveTextContent('');
});

test('a comment that exists although its answer was lost is shown, not created again', async () => {
  // Sends the same text each time and fails with 601, which here is the case of a lost answer: the
  // comment may or may not exist.
  const sendAndLose = async () => {
    typeText(FIELD, 'Chấm');
    await press('Gửi');
    await backend.lastCall(submitACommentApi).reply(new ApiError(601));
  };
  const own = { ...comment, userId: ME, comment: 'Chấm', createdAt: new Date().toISOString() };
  // Three comments with the same text, each of which differs from the lost one in one respect: its
  // author, its photo, or its time, which is an hour earlier.
  const others = [
    { ...own, id: 10, userId: 2 },
    { ...own, id: 11, image: 'a.jpg' },
    { ...own, id: 12, createdAt: new Date(Date.now() - 3_600_000).toISOString() },
  ];
  await open();
  await sendAndLose();
  await press('Gửi');
  // The second press asks for the latest comments before it sends anything. The lost comment is
  // among them, so it is added and the count of submissions stays at 1.
  await backend.lastCall(getCommentsApi).reply({ dataArray: [...others, own] });
  expect(backend.calls(submitACommentApi)).toHaveLength(1);
  expect(addAComment.mock.calls).toEqual([[own]]);
  expect(field()).toHaveTextContent('');

  // The next one is meant as another comment, also if it doesn't get through at first.
  await sendAndLose();
  // The comment just found doesn't hold back a second one with the same text; it is sent at once.
  expect(backend.calls(submitACommentApi)).toHaveLength(2);
  await press('Gửi');
  await backend.lastCall(getCommentsApi).reply({ dataArray: [...others, own] });
  // The list still contains only the first comment, which has already been accounted for. The
  // second one therefore counts as missing and is sent again.
  expect(backend.calls(submitACommentApi)).toHaveLength(3);
});

test('a comment is shown while it is sent only if that takes a while, and the button is free for the next', async () => {
  const button = () => screen.getByRole('button', { name: 'Gửi' });
  await open();
  typeText(FIELD, 'Còn không?');
  await press('Gửi', { waitMs: 300 });
  expect(button()).toBeBusy();
  // At 300 ms only the button shows that something is being sent. The line with the text appears
  // by 600 ms, so a quick answer causes no flicker.
  expect(screen.queryByText(/^Đang gửi/)).toBeNull();
  await wait(300);
  expect(screen.getByText('Đang gửi: Còn không?')).toBeOnTheScreen();
  typeText(FIELD, 'Mai mình qua');
  // The first comment is still unanswered, yet typing the next one is enough to free the button.
  expect(button()).not.toBeBusy();
});

test('a photo is sent once it is stored, also without a text', async () => {
  await open();
  const finish = await pickPhoto();
  await press('Gửi');
  // The press doesn't queue the comment: it has to be repeated once the upload is over.
  expect(toasts()).toEqual(['Đang tải ảnh chờ giây lát!']);
  await perform(() => finish(400));
  await press('Gửi');
  expect(alerts()).toEqual([['Lỗi ảnh vui lòng chọn lại.']]);
  // Neither the open upload nor the failed one may let a comment through.
  expect(backend.calls(submitACommentApi)).toEqual([]);

  const finishAgain = await pickPhoto();
  await perform(() => finishAgain(205));
  await press('Gửi');
  expect(backend.lastCall(submitACommentApi).body).toEqual({ threadId: 7, comment: '', image: 'stored.jpg' });
  await press('Gửi');
  // Spaces, a line break and a zero-width space count as no text, so the number of submissions
  // stays at 1.
  typeText(FIELD, ' \n\u200b');
  await press('Gửi');
  expect(backend.calls(submitACommentApi)).toHaveLength(1);
});

test('somebody outside the group is asked to join, and keeps the text', async () => {
  await open({ isMember: false });
  typeText(FIELD, 'Chào hội');
  await press('Gửi');
  expect(screen.getByText('Bạn chưa tham gia hội')).toBeOnTheScreen();
  // The check for membership comes before the request, and the text stays in the field for after
  // joining.
  expect(backend.calls(submitACommentApi)).toEqual([]);
  expect(field()).toHaveTextContent('Chào hội');
});

test('a typed name is looked up once, and typing redraws no comment', async () => {
  backend.on(getMentionSuggestionApi, {
    data: [
      { userId: 2, fullname: 'Đỗ Lan' },
      { userId: 4, fullname: 'Hùng' },
    ],
  });
  await open();
  onRowRender.mockClear();
  await perform(() => field().props.onFocus({}));
  // Typed without a pause, so only the last state leads to a request, with the name in small
  // letters and without the "@".
  ['@', '@đ', '@đỗ'].forEach(text => typeText(FIELD, text));
  await wait(300);
  expect(backend.calls(getMentionSuggestionApi).map(({ query }) => query)).toEqual([{ prefix: 'đỗ' }]);
  // The backend returned this name too, but it doesn't match what was typed, so the composer
  // leaves it out.
  expect(screen.queryByText('Hùng')).toBeNull();

  await press('Đỗ Lan');
  expect(field()).toHaveTextContent('@Đỗ Lan');
  expect(field().props.selection).toEqual({ start: 8, end: 8 });
  // The counter uses the stored form, "@[Đỗ Lan](2) ", which has 13 characters.
  expect(screen.getByText('13/280')).toBeOnTheScreen();
  // Neither typing nor choosing a name may touch what the comments read, or each letter would
  // redraw the list.
  expect(onRowRender).not.toHaveBeenCalled();
});
