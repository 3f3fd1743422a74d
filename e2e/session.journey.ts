/*
 * Ends the user's session at awkward moments and checks that the app picks up where it stopped.
 * The first group of tests takes a guest and a member through launch, tabs, posting and chat, with
 * expire before each step and renew after it. The second group starts the app with a session that
 * is already over, while an account still has a step to complete. Messages and items are counted
 * in the database, so work that is lost or done twice is noticed.
 */
import type { Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';
import type { Person } from '../backend/core/db';
import { SAMPLE_PASSWORD } from '../backend/features/accounts/samples';

import { addConversation, chatAddress, messageField } from './conversation';
import { addItems, button, expect, field, signInPhone, storeFields, test } from './phone';
import { fillForm, NAME, takeTwoPhotos } from './postForm';

const EXPIRED = 'Phiên đăng nhập đã hết hạn.';

test.describe.configure({ timeout: 120_000 });

/** A member signs in again over whatever is open; a guest doesn't notice. */
async function renew(page: Page, { accountType, phoneNumber }: Person) {
  if (accountType === 'GUEST') {
    return;
  }
  await expect(page.getByRole('heading', { name: EXPIRED })).toBeVisible();
  // The number must already be filled in, so renew types only the password.
  await expect(field(page, 'Email hoặc số điện thoại')).toHaveValue(phoneNumber!);
  await field(page, 'Mật khẩu').fill(SAMPLE_PASSWORD);
  await button(page, 'Đăng nhập').click();
  await expect(page.getByText(EXPIRED)).toBeHidden();
}

const firstItem = (page: Page) => page.getByText('#1 ').filter({ visible: true });

/** Ends every session once the app is at rest: a request under way would open the sign-in before the test's press. */
async function expire({ db, live, requests }: Backend, closesSocket = false) {
  // Starts at a count that can't occur, so the first look never passes. The old value is read
  // before the assignment: with 7 requests the looks compare -1 with 7, then a second later 7 with
  // 7.
  let seen = -1;
  await expect.poll(() => seen === (seen = requests.length), { intervals: [1000] }).toBe(true);
  return closesSocket ? live.endSessions() : db.tokens.clear();
}

for (const type of ['guest', 'member'] as const) {
  for (const mode of ['SAVED_LOCALE', 'CURRENT_LOCALE'] as const) {
    test(`a ${type}'s session expires at the launch, in a tab, while posting and in a chat (${mode})`, async ({
      page,
      backend,
    }) => {
      const { db } = backend;
      addItems(backend, 1);
      const { conversation, buyer, seller } = addConversation(backend, 3);
      const me = await signInPhone(page, backend, { person: type === 'member' ? buyer : undefined });
      // The conversation is handed to whoever is signed in, since a guest isn't the buyer it was
      // made for.
      conversation.buyerId = me.id;
      await storeFields(page, 'MyProfile', { usingLocaleMode: mode });
      await storeFields(page, 'TooltipManagement', { ignoreSellerSignIn: true });

      await expire(backend);
      await page.goto('/phone/');
      await renew(page, me);
      await expect(firstItem(page)).toBeVisible();

      await expire(backend);
      await page.getByRole('tab', { name: 'Quản lý' }).click();
      await renew(page, me);
      await page.getByRole('tab', { name: 'Mặt hàng' }).click();

      await button(page, 'Đăng bán').last().click();
      await takeTwoPhotos(page, page);
      // The session ends after the photos are taken but before they are confirmed. Both must still
      // be there, uploaded, after signing in again.
      await expire(backend);
      await button(page, 'Xong').click();
      await renew(page, me);
      await expect(button(page, /^Ảnh \d.*đã tải lên/)).toHaveCount(2);
      await fillForm(page);
      await expire(backend);
      await button(page, 'Đăng bán').last().click();
      await renew(page, me);
      await expect(page.getByText('Thành công!')).toBeVisible();
      // The expected list has one entry, so the repeated request must not post the item twice.
      expect(db.items.filter(({ name }) => name === NAME)).toMatchObject([{ sellerId: me.id }]);

      await page.goto(chatAddress(conversation));
      await messageField(page).fill('Còn hàng không?');
      // Ends the sessions through the live connection this time, as the chat is open. The message
      // must still arrive exactly once.
      await expire(backend, true);
      await button(page, 'Gửi').click();
      await renew(page, me);
      await expect.poll(() => db.messages.filter(({ text }) => text === 'Còn hàng không?')).toHaveLength(1);
      await expect(page.getByText(seller.fullname).filter({ visible: true }).first()).toBeVisible();
    });
  }
}

// Each row holds the test's title, changes to the person in the backend, fields for the phone's
// stored MyProfile, and the text that proves the sign-in led onwards.
for (const [gate, profile, stored, shown] of [
  ['waits for his profile', {}, { userProfile: {} }, '#1 '],
  ['chooses his district', { districts: [] }, { locales: [] }, '#1 '],
  ['converts his account', { accountType: 'PHONE' }, {}, 'Đăng xuất để chọn tài khoản khác'],
] as const) {
  test(`a member whose session has expired signs in again while he ${gate}`, async ({ page, backend }) => {
    addItems(backend, 1);
    // Changes the person in the database itself, not a copy, so the backend answers with the
    // altered profile.
    const person: Person = Object.assign(backend.db.people[0]!, profile);
    await signInPhone(page, backend, { person });
    await storeFields(page, 'MyProfile', stored);
    // No page is open yet, so there are no running requests to wait for as expire does.
    backend.live.endSessions();
    await page.goto('/phone/');

    await field(page, 'Email hoặc số điện thoại').fill(person.phoneNumber!);
    await field(page, 'Mật khẩu').fill(SAMPLE_PASSWORD);
    await button(page, 'Đăng nhập').click();
    await expect(page.getByText(shown).filter({ visible: true })).toBeVisible();
  });
}
