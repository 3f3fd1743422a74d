/*
 * Verifies that a person's data is gone from the phone after a sign-out, an account deletion or a
 * change from guest to account. `useEverything` fills the phone with recognisable texts and files
 * and first proves that they are stored; `expectNoTrace` then searches the storage and the screens
 * for them. Between the two, a test ends the session, often after a failed attempt that must leave
 * the person signed in. The remaining tests interrupt the sign-out itself, or sign a guest in to
 * an existing account.
 */
import type { Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';
import { nextId, type Person } from '../backend/core/db';
import { openConversation } from '../backend/features/chat/conversations';
import { storeMessage } from '../backend/features/chat/messages';
import { notify } from '../backend/features/notifications/notify';
import { slugOf } from '../backend/features/products/text';

import { addConversation, chatAddress, messageField } from './conversation';
import { addAuction } from './order';
import { button, callsTo, expect, field, launchAddress, signInPhone, test, text } from './phone';

test.describe.configure({ timeout: 180_000 });
test.use({ actionTimeout: 20_000 });

const KEYWORD = 'diều sáo';
const MESSAGE = 'Mai mình ghé hẻm 42 nha';
const ADDRESS = '7 Bùi Hữu Nghĩa';
const DRAFT = 'Đèn ông sao tự làm';
const UNSENT = 'Để mình hỏi lại vợ đã';
const FEEDBACK = 'Thêm giao diện tối nha';
/**
 * A text that `useEverything` enters is searched for afterwards only if it is in this list or
 * passed as a secret.
 */
const typed = [KEYWORD, MESSAGE, ADDRESS, DRAFT, UNSENT, FEEDBACK];

const tab = (page: Page, name: string) => page.getByRole('tab', { name }).last();

/** The storage holds quotes and line breaks in another form. */
const linesOf = ({ title }: { title: string }) => title.split(/["\n]/);

/** Everything that the app keeps on this phone. */
const readStorage = (page: Page) =>
  page.evaluate(async () => {
    // Opens a database at its current version and lists the keys of its `files` store, which has
    // to exist in every database of the app.
    const keysOf = ({ name }: IDBDatabaseInfo) =>
      new Promise<IDBValidKey[]>((resolve, reject) => {
        const opening = indexedDB.open(name!);
        opening.onerror = () => reject(opening.error);
        opening.onsuccess = () => {
          const request = opening.result.transaction('files').objectStore('files').getAllKeys();
          request.onsuccess = () => resolve(request.result);
          // Closing waits for the running transaction, so the keys still arrive. A connection left
          // open would block the app from deleting the database.
          opening.result.close();
        };
      });
    const files = (await Promise.all((await indexedDB.databases()).map(keysOf))).flat();
    // One string of both storages makes a plain text search possible, whatever key a value is
    // under.
    return { files, records: JSON.stringify([{ ...localStorage }, { ...sessionStorage }]) };
  });

/** Likes, searches, chats, buys and prepares a post as one person; each step also restarts the app. */
async function useEverything(page: Page, backend: Backend) {
  const { conversation, item, buyer: person } = addConversation(backend, 3);
  const linkTo = (sold: typeof item) => launchAddress(`${backend.url}/products/${slugOf(sold)}`);
  // Seeded from another page, whose script would otherwise sign in again at each start.
  const seeder = await page.context().newPage();
  // Pages of one context share their local storage, so this sign-in also holds for `page`.
  await signInPhone(seeder, backend, { person });
  await seeder.goto('/desk/samples');
  await seeder.close();

  await page.goto(linkTo(item));
  await button(page, /^Yêu thích/).click();
  await expect(button(page, /^Bỏ yêu thích/)).toBeVisible();
  await page.goto(linkTo(addAuction(backend).item));
  await button(page, /^Mua ngay giá/).click();
  await field(page, 'Họ và tên người nhận').fill(person.fullname);
  await field(page, 'Địa chỉ nhận hàng').fill(ADDRESS);
  await button(page, /^Hình thức thanh toán/).click();
  await page.getByRole('radio').first().click();
  // Holding the press for half a second keeps it from counting as a double tap together with the
  // one before. The purchase stops at the confirmation, with the address entered but no order
  // placed.
  await button(page, 'Tiếp tục').click({ delay: 500 });
  await expect(text(page, 'Xác nhận thông tin')).toBeVisible();

  await page.goto(chatAddress(conversation));
  await messageField(page).fill(MESSAGE);
  await button(page, 'Gửi').click();
  await expect.poll(() => backend.db.messages.at(-1)).toMatchObject({ text: MESSAGE });
  // The locked conversation makes the backend refuse the next message, which leaves an unsent text
  // on the phone. The lock is lifted again once the retry button shows.
  conversation.status = 'LOCK';
  await messageField(page).fill(UNSENT);
  await button(page, 'Gửi').click({ delay: 500 });
  await expect(button(page, 'Lỗi, gửi lại')).toBeVisible();
  conversation.status = undefined;

  await page.goto('/phone/');
  await button(page, /^Thông báo/).click();
  const notice = backend.db.notifications.findLast(({ personId }) => personId === person.id)!;
  // Leaving the screen too early could end the test's chance to have the notice stored, so this
  // waits for the first piece of its title.
  await expect.poll(async () => (await readStorage(page)).records).toContain(linesOf(notice)[0]);
  await button(page, 'Đóng').click();
  await button(page, 'Tìm kiếm').click();
  await page.getByRole('textbox', { name: /^Tìm/ }).fill(KEYWORD);
  await page.keyboard.press('Enter');
  await button(page, 'Tạo thông báo').click();
  await button(page, 'Thêm').click();
  await expect(text(page, KEYWORD)).toBeVisible();

  await page.goto('/phone/');
  await tab(page, 'Cộng đồng').click();
  await tab(page, 'Tin nhắn').click();
  await expect(text(page, MESSAGE)).toBeVisible();
  await tab(page, 'Mặt hàng').click();
  await button(page, 'Đăng bán').last().click();
  await button(page, 'Chụp ảnh').click();
  await expect(button(page, 'Xoá ảnh 1')).toBeVisible();
  await button(page, 'Xong').click();
  await expect(button(page, /^Ảnh 1.*đã tải lên/)).toBeVisible();
  await field(page, 'Tên mặt hàng').fill(DRAFT);
  // The next `goto` restarts the app, so the draft has to be written by then.
  await expect.poll(async () => (await readStorage(page)).records).toContain(DRAFT);

  await page.goto('/phone/');
  await tab(page, 'Cá nhân').click();
  await button(page, 'Giấy tờ tuỳ thân').click();
  await button(page, 'Tiếp tục').click();
  await button(page, 'Bắt đầu xác minh').click();
  // Stops after the first photo, so an unfinished verification is among the things to clear.
  await button(page, 'Chụp ảnh').click();
  await button(page, 'Trông ổn rồi').click();
  await expect(text(page, /^Bước 2/)).toBeVisible();

  await page.goto('/phone/');
  await tab(page, 'Cá nhân').click();
  await button(page, 'Trợ giúp').click();
  await button(page, 'Gửi phản hồi cho chúng tôi').click();
  await page.getByPlaceholder('Viết ý kiến đóng góp của bạn…').fill(FEEDBACK);
  await button(page, 'Gửi phản hồi').click();
  await button(page, 'Gửi phản hồi cho chúng tôi').click({ delay: 500 });
  await button(page, 'Phản hồi của bạn').click();
  await expect(text(page, FEEDBACK).first()).toBeVisible();

  await page.goto('/phone/');
  await tab(page, 'Cá nhân').click();
  await expect(text(page, person.fullname)).toBeVisible();
  const follower = backend.db.follows.find(({ followedId }) => followedId === person.id)!;
  // The capital Q and the `$` pick the entry for followers and not the one that ends in "Đang quan
  // tâm".
  await button(page, /Quan tâm$/).click();
  await expect(text(page, backend.db.people.find(({ id }) => id === follower.followerId)!.fullname)).toBeVisible();
  // Callers rely on ending up at the "Cá nhân" tab, where they go on to the settings or the help.
  await button(page, 'Quay lại').click();
  const { files, records } = await readStorage(page);
  // Without this proof that something was stored, the later search for traces could succeed on a
  // phone that never kept anything.
  expect(files).not.toEqual([]);
  for (const trace of [person.fullname, ADDRESS, MESSAGE, UNSENT, DRAFT]) {
    expect(records).toContain(trace);
  }
  return person;
}

/** Searches the storage, and then all screens that the next person can open. */
async function expectNoTrace(page: Page, backend: Backend, secrets: string[]) {
  await expect(button(page, 'Bắt đầu sử dụng')).toBeVisible();
  const { people, items, threads, notifications } = backend.db;
  // Names and titles that the app may have cached from the backend. Texts of up to five characters
  // are dropped, since they could occur by chance, and an empty piece from `linesOf` would be
  // found in any string.
  const contents = [
    ...people.map(({ fullname }) => fullname),
    ...items.map(({ name }) => name),
    ...threads.map(({ description }) => description),
    ...notifications.flatMap(linesOf),
  ].filter(content => content.length > 5);
  // Any file key left counts as a trace, whatever its name; records count if they contain one of
  // the texts.
  const findTraces = async () => {
    const { files, records } = await readStorage(page);
    return [...files, ...[...typed, ...secrets, ...contents].filter(trace => records.includes(trace))];
  };
  // The clearing may still be running when the welcome screen shows, hence the polling. After the
  // reload a single look has to do, because nothing may come back.
  await expect.poll(findTraces).toEqual([]);
  await page.reload();
  await expect(button(page, 'Bắt đầu sử dụng')).toBeVisible();
  expect(await findTraces()).toEqual([]);

  await button(page, 'Bắt đầu sử dụng').click();
  await text(page, 'Vị trí hiện tại của bạn').click();
  await button(page, 'Tiếp tục').click();
  const look = async () => {
    // Leaves out `contents`, as the next person may rightly be shown the same items and people.
    for (const trace of [...typed, ...secrets]) {
      await expect(page.getByText(trace)).toHaveCount(0);
    }
  };
  for (const name of ['Cộng đồng', 'Tin nhắn', 'Quản lý', 'Cá nhân']) {
    await tab(page, name).click();
    await look();
  }
  // Belongs to the "Cá nhân" tab, so that tab has to stay last in the loop above.
  await expect(text(page, 'Đăng ký/Đăng nhập')).toBeVisible();
  await button(page, 'Danh sách từ khóa').click();
  await expect(text(page, 'Từ khoá đang lưu (0)')).toBeVisible();
  await button(page, 'Quay lại').click();
  await tab(page, 'Mặt hàng').click();
  await button(page, 'Thông báo').click();
  await expect(text(page, 'DANH SÁCH TRỐNG')).toBeVisible();
  await button(page, 'Đóng').click();
  await button(page, 'Tìm kiếm').click();
  // Waits for the search screen, since a check for absent text would pass before the screen has
  // opened.
  await expect(text(page, 'Tìm kiếm nổi bật')).toBeVisible();
  await look();
}

test('a sign-out leaves nothing of the person on the phone', async ({ page, backend }) => {
  const person = await useEverything(page, backend);
  // Has to be read before the sign-out, which removes the token from the backend.
  const token = [...backend.db.tokens].find(([, owner]) => owner === person)![0];
  await button(page, 'Cài đặt tài khoản').click();

  // Without a network the sign-out fails with a message and the person stays signed in, so it can
  // be tried again below.
  backend.faults.offline = true;
  await button(page, 'Đăng xuất').click();
  await button(page, 'Có').click();
  await expect(text(page, 'Lỗi internet, vui lòng kiểm tra kết nối')).toBeVisible();
  await button(page, 'Đóng').click();
  backend.faults.offline = false;

  await button(page, 'Đăng xuất').click({ delay: 500 });
  await button(page, 'Có').click();
  await expectNoTrace(page, backend, [token, person.phoneNumber!]);
  expect(backend.db.tokens.has(token)).toBe(false);
});

test.describe('a sign-out that is cut off', () => {
  const LOGOUT = '/private/profile/logout';

  async function pressSignOut(page: Page, backend: Backend) {
    const [person] = backend.db.people;
    await signInPhone(page, backend, { person });
    await page.goto('/phone/');
    await tab(page, 'Tin nhắn').click();
    await tab(page, 'Cá nhân').click();
    await expect(text(page, person!.fullname)).toBeVisible();
    await button(page, 'Cài đặt tài khoản').click();
    await button(page, 'Đăng xuất').click();
    await button(page, 'Có').click();
    // Expects the token to be valid still, so a test must set a fault that holds or fails the
    // logout request before calling this.
    const [token] = [...backend.db.tokens].find(([, owner]) => owner === person)!;
    return { person: person!, token };
  }

  test('is finished at the next start, and the backend hears of it with the next network', async ({
    page,
    backend,
  }) => {
    backend.faults.set(`PUT ${LOGOUT}`, { status: 502, delay: Infinity });
    const { person, token } = await pressSignOut(page, backend);
    // The app has to be waiting for the answer when it is ended, otherwise the sign-out might not
    // have begun.
    await expect.poll(() => callsTo(backend, LOGOUT)).toHaveLength(1);
    // Ends the app before the request is released, since a failure would take the sign-out back.
    await page.goto('about:blank');
    backend.faults.clear();
    backend.faults.offline = true;
    await page.goto('/phone/');
    await expect(button(page, 'Bắt đầu sử dụng')).toBeVisible();
    await expect.poll(async () => (await readStorage(page)).records).not.toContain(person.fullname);
    // The phone is already cleared although the backend knows nothing of it yet. The app therefore
    // keeps the token until the next start with a network, when the backend revokes it and the
    // phone drops it too.
    expect(backend.db.tokens.has(token)).toBe(true);

    backend.faults.offline = false;
    await page.reload();
    await expect.poll(() => backend.db.tokens.has(token)).toBe(false);
    await expect.poll(async () => (await readStorage(page)).records).not.toContain(token);
  });

  test('is forgotten once it has failed, also if the user has left, who is told so', async ({ page, backend }) => {
    // The two seconds leave time to press Escape before the failure arrives.
    backend.faults.set(`PUT ${LOGOUT}`, { status: 500, responseText: 'Máy chủ gặp sự cố', delay: 2000, times: 1 });
    const { person, token } = await pressSignOut(page, backend);
    await page.keyboard.press('Escape');
    await expect(text(page, 'Đăng xuất thất bại. Máy chủ gặp sự cố')).toBeVisible();
    // A restart would finish a sign-out that was still remembered, so seeing the person here shows
    // that the failed one was dropped.
    await page.goto('/phone/');
    await tab(page, 'Cá nhân').click();
    await expect(text(page, person.fullname)).toBeVisible();
    expect(backend.db.tokens.has(token)).toBe(true);
  });
});

test('a guest who signs in to an account finds nothing of the guest there', async ({ page, backend }) => {
  const { db } = backend;
  const VERIFY = '/private/profile/verify-facebook';
  const guest = await signInPhone(page, backend);
  // Needs somebody with an item for sale, because a conversation is opened about an item.
  const friend = db.people.find(({ id }) => db.items.some(({ sellerId }) => sellerId === id))!;
  const conversation = openConversation(
    db,
    db.items.find(({ sellerId }) => sellerId === friend.id)!,
    guest.id,
  );
  storeMessage(db, conversation, { messageType: 'TEXT', senderId: friend.id, text: MESSAGE }, new Date());
  db.follows.push({ followerId: guest.id, followedId: friend.id });
  notify(backend, guest.id, { kind: 'ADMIN_PUSH_NOTIFICATION', title: KEYWORD, text: ADDRESS });
  guest.notificationSettings = { settingFollowNotification: false };
  const account: Person = { ...guest, id: nextId(db.people), accountType: 'EMAIL', fullname: 'lan.moi', username: '' };
  // The account starts as a copy of the guest, so the guest's notification settings are taken out;
  // the conversation, follow and notice stay tied to the guest's id.
  db.people.push({ ...account, email: 'lan@morvani.test', password: 'batmi123', notificationSettings: undefined });

  // Leaves the Facebook verification failed for the guest. The count of one at the end shows that
  // it isn't repeated on behalf of the account.
  backend.faults.set(`POST ${VERIFY}`, { status: 500 });
  await page.goto('/phone/');
  await page.getByRole('tab', { name: 'Từ hàng xóm' }).click();
  await button(page, /^Thông báo/).click();
  await expect(page.getByText(KEYWORD)).toBeVisible();
  await button(page, 'Đóng').click();
  await tab(page, 'Tin nhắn').click();
  await expect(text(page, MESSAGE)).toBeVisible();
  await tab(page, 'Quản lý').click();
  await tab(page, 'Cá nhân').click();
  await button(page, /^1.*Đang quan tâm$/).click();
  await expect(text(page, friend.fullname)).toBeVisible();
  await button(page, 'Quay lại').click();
  // Listens before the click, since the popup could otherwise open unnoticed.
  const opened = page.waitForEvent('popup');
  await button(page, 'Facebook').click();
  await (await opened).getByText('Hoàng Quốc Bảo').click();
  await expect.poll(() => callsTo(backend, VERIFY)).toHaveLength(1);

  await text(page, 'Đăng ký/Đăng nhập').click();
  await field(page, 'Email').fill('lan@morvani.test');
  await button(page, 'Tiếp tục').click();
  await page.getByLabel('Mật khẩu', { exact: true }).fill('batmi123');
  await button(page, 'Tiếp tục').click();
  await expect(text(page, 'lan.moi')).toBeVisible();

  const traces = [MESSAGE, KEYWORD, ADDRESS, guest.fullname];
  const look = async () => {
    for (const trace of traces) {
      await expect(page.getByText(trace)).toHaveCount(0);
    }
  };
  // Without a network, whatever is left of the guest would stay.
  backend.faults.offline = true;
  // The guest followed one person and the account follows nobody, so the count has to go from 1 to
  // 0.
  await expect(button(page, /^0.*Đang quan tâm$/)).toBeVisible();
  await look();
  await tab(page, 'Tin nhắn').click();
  await look();
  await tab(page, 'Mặt hàng').click();
  await button(page, /^Thông báo/).click();
  // The error shows that no notices of the guest were left to fall back on.
  await expect(text(page, 'Mất kết nối!')).toBeVisible();
  await look();
  const { records } = await readStorage(page);
  expect(traces.filter(trace => records.includes(trace))).toEqual([]);

  backend.faults.offline = false;
  await page.reload();
  await tab(page, 'Cá nhân').click();
  await expect(text(page, 'lan.moi')).toBeVisible();
  expect(callsTo(backend, VERIFY)).toHaveLength(1);
});

test('so does deleting the account, which a refusal keeps', async ({ page, backend }) => {
  const person = await useEverything(page, backend);
  const { phoneNumber, password } = person;
  await button(page, 'Trợ giúp').click();
  await button(page, 'Xóa tài khoản của tôi').click();
  await field(page, 'Góp ý của bạn').fill('Mình chuyển nhà');
  await button(page, 'Tiếp Tục').click();

  // A wrong password and then a refusal by the backend must each leave the account in place, so
  // the form can be sent again.
  await field(page, 'Mật khẩu của bạn').fill('khong-phai');
  await button(page, 'Đồng ý xóa').click();
  await expect(text(page, 'Mật khẩu không đúng')).toBeVisible();
  await button(page, 'Đóng').click();
  await field(page, 'Mật khẩu của bạn').fill(password!);
  const refusal = { status: 200, responseCode: 500, responseText: 'Bạn còn đơn hàng', times: 1 };
  backend.faults.set('POST /private/profile/deleteMyAccount', refusal);
  await button(page, 'Đồng ý xóa').click({ delay: 500 });
  await expect(text(page, 'Bạn còn đơn hàng')).toBeVisible();
  await button(page, 'Đóng').click();

  await button(page, 'Đồng ý xóa').click({ delay: 500 });
  await expectNoTrace(page, backend, [phoneNumber!, 'Mình chuyển nhà']);
  // The deletion ends the session by itself, without a separate logout request.
  expect(callsTo(backend, '/private/profile/logout')).toEqual([]);
});
