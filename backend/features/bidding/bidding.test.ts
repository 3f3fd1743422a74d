/*
 * Drives one sample auction through quick bids, maximum bids, buying now, settlement and watching,
 * mostly over the HTTP routes. Before each test a new backend starts, and the auction is reset to
 * round prices, no bids and two joined people. The tests end an auction by moving its end to the
 * present and then settling it, since settlement picks auctions by their end time. Results are
 * read straight from the stored auction and orders, or from the replies.
 */
import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';
import { moveOrder } from '../orders/orders';

import { biddingInfoOf, currentPrice } from './auctions';
import { buyNow, settleEndedAuctions } from './ending';
import type { Auction } from './records';

/**
 * These ids double as positions: the helper below finds person n at index n - 1 of the people.
 */
const [HA, QUAN, TRAN] = [1, 2, 3];
let backend: Backend;
let auction: Auction;

beforeEach(async () => {
  backend = await startBackend();
  const terms = { startPrice: 100, stepPrice: 10, floorPrice: 200, buynowPrice: 500 };
  // The stored object is changed in place, so the routes see the same auction. The third person is
  // left out of joinedBy on purpose, to be refused later.
  auction = Object.assign(backend.db.auctions[1]!, terms, { bids: [], joinedBy: [HA, QUAN] });
});
afterEach(() => backend.close());

const call = (personId: number, request: string, body?: object) =>
  callBackend(backend, request, { token: backend.signIn(backend.db.people[personId - 1]!), body });
/**
 * The price object selects the kind of bid: currentPrice is the price seen by a quick bidder,
 * bidPrice the limit of a maximum bid.
 */
const bid = (personId: number, price: object) =>
  call(personId, 'POST /private/bidding/bid', { productId: auction.itemId, ...price });
/**
 * The last bid leads, so the leader and the price together show whether a bid changed anything.
 */
const standing = () => [auction.bids.at(-1)?.personId, currentPrice(auction)];
const orderOf = (personId: number) =>
  backend.db.orders.find(({ itemId, buyerId }) => itemId === auction.itemId && buyerId === personId);

test('a quick bid raises by one step, and only from the current price of a running auction that was joined', async () => {
  await bid(HA, { currentPrice: 100 });
  // The first bid has moved the price from 100 to 110, so 100 is now out of date. The refusal
  // comes inside an HTTP success, unlike the 403 for someone who has not joined.
  expect(await bid(QUAN, { currentPrice: 100 })).toMatchObject({ status: 200, responseCode: 400 });
  expect(await bid(TRAN, { currentPrice: 110 })).toMatchObject({ status: 403 });
  auction.endAt = new Date();
  expect(await bid(QUAN, { currentPrice: 110 })).toMatchObject({ responseText: 'Phiên đấu giá đã kết thúc' });
  expect(standing()).toEqual([HA, 110]);
});

test('a maximum bid bids for its owner, and never beyond its limit', async () => {
  auction.auctionType = 'EBAY';
  // The limit decides who leads, the price follows. At 120 against a limit of 150, the leader
  // answers with 130. At 150 both limits are equal and the earlier bidder keeps the lead. 165 wins
  // at 150 + 10 = 160. Raising the own limit to 300 covers the reserve of 200, so the price jumps
  // there, while 320 only changes the limit. 119 is under the minimum of 120, and 501 is above the
  // buy-now price. Last, 325 beats 320 but cannot pay the full step to 330.
  const moves: [bidder: number, bidPrice: number, leader: number, price: number][] = [
    [HA, 150, HA, 110],
    [QUAN, 119, HA, 110],
    [QUAN, 120, HA, 130],
    [QUAN, 150, HA, 150],
    [QUAN, 165, QUAN, 160],
    [QUAN, 300, QUAN, 200],
    [QUAN, 320, QUAN, 200],
    [HA, 501, QUAN, 200],
    [HA, 325, HA, 325],
  ];
  for (const [bidder, bidPrice, ...expected] of moves) {
    await bid(bidder, { bidPrice });
    // The bid is repeated on both sides only so that a failure shows which row it belongs to.
    expect([bidPrice, ...standing()]).toEqual([bidPrice, ...expected]);
  }
  const history = await call(QUAN, `GET /private/bidding/getBiddingHistory?productId=${auction.itemId}&limit=2`);
  // The newest bid comes first. The 320 below it is the former leader's limit, bid out before the
  // lead changed.
  expect(history).toMatchObject({ data: { maxBid: 320 }, dataArray: [{ offerPrice: 325 }, { offerPrice: 320 }] });
});

