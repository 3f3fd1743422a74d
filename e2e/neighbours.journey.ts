/*
 * One long test runs two phones against the same backend, from the welcome screens through a sale
 * to signing out. Each phone is a `Desk`, a page with the app in its frame, and the helpers act on
 * whichever one they are given. The steps depend on each other: accounts, the lamp, the
 * conversation and the ratings made in one are used in the next. What one phone sends is often
 * awaited on the other, which keeps the two in step.
 */
import type { Browser, FrameLocator, Page } from '@playwright/test';

import { button, expect, field, test, text } from './phone';
import { recordPitch, takeTwoPhotos } from './postForm';

const LAMP = 'Đèn ngủ hình nấm';
const PASSWORD = 'batmi123';

/**
 * Used for the test's own page and for the second context, so both phones get the same permissions
 * and size.
 */
const PHONE = {
  permissions: ['geolocation', 'camera', 'microphone', 'notifications'],
  viewport: { width: 1300, height: 820 },
};

test.use(PHONE);
// The whole story is a single test, so its time limit has to cover all the steps together.
test.describe.configure({ timeout: 240_000 });

/** A desk page with the phone in its frame. */
interface Desk {
  desk: Page;
  phone: FrameLocator;
}

/**
 * A frame locator is resolved when it is used, so a desk can be built before its page has loaded.
 */
const onDesk = (desk: Page): Desk => ({ desk, phone: desk.frameLocator('#phone') });
const tab = (phone: FrameLocator, name: string | RegExp) => phone.getByRole('tab', { name });
/**
 * Takes the last match, since more than one back button can be in the document. The hold delays
 * the click until release, which separates it from a press just before.
 */
const goBack = (phone: FrameLocator) => button(phone, 'Quay lại').last().click({ delay: 500 });

/** Opens the second phone in a browser of its own. */
async function openSecondPhone(browser: Browser, url: string): Promise<Desk> {
  // A separate context has its own storage, so the second sign-in does not replace the first.
  // `baseURL` makes the relative address below point at the same backend.
  const context = await browser.newContext({ ...PHONE, baseURL: url });
  const desk = await context.newPage();
  await desk.goto('/');
  return onDesk(desk);
}

/** The welcome screens verify the district where the phone is. */
async function passWelcome({ phone }: Desk) {
  await button(phone, 'Bắt đầu sử dụng').click();
  await phone.getByRole('checkbox', { name: /^Vị trí hiện tại của bạn/ }).click();
  await button(phone, 'Tiếp tục').click();
  await expect(button(phone, 'Khu vực: Quận 1')).toBeVisible();
}

/** Signs up where a button asks for it, with the code that the desk shows. */
async function signUp({ desk, phone }: Desk, name: string, opener: string, next: string) {
  await button(phone, opener).click();
  await field(phone, 'Email').fill(`${name}@morvani.test`);
  await button(phone, next).click();
  // Both phones sign up at the same time, so the message is picked by its address. Otherwise one
  // could take the other's code.
  const message = desk.getByRole('listitem').filter({ hasText: `${name}@morvani.test` });
  // The code is the first word of the message: "1234 là mã xác nhận của bạn" gives "1234".
  const [code] = (await message.getByText(/là mã xác nhận của bạn/).innerText()).split(' ');
  await field(phone, 'Mã xác nhận').fill(code!);
  await button(phone, 'Xác nhận').click();
  // The form suggests a name of its own. Waiting for it first means that the chosen name replaces
  // the suggestion.
  await expect(field(phone, 'Tên đăng ký')).toHaveValue(/^hangxom_/);
  await field(phone, 'Tên đăng ký').fill(name);
  await field(phone, 'Mật khẩu').fill(PASSWORD);
  await button(phone, 'Hoàn tất').click();
}

async function signOut({ phone }: Desk) {
  await tab(phone, 'Cá nhân').click();
  await button(phone, 'Cài đặt tài khoản').click();
  await button(phone, 'Đăng xuất').click();
  // The lookup stays inside the dialog, so a button behind it with a similar label cannot match.
  await button(phone.getByRole('alertdialog'), 'Có').click();
  await expect(button(phone, 'Bắt đầu sử dụng')).toBeVisible();
}

async function say({ phone }: Desk, message: string) {
  await field(phone, 'Viết tin nhắn...').fill(message);
  await button(phone, 'Gửi').click({ delay: 500 });
}

/**
 * Ends once the price is confirmed. The delivery details asked for next are left to the caller.
 */
