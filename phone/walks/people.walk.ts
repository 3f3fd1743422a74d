/*
 * Walks a guest from an item to its seller's profile, where they follow and report the seller and
 * read a rating, and on to the profile of the person who wrote it. The ratings are replaced
 * beforehand, so the seller has exactly one and the rater none, and the counts on both profiles
 * are known.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';

import { backend, enterAsGuest, press, see, seeNo, tap } from '../harness';
import { system } from '../native/system';

test('a guest looks at a seller, follows and reports them, and meets one of their raters', async () => {
  const { db } = backend;
  const item = db.items.find(({ statusId }) => statusId === PRODUCT_STATUS.DANG_BAN)!;
  item.createdAt = new Date();
  const seller = db.people.find(({ id }) => id === item.sellerId);
  // Anyone but the seller will do as the rater, so the first such person is taken.
  const rater = db.people.find(person => person !== seller);
  const sold = { ratedId: seller!.id, raterId: rater!.id, raterBought: true, stars: 5 };
  db.ratings = [{ id: 1, ...sold, message: 'Hẹn đúng giờ', createdAt: new Date() }];
  await enterAsGuest();

  system.openLink(`morvani://product/${item.id}`);
  // The home tab may name the seller, too.
  await see('Xem ảnh thực tế');
  await press(seller!.fullname);
  await see('Thông tin đã xác minh');
  await press('Quan tâm');
  await see('Bỏ quan tâm');

  await press('Báo cáo');
  await tap('Có dấu hiệu lừa đảo');
  await press('Gửi báo cáo');
  // The form closes after the report is sent, so the check below can read the stored report
  // without waiting.
  await seeNo('Báo cáo tài khoản');
  expect(db.userReports).toMatchObject([{ reportedId: seller!.id, reportTypeId: 1 }]);

  await tap(/^Mặt hàng \(/);
  await see(item.name);
  await tap('Đánh giá (1)');
  await see('Hẹn đúng giờ');
  // The rater has received no ratings, so "(0)" shows that the profile has changed from the
  // seller's, which has "(1)".
  await press(rater!.fullname);
  await see('Đánh giá (0)');
});
