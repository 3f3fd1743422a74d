/*
 * Checks that important content fits on small screens, where crowded rows and long texts would be
 * cut off first. Each test shapes the backend's records into a demanding case, opens the screen by
 * its launch address and demands that the content lies in the viewport. `wholly` asks for the full
 * area of an element, so even a slightly clipped button fails.
 */
import { addItems, button, expect, launchAddress, signInPhone, test, text } from './phone';

test.use({ viewport: { width: 320, height: 568 } });

const wholly = { ratio: 1 };

test('all actions on a popular item fit beside each other', async ({ page, backend }) => {
  const { db } = backend;
  addItems(backend, 1);
  // Sets up the seller and the item so that the offer and message buttons appear together.
  // `addItems` has just appended the item, hence the last one.
  const item = Object.assign(db.items.at(-1)!, { sellingType: 'PRIVATE', hideMakeAnOffer: false });
  Object.assign(
    db.people.find(({ id }) => id === item.sellerId)!,
    {
      phoneNumber: '0912345678',
      publishPhoneNumber: true,
    },
  );
  // Adds likes from the ids 1000 to 1099, which gives the button the three-digit count in its
  // label 'Yêu thích, 100' and so makes it wide.
  db.likes.push(...Array.from({ length: 100 }, (_, index) => ({ itemId: item.id, personId: 1000 + index })));
  await signInPhone(page, backend);
  await page.goto(launchAddress(`morvani://product/${item.id}`));
  for (const name of ['Trả giá', 'Gửi SMS', 'Yêu thích, 100', 'Chia sẻ']) {
    await expect(button(page, name)).toBeInViewport(wholly);
  }
  // The edges and the gap between the pills share the remaining width.
  expect((await button(page, 'Trả giá').boundingBox())!.x).toBeGreaterThan(4);
});

test('a wrong answer about the auction rules brings its reason into view', async ({ page, backend }) => {
  await signInPhone(page, backend);
  await page.goto(launchAddress(`morvani://product/${backend.db.auctions[1]!.itemId}`));
  await button(page, 'Tham gia').click();
  await page.getByText('Tôi đã đọc và đồng ý với luật đấu giá').click();
  await button(page, 'Tiếp tục').click();
  await button(page, 'Bắt đầu').click();
  await page.getByRole('radio', { name: 'Khi trả giá đầu tiên' }).click();
  await button(page, 'Tiếp tục').click();
  // The test doesn't scroll here, so the app itself has to bring the explanation into view after
  // the wrong answer.
  await expect(page.getByText('Người trả giá cao nhất lúc phiên kết thúc là người thắng.')).toBeInViewport(wholly);
});

test('a greeting of the greatest length is read without scrolling on a slightly larger phone', async ({
  page,
  backend,
}) => {
  const greeting =
    'Chúc cả nhà năm mới bình an, vạn sự như ý, sức khoẻ dồi dào, làm ăn phát đạt và luôn vui vẻ bên nhau';
  backend.db.greetings[0]!.text = greeting;
  // Replaces the 320 by 568 size set for this file, before the app is opened, so its first layout
  // already uses the larger one.
  await page.setViewportSize({ width: 360, height: 640 });
  await signInPhone(page, backend, { person: backend.db.people[4] });
  await page.goto(launchAddress(`${backend.url}/event?id=${backend.db.greetings[0]!.id}`));
  await button(page, 'Mở lời chúc').click();
  // The room for the greeting is known once all pictures have loaded.
  await expect(text(page, greeting)).toBeVisible();
  // Pictures that arrive late can still shift or shrink the text, so its position is judged only
  // after the network has gone quiet.
  await page.waitForLoadState('networkidle');
  await expect(text(page, greeting)).toBeInViewport(wholly);
});
