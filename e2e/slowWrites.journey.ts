/*
 * Holds back or refuses the backend's answers to writes, and checks what the app shows in the
 * meantime. A fault is set on a route before the button is pressed; a delay of `Infinity` keeps
 * the request pending until the function returned by `set` is called. That leaves the test free to
 * navigate while the write is under way. Afterwards the recorded calls or the stored comments show
 * that the write happened the expected number of times.
 */
import { neighbours } from '../backend/features/accounts/samples';
import { isAnonymous } from '../backend/features/community/threads';

import { button, callsTo, expect, field, launchAddress, signInPhone, test, text } from './phone';

const COMMENT = 'Mai mình mang thang qua nha';

test('a comment that fails after its writer has left says so, and waits for him through a restart', async ({
  page,
  backend,
}) => {
  const thread = backend.db.threads.find(isAnonymous)!;
  // Somebody other than the thread's author writes the comment.
  const person = neighbours(backend.db).find(({ id }) => id !== thread.authorId);
  const address = launchAddress(`morvani://app/forumthread?id=${thread.id}`);
  await signInPhone(page, backend, { person });
  await page.goto(address);
  await field(page, 'Viết bình luận...').fill(COMMENT);
  // The two seconds leave time to go back before the refusal arrives. With `times: 1` just the
  // first attempt fails, so the same comment can be sent successfully later, which makes two calls
  // in all.
  const refusal = { status: 500, responseText: 'Máy chủ gặp sự cố', delay: 2000, times: 1 };
  backend.faults.set('POST /private/forum/thread/comment', refusal);
  await button(page, 'Gửi').click();
  await button(page, 'Quay lại').click();
  await expect(text(page, 'Gửi bình luận thất bại. Máy chủ gặp sự cố')).toBeVisible();

  // Loading the address again starts the app anew, so the text in the field must have come from
  // storage that survives a restart.
  await page.goto(address);
  await expect(field(page, 'Viết bình luận...')).toHaveValue(COMMENT);
  await button(page, 'Gửi').click();
  await expect.poll(() => backend.db.threadComments.at(-1)).toMatchObject({ text: COMMENT });
  expect(callsTo(backend, '/private/forum/thread/comment')).toHaveLength(2);
});

test('a comment and its edit are seen while they are sent, also when the thread is closed and opened again', async ({
  page,
  backend,
}) => {
  const { threads, groups, threadComments } = backend.db;
  const person = neighbours(backend.db)[0]!;
  // Sorts by descending creation time, so the first element is the newest thread that belongs to a
  // group.
  const thread = threads.filter(({ groupId }) => groupId).sort((one, other) => +other.createdAt - +one.createdAt)[0]!;
  // The writer joins the thread's group before signing in, so the app loads him as a member.
  groups.find(({ id }) => id === thread.groupId)!.memberIds.push(person.id);
  await signInPhone(page, backend, { person });
  await page.goto('/phone/');
  await page.getByRole('tab', { name: 'Cộng đồng' }).last().click();
  const composer = field(page, 'Viết bình luận...');
  const sendAndReopen = async (comment: string) => {
    await composer.fill(comment);
    await button(page, 'Gửi').click();
    await button(page, 'Quay lại').click();
    await text(page, thread.description).first().click();
    // The thread has been closed and opened again by now, so the pending comment can't live in the
    // screen's own state alone.
    await expect(text(page, `Đang gửi: ${comment}`)).toBeVisible();
  };

  await text(page, thread.description).first().click();
  const releaseComment = backend.faults.set('POST /private/forum/thread/comment', { delay: Infinity });
  await sendAndReopen(COMMENT);
  releaseComment();
  // One copy with the plain text and none marked as being sent: the stored comment takes the place
  // of the pending one instead of joining it.
  await expect(text(page, COMMENT)).toHaveCount(1);
  await expect(text(page, `Đang gửi: ${COMMENT}`)).toHaveCount(0);

  // An unsent comment, which the edit below pushes aside. The field is empty while the edit is on
  // its way, and this text returns once the edit is done.
  await composer.fill('Thang dài 3');
  await text(page, COMMENT).click({ delay: 800 });
  await button(page, 'Chỉnh sửa bình luận').click();
  await expect(composer).toHaveValue(COMMENT);
  const releaseEdit = backend.faults.set('PUT /private/forum/thread/update-comment', { delay: Infinity });
  await sendAndReopen('Mốt mình mang thang qua nha');
  await expect(composer).toHaveValue('');
  releaseEdit();
  await expect(text(page, 'Mốt mình mang thang qua nha')).toHaveCount(1);
  await expect(composer).toHaveValue('Thang dài 3');
  // Still a single comment by this person in the thread, so the edit changed the record and did
  // not add another.
  expect(
    threadComments.filter(({ authorId, threadId }) => authorId === person.id && threadId === thread.id),
  ).toHaveLength(1);
});

test('a group that is being left shows it, and can be left only once', async ({ page, backend }) => {
  // Takes a group with at least one member besides its owner, because the test needs somebody to
  // leave a group he doesn't own.
  const group = backend.db.groups.find(({ memberIds, ownerId }) => memberIds.some(id => id !== ownerId))!;
  const person = backend.db.people.find(({ id }) => id !== group.ownerId && group.memberIds.includes(id));
  await signInPhone(page, backend, { person });
  await page.goto(launchAddress(`morvani://app/forumgroup?id=${group.id}`));
  const release = backend.faults.set('POST /private/forum/leave-group', { delay: Infinity });
  await button(page, 'Tuỳ chọn hội').click();
  await button(page, 'Rời hội').click();
  const menu = button(page, 'Tuỳ chọn hội');
  await expect(menu).toHaveAttribute('aria-busy', 'true');
  // The request is still held back here, so a press on the busy button must not bring up the menu
  // again.
  await menu.click({ delay: 500 });
  await expect(button(page, 'Rời hội')).toBeHidden();

  release();
  await expect(text(page, 'Rời hội thành công')).toBeVisible();
  expect(callsTo(backend, '/private/forum/leave-group')).toHaveLength(1);
});
