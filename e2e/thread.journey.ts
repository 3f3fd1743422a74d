/*
 * Exercises comment threads from the reader's and the writer's side: live updates between two
 * phones, reports and blocks, edits, likes and replies. The tests pick fitting records from the
 * backend's sample data, adjust them in place where needed, and sign in as a neighbour who suits
 * the case. Later checks compare the screen with the same record objects, which the backend has
 * changed meanwhile. Comments are found by their text, so each one written here has wording of its
 * own.
 */
import type { Page } from '@playwright/test';

import { neighbours } from '../backend/features/accounts/samples';
import { isAnonymous, scoreOf } from '../backend/features/community/threads';

import { button, expect, field, launchAddress, signInPhone, test, text } from './phone';

/** Longer than the socket's longest pause between two attempts to connect. */
const RECONNECT_MS = 8000;

/**
 * The phone's number goes into the address, and the same number is later given to `setNetwork` to
 * cut off just that phone.
 */
const threadAddress = (id: number, phone: number) => launchAddress(`morvani://app/forumthread?id=${id}`, phone);

async function write(page: Page, comment: string) {
  await field(page, 'Viết bình luận...').fill(comment);
  // Holding the button for 500 ms keeps two writes in a row far enough apart, as a button ignores
  // a second press that follows too soon.
  await button(page, 'Gửi').click({ delay: 500 });
}

/** Opens the menu of a comment by a long press. */
const openMenu = (page: Page, comment: string) => text(page, comment).click({ delay: 800 });

test('two phones see each comment, reply, vote and deletion in an anonymous thread once, also after a reconnection', async ({
  browser,
  backend,
}) => {
  const thread = backend.db.threads.find(isAnonymous)!;
  // Leaves out the author and everybody who has voted already, so that a vote from one of these
  // people raises the score by exactly one.
  const people = neighbours(backend.db).filter(({ id }) => id !== thread.authorId && !thread.votes[id]);
  const open = async (phone: number) => {
    // A page made directly from the browser gets a context of its own, so the two phones share
    // neither storage nor session.
    const page = await browser.newPage();
    // Must come before the app loads, so that its timers run on the controllable clock that is
    // moved forward later.
    await page.clock.install();
    await signInPhone(page, backend, { person: people[phone] });
    await page.goto(threadAddress(thread.id, phone));
    await expect(text(page, thread.description)).toBeVisible({ timeout: 15_000 });
    return page;
  };
  const phones = await Promise.all([open(1), open(2)]);
  const [lan, minh] = phones;
  // A count of one on both phones catches a comment that is missing as well as one that shows
  // twice, for instance once from sending and once from the live update.
  const seeOnce = (comment: string) =>
    Promise.all(phones.map(page => expect(text(page, comment)).toHaveCount(1, { timeout: 10_000 })));

  await write(lan, 'Có ai ở nhà không?');
  await seeOnce('Có ai ở nhà không?');

  await text(minh, 'Đáp lại').first().click();
  await write(minh, 'Mình đây!');
  await seeOnce('Mình đây!');

  await openMenu(lan, 'Có ai ở nhà không?');
  await button(lan, 'Xoá bình luận').click();
  // The writer's phone drops the deleted comment, while the other phone shows a notice in its
  // place.
  await expect(text(lan, 'Có ai ở nhà không?')).toHaveCount(0);
  await expect(text(minh, 'Bình luận này đã bị ẩn.')).toHaveCount(1);

  // Read before the vote, because `scoreOf` would count the new vote afterwards. A score of 4
  // makes both phones wait for 5.
  const score = scoreOf(thread) + 1;
  await button(lan, 'Bình chọn lên').click();
  await Promise.all(phones.map(page => expect(page.getByLabel(`${score} điểm bình chọn`)).toBeVisible()));
  // Having commented and voted, a popular neighbour is asked for a rating.
  await button(lan, 'Không').click();
  await button(lan, 'Để sau').click({ delay: 500 });

  // Only the second phone loses its connection, so it misses the comment that the first one writes
  // next.
  backend.faults.setNetwork({ offline: true }, 2);
  await write(lan, 'Minh còn đó không?');
  await expect(text(lan, 'Minh còn đó không?')).toBeVisible();
  backend.faults.setNetwork({ offline: false }, 2);
  // Jumps the phone's clock ahead so that the pending attempt to reconnect is due at once, without
  // waiting eight real seconds.
  await minh.clock.fastForward(RECONNECT_MS);
  await seeOnce('Minh còn đó không?');

  await write(lan, 'Thôi mình ngủ nha');
  await seeOnce('Thôi mình ngủ nha');
  await write(minh, 'Ngủ ngon!');
  await seeOnce('Ngủ ngon!');
  // The phone that was cut off can write again, and its comment is stored once although its
  // connection has been replaced.
  expect(backend.db.threadComments.filter(({ text: comment }) => comment === 'Ngủ ngon!')).toHaveLength(1);
});

