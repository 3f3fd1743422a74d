/*
 * Tests writing comments on a group's thread, from the text field to the stored comment. The
 * function openThread sets the writer's membership before the page loads, so one test meets the
 * request to join and the other can answer at once. Both end by reading the latest stored comment,
 * because mentions, photos and items are kept there in a form the screen doesn't show.
 */
import { resolve } from 'node:path';

import type { Page } from '@playwright/test';

import { PRODUCT_STATUS } from '@/models/ProductStatus';

import type { Backend } from '../backend/core/backend';
import { neighbours } from '../backend/features/accounts/samples';
import { currentDistrictId } from '../backend/features/keywords/alerts';

import { button, callsTo, expect, field, launchAddress, signInPhone, test, text } from './phone';

const composer = (page: Page) => field(page, 'Viết bình luận...');

/** Opens a group's thread as a neighbour. */
async function openThread(page: Page, backend: Backend, { isMember }: { isMember: boolean }) {
  const { db } = backend;
  const [writer, other] = neighbours(db);
  const thread = db.threads.find(({ groupId, authorId }) => groupId && authorId !== writer!.id)!;
  const group = db.groups.find(({ id }) => id === thread.groupId)!;
  // Takes the writer out first and adds them back if wanted, so they are listed once or not at
  // all, whatever the sample data held.
  group.memberIds = [...group.memberIds.filter(id => id !== writer!.id), ...(isMember ? [writer!.id] : [])];
  await signInPhone(page, backend, { person: writer });
  await page.goto(launchAddress(`morvani://app/forumthread?id=${thread.id}`));
  return { thread, other: other! };
}

test('a neighbour joins the group, mentions somebody in the middle of a text, and attaches a photo', async ({
  page,
  backend,
}) => {
  const { thread, other } = await openThread(page, backend, { isMember: false });
  await composer(page).fill('Chào nhé!');
  // Sending as an outsider brings up the offer to join, and the text stays in the field for the
  // steps below.
  await button(page, 'Gửi').click();
  await button(page, 'Tham gia').click();
  await expect(page.getByText('Tham gia hội thành công!')).toBeVisible();

  await composer(page).click();
  await page.keyboard.press('End');
  // Five steps left from the end, one for each character of " nhé!", put the caret right after
  // "Chào".
  for (let step = 0; step < ' nhé!'.length; step++) {
    await page.keyboard.press('ArrowLeft');
  }
  await page.keyboard.type(` @${other.fullname.slice(0, 3)}`);
  await button(page, other.fullname).click();
  await page.keyboard.type('và cả nhà');
  // The caret stands after the one space that follows the name, so the typed words run into "nhé!"
  // until the next line adds a space.
  await expect(composer(page)).toHaveValue(`Chào @${other.fullname} và cả nhànhé!`);
  await page.keyboard.type(' ');

  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Hiện công cụ').click();
  await button(page, 'Thêm ảnh').click();
  await (await chooser).setFiles(resolve('src/assets/app/icon.png'));
  // Waits for the upload, so that the comment is sent with the photo's name.
  await expect.poll(() => callsTo(backend, '/private/image-upload/multiple-size')).toHaveLength(1);
  await expect(button(page, 'Xoá ảnh')).toBeVisible();
  await button(page, 'Gửi').click({ delay: 500 });

  await expect(page.getByText(' và cả nhà nhé!')).toBeVisible();
  // The field shows a plain name, while the stored text holds the mention as @[name](id), which
  // ties it to the person.
  expect(backend.db.threadComments.at(-1)).toMatchObject({
    threadId: thread.id,
    text: `Chào @[${other.fullname}](${other.id}) và cả nhà nhé!`,
    imageName: expect.any(String),
  });
});

test('an answer with an item outlives a lost connection', async ({ page, backend }) => {
  const [writer] = neighbours(backend.db);
  const item = backend.db.items.find(({ sellerId }) => sellerId === writer!.id)!;
  // Puts the item on sale, in the writer's current district and newly created, so that the picker
  // can offer it whatever its sample values were.
  Object.assign(item, {
    statusId: PRODUCT_STATUS.DANG_BAN,
    districtId: currentDistrictId(writer!),
    createdAt: new Date(),
  });
  await openThread(page, backend, { isMember: true });

  await text(page, 'Đáp lại').first().click();
  await composer(page).fill('Mình có cái này');
  await button(page, 'Hiện công cụ').click();
  await button(page, 'Thêm mặt hàng').click();
  await page.getByRole('radio', { name: item.name }).click();

  backend.faults.offline = true;
  await button(page, 'Gửi').click();
  await expect(page.getByText('Lỗi internet')).toBeVisible();
  // A failed send must keep the text. The item id checked at the end shows that the chosen item
  // was kept as well.
  await expect(composer(page)).toHaveValue('Mình có cái này');
  backend.faults.offline = false;
  await button(page, 'Gửi').click({ delay: 500 });
  await expect(text(page, 'Mình có cái này')).toBeVisible();
  // A numeric parentId shows that the comment was stored as an answer to another one.
  expect(backend.db.threadComments.at(-1)).toMatchObject({ parentId: expect.any(Number), itemId: item.id });
});
