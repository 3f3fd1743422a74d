/*
 * Walks a guest through an item's page: its sound plays, a vote and a follow take effect, and its
 * menu opens and closes. Leaving the page has to release the sound's player, by the back button on
 * Android and by the button on screen elsewhere. A link then opens an auction, recognised by its
 * price for buying at once.
 */
import { screen } from '@testing-library/react-native';
import { Platform } from 'react-native';

import { PRODUCT_STATUS } from '@/models/ProductStatus';

import { backend, enterAsGuest, eventually, press, see, seeNo, tap } from '../harness';
import { audio } from '../native/audio';
import { system } from '../native/system';

test('a guest opens an item, hears it, votes, follows its seller, and follows a link to an auction', async () => {
  const { items, auctions } = backend.db;
  const item = items.findLast(each => each.statusId === PRODUCT_STATUS.DANG_BAN && each.sellingType === 'PRIVATE')!;
  // The sign-in walk shows that a new guest gets this district, so the item is placed where the
  // guest is.
  const { lat, lng } = backend.db.districts.find(({ shortName }) => shortName === 'Quận 1')!;
  const { audioUrl } = items.find(each => each.audioUrl)!;
  // Gives the item a name to find it by, a sound borrowed from another item, and no votes, so that
  // the guest's vote makes exactly 1.
  Object.assign(item, { name: 'Ghế mây', lat, lng, audioUrl, upvotedBy: [] });
  await enterAsGuest();

  await tap('Ghế mây');
  await see('Xem ảnh thực tế');
  // Exactly one player exists while the page is open, which gives the check for 0 after leaving
  // its meaning.
  await eventually(() => expect(audio.players.size).toBe(1));
  await press('Bình chọn lên');
  await eventually(() => screen.getByLabelText('1 điểm bình chọn'));
  await press('Quan tâm');
  await see('Bỏ quan tâm');

  await press('Tuỳ chọn khác');
  await see('Báo cáo mặt hàng');
  await press('Đóng');
  await seeNo('Báo cáo mặt hàng');

  if (Platform.OS === 'android') {
    system.pressBack();
  } else {
    await press('Quay lại');
  }
  await eventually(() => expect(audio.players.size).toBe(0));

  system.openLink(`morvani://product/${auctions[1]!.itemId}`);
  await see(/^Mua ngay giá/);
});
