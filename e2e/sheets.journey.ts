/*
 * Drives the sheet and popup demo page in a browser and checks how its dialogs, toasts and alerts
 * open, close and report back. Each test loads the page afresh and works through visible labels
 * and touch coordinates. Gestures come from `drag`, whose points are page pixels, so they depend
 * on where the sheet lies in the viewport of the test phone. The first test reads the page's
 * running list of results, which makes a missing or doubled report visible as a wrong text.
 */
import { drag } from './drag';
import { expect, test } from './phone';

// Set `PHONE=http://127.0.0.1:8081` to run these tests against `npm run dev`.
const kit = `${process.env.PHONE ?? '/phone'}/?kit=Sheets`;

test('a sheet can be dismissed in every way and reports its result once', async ({ page }) => {
  await page.goto(kit);
  const sheet = page.getByRole('dialog');
  const results = page.getByText('Kết quả:');

  const dismissals = [
    () => drag(page, [207, 500], [207, 700]),
    () => page.getByRole('button', { name: 'Bỏ qua' }).click(),
    () => page.getByRole('button', { name: 'Đóng' }).click(),
    () => page.keyboard.press('Escape'),
  ];
  // Grows with the page's own list: after the first dismissal it is 'Kết quả: đã đóng', after the
  // second 'Kết quả: đã đóng, đã đóng'. The trailing space marks the empty list, so only later
  // entries get a comma.
  let expected = 'Kết quả: ';
  for (const dismiss of dismissals) {
    await page.getByRole('button', { name: 'Tuỳ chọn' }).click();
    await expect(sheet.getByText('Xoá mặt hàng')).toBeInViewport({ ratio: 1 });
    await dismiss();
    await expect(sheet).toBeHidden();
    expected += expected.endsWith(' ') ? 'đã đóng' : ', đã đóng';
    await expect(results).toHaveText(expected);
  }

  await page.getByRole('button', { name: 'Tuỳ chọn' }).click();
  await page.getByRole('button', { name: 'Xoá mặt hàng' }).dblclick();
  // A choice adds two entries, the closing and then the chosen action. `toHaveText` compares the
  // whole text, so a second report from the double click would fail here.
  await expect(results).toHaveText(`${expected}, đã đóng, Xoá mặt hàng`);
});

test('a list in a sheet scrolls by touch, and a toast shows above the sheet', async ({ page }) => {
  await page.goto(kit);
  await page.getByRole('button', { name: 'Danh sách dài' }).click();
  const first = page.getByText('Quận 1', { exact: true });
  await expect(first).toBeInViewport();

  await drag(page, [207, 700], [207, 450]);
  // Dragging up by 250 pixels must move the list and leave the sheet open. The longer drag back,
  // 300 pixels, returns to the top.
  await expect(first).not.toBeInViewport();
  await drag(page, [207, 420], [207, 720]);
  await expect(first).toBeInViewport();

  await first.click();
  await expect(page.getByRole('dialog').getByText('Đã chọn Quận 1')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();
  // The toast outlives the sheet it was shown above, and then goes away by itself.
  await expect(page.getByText('Đã chọn Quận 1')).toBeVisible();
  await expect(page.getByText('Đã chọn Quận 1')).toBeHidden();
});

test('a popup closes on a press or Escape; one with a close button ignores other presses', async ({ page }) => {
  await page.goto(kit);
  const card = page.getByRole('alert');

  await page.getByRole('button', { name: 'Đã xảy ra lỗi' }).click();
  await expect(card).toBeInViewport({ ratio: 1 });
  await page.mouse.click(207, 120);
  await expect(card).toBeHidden();

  await page.getByRole('button', { name: 'Lưu ý' }).click();
  await expect(card).toBeInViewport({ ratio: 1 });
  await page.mouse.click(207, 120);
  await page.mouse.click(207, 600);
  // Gives a closing animation time to finish, since `toBeVisible` would also pass on a card that
  // is just about to leave.
  await page.waitForTimeout(500);
  await expect(card).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(card).toBeHidden();
});
