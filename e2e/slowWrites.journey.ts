import { neighbours } from '../backend/features/accounts/samples';
import { isAnonymous } from '../backend/features/community/threads';

import { button, callsTo, expect, field, launchAddress, signInPhone, test, text } from './phone';

const COMMENT = 'Mai mình mang thang qua nha';

test('a comment that fails after its writer has left says so, and waits for him through a restart', async ({
  page,
  backend,
}) => {
  const thread = backend.db.threads.find(isAnonymous)!;
  const person = neighbours(backend.db).find(({ id }) => id !== thread.authorId);
  const address = launchAddress(`morvani://app/forumthread?id=${thread.id}`);
  await signInPhone(page, backend, { person });
  await page.goto(address);
  await field(page, 'Viết bình luận...').fill(COMMENT);
  const refusal = { status: 500, responseText: 'Máy chủ gặp sự cố', delay: 2000, times: 1 };
  backend.faults.set('POST /private/forum/thread/comment', refusal);
  await button(page, 'Gửi').click();
  await button(page, 'Quay lại').click();
  await expect(text(page, 'Gửi bình luận thất bại. Máy chủ gặp sự cố')).toBeVisible();

  await page.goto(address);
  await expect(field(page, 'Viết bình luận...')).toHaveValue(COMMENT);
  await button(page, 'Gửi').click();
  await expect.poll(() => backend.db.threadComments.at(-1)).toMatchObject({ text: COMMENT });
  expect(callsTo(backend, '/private/forum/thread/comment')).toHaveLength(2);
});

test('a group that is being left shows it, and can be left only once', async ({ page, backend }) => {
  const group = backend.db.groups.find(({ memberIds, ownerId }) => memberIds.some(id => id !== ownerId))!;
  const person = backend.db.people.find(({ id }) => id !== group.ownerId && group.memberIds.includes(id));
  await signInPhone(page, backend, { person });
  await page.goto(launchAddress(`morvani://app/forumgroup?id=${group.id}`));
  const release = backend.faults.set('POST /private/forum/leave-group', { delay: Infinity });
  await button(page, 'Tuỳ chọn hội').click();
  await button(page, 'Rời hội').click();
  const menu = button(page, 'Tuỳ chọn hội');
  await expect(menu).toHaveAttribute('aria-busy', 'true');
  await menu.click({ delay: 500 });
  await expect(button(page, 'Rời hội')).toBeHidden();

  release();
  await expect(text(page, 'Rời hội thành công')).toBeVisible();
  expect(callsTo(backend, '/private/forum/leave-group')).toHaveLength(1);
});