test.each([
  [110, true],
  [111, false],
])('with a reserve of %d, a last bid of 110 gets an order: %s', async (floorPrice, wins) => {
  await bid(HA, { currentPrice: 100 });
  // The end may equal the time of settling, because an auction counts as ended from that very
  // millisecond.
  Object.assign(auction, { floorPrice, endAt: new Date() });
  settleEndedAuctions(backend);
  expect(!!orderOf(HA)).toBe(wins);
});

test('the end of an auction sends each side one push message', async () => {
  const [winner, seller] = [HA, backend.db.items.find(({ id }) => id === auction.itemId)!.sellerId].map(personId =>
    backend.db.people.find(({ id }) => id === personId)!,
  );
  await bid(HA, { currentPrice: 100 });
  // Drops what the bid itself may have sent, so that only messages from the settlement are
  // compared.
  backend.outside.messages.length = 0;
  backend.db.pushTokens.set('phone-1', backend.signIn(winner!)).set('phone-2', backend.signIn(seller!));
  // A reserve of 0 lets the single bid of 110 win.
  Object.assign(auction, { floorPrice: 0, endAt: new Date() });
  settleEndedAuctions(backend);
  expect(backend.outside.messages.map(({ to, title }) => [to, title])).toEqual([
    [winner!.fullname, 'Bạn đã thắng đấu giá'],
    [seller!.fullname, 'Đấu giá thành công'],
  ]);
});

test('a winner who let the order expire is no longer asked to pay', async () => {
  await bid(HA, { currentPrice: 100 });
  Object.assign(auction, { floorPrice: 0, endAt: new Date() });
  settleEndedAuctions(backend);
  const order = orderOf(HA)!;
  const winner = backend.db.people[0];
  // While the order is open, paid is false, which means that payment is still expected. Once the
  // order is cancelled, the field disappears instead of staying false.
  expect(biddingInfoOf(backend, auction, winner)).toMatchObject({ orderId: order.id, paid: false });
  moveOrder(backend, order, 'PURCHASE', { status: 'DONE', result: 'CANCEL' });
  expect(biddingInfoOf(backend, auction, winner).paid).toBeUndefined();
});

test('buying now outbids the leader and ends the auction', async () => {
  await bid(HA, { currentPrice: 100 });
  buyNow(backend, auction, TRAN, 'DEPOSIT');
  // 500 is the right current price after the purchase, so the refusal can only come from the
  // auction having ended.
  expect(await bid(QUAN, { currentPrice: 500 })).toMatchObject({ responseCode: 400 });
  expect([standing(), !!orderOf(TRAN), !!orderOf(HA)]).toEqual([[TRAN, 500], true, false]);
});

test('each person watches an auction for himself', async () => {
  const watch = (request: string) => call(HA, `POST /private/bidding/${request}`, { productId: auction.itemId });
  const isWatched = async (personId: number) => {
    const { data } = await call(personId, `GET /public/product/detail?productId=${auction.itemId}`);
    return data?.product.biddingInfo.isWatched;
  };
  // Removes the sample watchers, who might include the people tested here.
  auction.watchedBy = [];
  await watch('watch');
  // Watching twice must neither switch the watch off nor need two removals afterwards.
  await watch('watch');
  expect([await isWatched(HA), await isWatched(QUAN)]).toEqual([true, false]);
  await watch('un-watch');
  expect(await isWatched(HA)).toBe(false);
});
