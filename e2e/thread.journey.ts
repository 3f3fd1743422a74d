import type { Page } from '@playwright/test';

import { callBackend } from '../backend/core/callBackend';
import { neighbours } from '../backend/features/accounts/samples';
import { isAnonymous, scoreOf } from '../backend/features/community/threads';

import { button, expect, field, signInPhone, test, text } from './phone';

/** Longer than the socket's longest pause between two attempts to connect. */
const RECONNECT_MS = 8000;

const threadAddress = (id: number, phone: number) =>
  `/phone/?link=${encodeURIComponent(`morvani://app/forumthread?id=${id}`)}&phone=${phone}`;

async function write(page: Page, comment: string) {
  await field(page, 'Viết bình luận...').fill(comment);
  await button(page, 'Gửi').click({ delay: 500 });
}

test('two phones see each comment, reply, vote and deletion in an anonymous thread once, also after a reconnection', async ({
  browser,
  backend,
}) => {
  const thread = backend.db.threads.find(isAnonymous)!;
  const people = neighbours(backend.db).filter(({ id }) => id !== thread.authorId && !thread.votes[id]);
  const open = async (phone: number) => {
    const page = await browser.newPage();
    await page.clock.install();
    await signInPhone(page, backend, { person: people[phone] });
    await page.goto(threadAddress(thread.id, phone));
    await expect(text(page, thread.description)).toBeVisible({ timeout: 15_000 });
    return page;
  };
  const phones = await Promise.all([open(1), open(2)]);
  const [lan, minh] = phones;
  const seeOnce = (comment: string) =>
    Promise.all(phones.map(page => expect(text(page, comment)).toHaveCount(1, { timeout: 10_000 })));

  await write(lan, 'Có ai ở nhà không?');
  await seeOnce('Có ai ở nhà không?');

  await text(minh, 'Đáp lại').first().click();
  await write(minh, 'Mình đây!');
  await seeOnce('Mình đây!');

  const greeting = backend.db.threadComments.find(({ text: comment }) => comment === 'Có ai ở nhà không?')!;
  await callBackend(backend, 'DELETE /private/forum/thread/delete-comment', {
    token: backend.signIn(people[1]!),
    body: { commentId: greeting.id },
  });
  await seeOnce('Bình luận này đã bị ẩn.');

  const score = scoreOf(thread) + 1;
  await button(lan, 'Bình chọn lên').click();
  await Promise.all(phones.map(page => expect(page.getByLabel(`${score} điểm bình chọn`)).toBeVisible()));
  // Having commented and voted, a popular neighbour is asked for a rating.
  await button(lan, 'Không').click();
  await button(lan, 'Để sau').click({ delay: 500 });

  backend.faults.setNetwork({ offline: true }, 2);
  await write(lan, 'Minh còn đó không?');
  await expect(text(lan, 'Minh còn đó không?')).toBeVisible();
  backend.faults.setNetwork({ offline: false }, 2);
  await minh.clock.fastForward(RECONNECT_MS);
  await seeOnce('Minh còn đó không?');

  await write(lan, 'Thôi mình ngủ nha');
  await seeOnce('Thôi mình ngủ nha');
  await write(minh, 'Ngủ ngon!');
  await seeOnce('Ngủ ngon!');
  expect(backend.db.threadComments.filter(({ text: comment }) => comment === 'Ngủ ngon!')).toHaveLength(1);
});