test('a reader reports an anonymous comment and blocks its author, whose comments leave the thread', async ({
  page,
  backend,
}) => {
  const { threads, threadComments, communityReports, anonymousBlocks } = backend.db;
  // Takes the last comment that is not a reply and whose thread is anonymous.
  const comment = threadComments.findLast(
    ({ threadId, parentId }) => !parentId && threads.some(each => each.id === threadId && isAnonymous(each)),
  )!;
  const reader = neighbours(backend.db).find(({ id }) => id !== comment.authorId)!;
  await signInPhone(page, backend, { person: reader });
  await page.goto(threadAddress(comment.threadId, 1));

  await openMenu(page, comment.text);
  await button(page, 'Báo cáo vi phạm').click();
  await page.getByRole('radio', { name: 'Spam hoặc quảng cáo' }).first().click();
  await button(page, 'Gửi báo cáo').click();
  await expect(text(page, 'Báo cáo thành công!')).toBeVisible();
  expect(communityReports.at(-1)).toMatchObject({ about: 'comment', id: comment.id, personId: reader.id });

  await openMenu(page, comment.text);
  await button(page, 'Chặn bình luận từ người dùng này').click();
  await expect(text(page, comment.text)).toHaveCount(0);
  // The reader never sees who wrote the comment, yet the block is stored against the real author's
  // id.
  expect(anonymousBlocks.at(-1)).toMatchObject({ blockerId: reader.id, blockedId: comment.authorId });
});

test("a neighbour edits a comment through its menu and likes somebody else's", async ({ page, backend }) => {
  const { threads, threadComments, groups } = backend.db;
  const thread = threads.find(({ groupId }) => groupId)!;
  // `filter` returns a new array, so reversing it leaves the stored order alone. The result starts
  // with the comment added last, and the second one is made the writer's own below.
  const [newest, own] = threadComments.filter(each => each.threadId === thread.id && !each.parentId).reverse();
  const writer = neighbours(backend.db).find(({ id }) => id !== newest!.authorId)!;
  Object.assign(own!, { authorId: writer.id, text: 'Hẹn nhau ở công viên' });
  // Empties the likes so that the button's label starts at a count of 0, whatever the sample data
  // holds.
  newest!.likedBy = [];
  groups.find(({ id }) => id === thread.groupId)!.memberIds.push(writer.id);
  await signInPhone(page, backend, { person: writer });
  await page.goto(threadAddress(thread.id, 1));

  await openMenu(page, 'Hẹn nhau ở công viên');
  await button(page, 'Chỉnh sửa bình luận').click();
  await expect(field(page, 'Viết bình luận...')).toHaveValue('Hẹn nhau ở công viên');
  await write(page, 'Hẹn nhau ở quán nước');
  await expect(text(page, 'Hẹn nhau ở quán nước')).toBeVisible();
  expect(own!.text).toBe('Hẹn nhau ở quán nước');

  // The first such button belongs to the newest comment, which somebody else wrote; the check on
  // `newest` confirms that the like went there.
  await button(page, 'Thích bình luận, 0 lượt thích').first().click();
  await expect(button(page, 'Bỏ thích bình luận, 1 lượt thích')).toBeVisible();
  expect(newest!.likedBy).toEqual([writer.id]);
});

test('an answer begun during an edit leaves the own comment as it is, and the comment being written comes back', async ({
  page,
  backend,
}) => {
  const { threads, threadComments, groups } = backend.db;
  const thread = threads.find(({ groupId }) => groupId)!;
  // The other person's comment comes first here and on the screen, so the first reply button below
  // belongs to it.
  const [other, own] = threadComments.filter(each => each.threadId === thread.id && !each.parentId).reverse();
  const writer = neighbours(backend.db).find(({ id }) => id !== other!.authorId)!;
  Object.assign(own!, { authorId: writer.id, text: 'Hẹn nhau ở công viên' });
  groups.find(({ id }) => id === thread.groupId)!.memberIds.push(writer.id);
  await signInPhone(page, backend, { person: writer });
  await page.goto(threadAddress(thread.id, 1));

  const composer = field(page, 'Viết bình luận...');
  // Typed before the edit begins. Editing replaces it in the field, and it must be back after the
  // reply has been sent.
  await composer.fill('Cuối tuần mình rảnh');
  await openMenu(page, 'Hẹn nhau ở công viên');
  await button(page, 'Chỉnh sửa bình luận').click();
  await expect(composer).toHaveValue('Hẹn nhau ở công viên');

  // Starting a reply has to end the edit. If the app stayed in editing mode, the next text sent
  // would overwrite the own comment.
  await text(page, 'Đáp lại').first().click();
  await expect(text(page, 'Chỉnh sửa bình luận')).toHaveCount(0);
  await write(page, 'Mấy giờ vậy bạn?');
  await expect(text(page, 'Mấy giờ vậy bạn?')).toBeVisible();
  // The text was stored as a new reply under the other comment, and the own comment kept its
  // wording.
  expect(threadComments.at(-1)).toMatchObject({ parentId: other!.id, text: 'Mấy giờ vậy bạn?' });
  expect(own!.text).toBe('Hẹn nhau ở công viên');
  await expect(composer).toHaveValue('Cuối tuần mình rảnh');
});
