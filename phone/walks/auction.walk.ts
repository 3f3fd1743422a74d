/** @with-accounts */
import { backend, enterAsGuest, openSignIn, press, see, seeNo, signIn, tap, typeText } from '../harness';
import { system } from '../native/system';

test('a buyer passes the quiz, joins an auction, bids, shares it and wins', async () => {
  const { db } = backend;
  const auction = db.auctions[1]!;
  // Without earlier bids or participants, the "1 lượt đấu giá" pressed later can only count the
  // bid made in this walk.
  Object.assign(auction, { auctionType: 'EBAY', startPrice: 100_000, floorPrice: 150_000, bids: [], joinedBy: [] });
  // Keeps a single entry, as the walk answers just one question before it goes on.
  db.contentBlocks.KEY_DATA_MAKE_KNOW_BIDDING = (db.contentBlocks.KEY_DATA_MAKE_KNOW_BIDDING as object[]).slice(0, 1);
  await enterAsGuest();
  await openSignIn();
  await signIn();

  system.openLink(`morvani://product/${auction.itemId}`);
  await press('Đóng');
  await press('Tham gia');
  await tap('Tôi đã đọc và đồng ý với luật đấu giá');
  await press('Tiếp tục');
  await press('Bắt đầu');
  await tap(/^B\. /);
  await press('Tiếp tục');
  await press('Bắt đầu');

  await typeText('Họ và tên người nhận', 'Thu Hà');
  await typeText('Địa chỉ nhận hàng', '12 Lê Lợi, Quận 1');
  await press('Tiếp tục');
  await press('Xác nhận');

  // The bid of 200,000 lies above the floor price of 150,000 set at the start, so the auction can
  // end with a winner.
  await typeText('Giá cao nhất', '200000');
  await press('Xác nhận');
  await press('Tôi đồng ý');
  await press('Chia sẻ');
  await see('Chia sẻ thành công');
  await see(/^Bạn đang là người đấu giá/);

  await press('1 lượt đấu giá');
  await see('200,000đ');
  await press('Quay lại');
  await seeNo('Lịch sử đấu giá');

  // Ends the auction at once instead of waiting for its time to run out; the open screen must then
  // offer the payment.
  auction.endAt = new Date();
  await see('Thanh toán');
});