async function offer({ phone }: Desk, price: string) {
  await button(phone, 'Trả giá').click();
  await field(phone, 'Giá bạn muốn trả').fill(price);
  await button(phone, 'Xác Nhận').click();
}

async function rate({ phone }: Desk, stars: number, reason: string) {
  await phone.getByRole('radio', { name: `${stars} sao` }).click();
  await field(phone, 'Viết lý do của bạn (tùy chọn)').fill(reason);
  await button(phone, 'Gửi đánh giá').click();
}

test('two newcomers become neighbours who trade, from the first launch to the sign-out', async ({
  page,
  browser,
  backend,
}) => {
  const lan = onDesk(page);
  // The results follow the order of the promises, so the first is the second phone's desk. The
  // page load gives nothing that is needed.
  const [minh] = await Promise.all([openSecondPhone(browser, backend.url), page.goto('/')]);

  await test.step('both pass the welcome screens and sign up', async () => {
    await Promise.all([lan, minh].map(passWelcome));
    // The two ways in are both covered. Signing up from the sell button leads straight on to the
    // photos, where the next step begins.
    await Promise.all([
      signUp(lan, 'lan.q1', 'Đăng bán', 'Đăng ký tài khoản'),
      signUp(minh, 'minh.q1', 'Đăng nhập', 'Tiếp tục'),
    ]);
    await expect(button(minh.phone, 'Xem mặt hàng')).toBeVisible();
  });

  await test.step('Lan goes on to post her lamp, with photos and a pitch', async () => {
    const { desk, phone } = lan;
    await takeTwoPhotos(phone, desk);
    await button(phone, 'Xong').click();

    await field(phone, 'Tên mặt hàng').fill(LAMP);
    await button(phone, /^Loại mặt hàng/).click();
    await button(phone, 'Nội thất').click();
    await phone.getByRole('radio', { name: 'Trang trí nhà' }).click({ delay: 500 });
    await field(phone, 'Giá bán').pressSequentially('350000');
    await phone.getByRole('radio', { name: 'Cho trả giá' }).click();
    await field(phone, 'Thông tin mặt hàng').fill('Sáng ấm, tặng kèm bóng.');
    await recordPitch(phone);
    await button(phone, 'Đăng bán').click();

    await button(phone, 'Tôi hài lòng').click();
    await button(phone, 'Để sau').click({ delay: 500 });
    // The name contains no special pattern characters, so it can go into the expression as it is.
    await expect(button(phone, new RegExp(`^${LAMP}`))).toBeVisible();
  });

  await test.step('Minh takes the tour, finds the lamp by a search and follows its seller', async () => {
    const { desk, phone } = minh;
    await button(phone, 'Xem mặt hàng').click();
    // Runs for steps 1, 2 and 3. The fourth has a different closing button, pressed after the
    // loop.
    for (let step = 1; step < 4; step++) {
      await expect(text(phone, `${step}/4`)).toBeVisible();
      await button(phone, 'Tiếp theo').click({ delay: 500 });
    }
    await button(phone, 'Đã hiểu').click({ delay: 500 });
    await button(phone, 'Tìm kiếm').click();
    // The search text is the start of the lamp's name in lower case, so a hit also shows that case
    // is ignored.
    await field(phone, 'Tìm kiếm mặt hàng').fill('đèn ngủ');
    // The keyboard belongs to the page and not to the frame. The key still reaches the field that
    // has the focus inside it.
    await desk.keyboard.press('Enter');
    await text(phone, LAMP).click();
    await expect(phone.getByLabel('Ảnh 1 trên 2')).toBeVisible();
    await expect(button(phone, /giọng rao$/)).toBeVisible();
    await button(phone, 'Quan tâm').click();
    await expect(button(phone, 'Bỏ quan tâm')).toBeVisible();
  });

  await test.step('they chat and bargain', async () => {
    await button(minh.phone, 'Chat với người bán').click();
    await button(lan.phone, /^Morvani minh.q1 /).click();
    await say(lan, 'Còn nha bạn.');
    // Waits for delivery to the other phone before the bargaining starts.
    await expect(text(minh.phone, 'Còn nha bạn.')).toBeVisible();

    await offer(minh, '200000');
    await field(minh.phone, 'Họ và tên người nhận').fill('Trần Minh');
    await field(minh.phone, 'Địa chỉ nhận hàng').fill('12 Lê Lợi, Quận 1');
    await field(minh.phone, 'Số điện thoại người nhận').fill('912345678');
    await button(minh.phone, 'Tiếp tục').click();
    await button(minh.phone, 'Xác nhận').click({ delay: 500 });
    // The offer of 200,000 is refused here, and the price is then settled by plain messages.
    await button(lan.phone, 'Từ chối').click();
    await say(lan, '300K, chiều bạn ghé lấy nhé?');
    await say(minh, 'Ok, hẹn 5 giờ!');
    await expect(text(lan.phone, 'Ok, hẹn 5 giờ!')).toBeVisible();
  });

  await test.step('Lan sells the lamp to Minh, and they rate each other', async () => {
    await button(lan.phone, 'Đã bán').click();
    await lan.phone.getByRole('radio', { name: 'minh.q1' }).click();
    await button(lan.phone, 'Xác nhận đã bán').click();
    await lan.phone.getByRole('checkbox', { name: 'Tôi đã giao hàng cho người mua.' }).click();
    await lan.phone.getByRole('checkbox', { name: 'Tôi đã nhận tiền từ người mua.' }).click();
    await button(lan.phone, 'Tôi chắc chắn').click();
    await rate(lan, 5, 'Đúng hẹn');
    await expect(text(lan.phone, 'Chúc mừng bạn đã bán thành công!')).toBeVisible();

    // The buyer has to confirm the purchase before the rating form can be filled in, while the
    // seller's form follows directly from the sale.
    await button(minh.phone, 'Tôi là người mua').click();
    await rate(minh, 4, 'Đèn đẹp');
    await expect(text(minh.phone, 'Chúc mừng bạn đã mua thành công!')).toBeVisible();
    // The conversation is checked as locked on both phones, after both ratings have been given.
    for (const { phone } of [lan, minh]) {
      await text(phone, 'Đóng').click();
      await expect(button(phone, 'Cuộc trò chuyện đang bị khoá')).toBeVisible();
    }
    await goBack(minh.phone);
    await expect(text(minh.phone, 'Đã bán')).toBeVisible();
    await expect(text(minh.phone, /\(1\)$/)).toBeVisible();
  });

  await test.step('Lan reads her notifications and follows Minh back', async () => {
    const { phone } = lan;
    await goBack(phone);
    await expect(text(phone, 'Không có mặt hàng đang bán')).toBeVisible();
    await tab(phone, 'Mặt hàng').click();
    await button(phone, 'Bỏ qua').click();
    // The label carries the number of new entries, so this also checks that the earlier steps
    // produced exactly four.
    await button(phone, 'Thông báo, 4').click();
    await expect(text(phone, 'minh.q1 đã đánh giá bạn')).toBeVisible();
    await button(phone, 'Quan tâm').click();
    // The button disappears once the follow has gone through, so this wait comes before leaving
    // for the followers list.
    await expect(button(phone, 'Quan tâm')).toBeHidden();
    await button(phone, /^Người quan tâm mới/).click();
    await expect(tab(phone, 'Bạn quan tâm (1)')).toBeVisible();
    await expect(button(phone, 'Bỏ quan tâm minh.q1')).toBeVisible();
    await goBack(phone);
    await button(phone, 'Đóng').click();
    await expect(button(phone, 'Thông báo')).toBeVisible();
  });

  await test.step('Lan joins a group with a comment', async () => {
    const { phone } = lan;
    await tab(phone, 'Cộng đồng').click();
    await button(phone, /^Nhà mình có mười chậu sen đá/).click();
    await field(phone, 'Viết bình luận...').fill('Mình xin một chậu nha!');
    await button(phone, 'Gửi').click();
    // The first send leads to the request to join. The comment stays in the field meanwhile, so it
    // is sent again afterwards without being typed anew.
    await button(phone, 'Tham gia').click();
    await button(phone, 'Gửi').click({ delay: 500 });
    await expect(text(phone, 'Mình xin một chậu nha!')).toBeVisible();
    await expect(field(phone, 'Viết bình luận...')).toHaveValue('');
    await goBack(phone);
  });

  await test.step('both sign out', async () => {
    // Two screens are still open above the tabs, so it takes two steps back to reach the tab bar.
    await goBack(minh.phone);
    await goBack(minh.phone);
    await tab(minh.phone, 'Cá nhân').click();
    await button(minh.phone, 'Xem trang công khai').click();
    // The single verification is the one made on the welcome screens.
    await expect(text(minh.phone, /^Đã xác thực 1 lần ở/)).toBeVisible();
    await goBack(minh.phone);
    // Each phone has its own session, so the two can sign out at the same time.
    await Promise.all([lan, minh].map(signOut));
  });
});
