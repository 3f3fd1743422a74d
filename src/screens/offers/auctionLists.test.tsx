/*
 * Tests the two auction lists on a fake backend, with time moved forward by hand. The first group
 * covers the list of all auctions, where socket updates, periodic reloads and countdowns meet. The
 * second covers the user's own auctions, which poll and catch up after a spell in the background.
 * Both build their rows with the same helpers, so prices and end times follow from the arguments.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import * as apis from '@/services/bidding/biddingApis';
import {
  backend,
  coverScreen,
  getState,
  openedScreens,
  perform,
  press,
  renderScreen,
  scrollToEnd,
  setAppState,
  wait,
} from '@/testing';
import { fakeSocket } from '@/testing/socket';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import * as formatting from '@/utils/formatting';

import { BiddingListing } from './BiddingListing/BiddingListing';
import { MyBiddingList } from './MyBiddingList/MyBiddingList';

const ME = 15;
const signedIn = () => ({ MyProfile: { userProfile: { ...getState().MyProfile.userProfile, id: ME } } });
const inSeconds = (seconds: number) => new Date(Date.now() + seconds * 1000).toISOString();
/**
 * The id sets the name and price, so auction(2) is 'Món 2' at 2,000. It began a minute ago and
 * runs for ten more, unless the given fields override that.
 */
const auction = <Fields extends object>(id: number, fields?: Fields) => ({
  id,
  productName: `Món ${id}`,
  currentPrice: id * 1000,
  startAt: inSeconds(-60),
  endAt: inSeconds(600),
  ...fields,
});
/**
 * Pages are marked as not the last, so the lists may ask for more.
 */
const pageOf = <Row,>(dataArray: Row[], offset = 0) => ({ dataArray, pageable: { offset, limit: 20, last: false } });
const see = (text: string) => expect(screen.getByText(text)).toBeOnTheScreen();

describe('all auctions', () => {
  const LIST = apis.getBiddingListingApi;
  // The socket is opened before the screen is rendered. The second spent here counts towards the
  // reload interval, which is why the tests then wait 29 seconds rather than 30.
  async function open(rows: apis.BiddingListingItem[]) {
    await fakeSocket.open();
    await renderScreen(<BiddingListing />, { name: 'BiddingListing', state: signedIn() });
    await wait(1000);
    await backend.lastCall(LIST).reply(pageOf(rows));
  }

  // The live bid arrives between the reload's request and its answer, so the answer's older price
  // of 1,000 must not replace 5,000. The string '1' has to match the numeric id as well.
  test('the newest of a live update and a reload wins, and rooms are joined again', async () => {
    const [first, second] = [auction(1), auction(2)];
    await open([first, second]);
    await wait(29_000);
    await fakeSocket.receive('ON_BID', { productId: '1', currentPrice: 5000, winnerId: String(ME) });
    await backend.lastCall(LIST).reply(pageOf([first, second]));
    ['5,000 đ', '2,000 đ', 'Bạn đang thắng đấu giá'].forEach(see);

    await wait(30_000);
    await backend.lastCall(LIST).reply(pageOf([{ ...first, currentPrice: 6000, winnerId: 3 }]));
    // A live price of 0 must not displace the 6,000 just loaded.
    await fakeSocket.receive('ON_BID', { productId: 1, currentPrice: 0 });
    ['6,000 đ', 'Đang thắng'].forEach(see);

    await fakeSocket.disconnect();
    await fakeSocket.connect();
    // The first two joins come from opening the list. After the reconnect only auction 1 is joined
    // again, because the last reload no longer contained auction 2.
    expect(fakeSocket.emitted('JOIN_BIDDING').map(({ payload }) => payload.id)).toEqual([1, 2, 1]);
    expect(fakeSocket.emitted('LEAVE_BIDDING')).toEqual([]);
  });

  test('the end changes the leader line and takes away the join button', async () => {
    const endAt = inSeconds(5);
    await open([
      auction(1, { endAt, winnerId: ME, isMet: false }),
      auction(2, { endAt, winnerId: 3, isJoined: true }),
      auction(3, { sellerId: ME }),
    ]);
    // Auction 2 is already joined and auction 3 is the user's own, which leaves one button.
    expect(screen.getAllByText('Tham gia')).toHaveLength(1);
    await wait(5000);
    ['Chưa đạt giá sàn', 'Đã thắng', 'Chưa có người tham gia'].forEach(see);
    expect(screen.queryByText('Tham gia')).toBeNull();
  });

  test('a tick redraws no row, and a bid only its own', async () => {
    await open([auction(1), auction(2, { endAt: inSeconds(300) })]);
    const drawPrice = jest.spyOn(formatting, 'formatFullPrice');
    await wait(3000);
    // Four seconds have passed, one in open and three here: 600 - 4 = 596 seconds is 9:56, and 300
    // - 4 = 296 is 4:56.
    ['09 : 56', '04 : 56'].forEach(see);
    await fakeSocket.receive('ON_BID', { productId: 2, currentPrice: 5000 });
    // The spy is set after the first drawing, so the single call belongs to the row that received
    // the bid.
    expect(drawPrice.mock.calls).toEqual([[5000]]);
  });

  // The new end is counted from the moment of the reply, so 59 seconds remain one second later.
  test('an auction that seemed over runs again when a reload brings a later end', async () => {
    await open([auction(1, { endAt: inSeconds(5), winnerId: 3 })]);
    await wait(29_000);
    see('Đã thắng');
    await backend.lastCall(LIST).reply(pageOf([auction(1, { endAt: inSeconds(60), winnerId: 4 })]));
    await wait(1000);
    ['Đang thắng', '00 : 59', 'Tham gia'].forEach(see);
  });

  test('paging goes on after a failed reload, and a covered list stops reloading', async () => {
    await open([auction(1), auction(2)]);
    await wait(29_000);
    await backend.lastCall(LIST).reply(new ApiError(601));
    await scrollToEnd();
    // The failed reload keeps both rows, so the next page starts at offset 2.
    expect(backend.lastCall(LIST).query).toEqual({ limit: 20, offset: 2 });
    await coverScreen();
    await wait(60_000);
    // The three calls are the first load, the failed reload and the next page; a minute under
    // another screen adds none.
    expect(backend.calls(LIST)).toHaveLength(3);
  });

  // The event is sent twice but the product is pushed once. Hidden elements are included in the
  // search because the opened product may cover the list.
  test('a joined auction loses its button and is opened, but not on top of itself', async () => {
    await open([auction(1)]);
    const join = () => perform(() => emitter.emit(AppEvents.BIDDING_SUBMIT_INVOICE_SUCCESS, { productId: 1 }));
    await join();
    await join();
    expect(screen.queryByText('Tham gia', { includeHiddenElements: true })).toBeNull();
    expect(openedScreens('push')).toEqual([['ProductDetail', { productId: 1, productLitleInfo: { id: 1 } }]]);
  });
});

describe('my auctions', () => {
  const [LIST, CHANGES] = [apis.getMyBiddingListApi, apis.getBiddingCartFromApi];
  async function open(rows: apis.BiddingCartItem[]) {
    await renderScreen(<MyBiddingList />, { name: 'MyBiddingList', state: signedIn() });
    await backend.lastCall(LIST).reply(pageOf(rows));
  }
  // A minute away is twice the polling interval, so a timer left running would show up as an extra
  // request. The last 300 ms let the catch-up after returning begin.
  async function leaveAndReturn() {
    await setAppState('background');
    await wait(60_000);
    await setAppState('active');
    await wait(300);
  }
  const names = () => screen.getAllByText(/^Món/).map(({ props }) => props.children);

  // Auctions 2 and 5 have a purchase result, even if it is 'CANCEL', so they show details. Auction
  // 1 has none and offers to buy. Auction 3 lacks isMet, and auction 4 was won by someone else.
  test('only a winner above the reserve is led to the conversation', async () => {
    const ended = { endAt: inSeconds(-1), winnerId: ME, conversationId: 9 };
    await open([
      auction(1, { ...ended, isMet: true }),
      auction(2, { ...ended, isMet: true, order: { purchase: { result: 'SUCCESS' } } }),
      auction(3, ended),
      auction(4, { ...ended, isMet: true, winnerId: 3, winnerFullname: 'Nguyễn Minh Quân' }),
      auction(5, { ...ended, isMet: true, order: { purchase: { result: 'CANCEL' } } }),
    ]);
    expect(screen.getAllByText('Xem chi tiết')).toHaveLength(2);
    ['Chưa đạt giá sàn', 'Nguyễn Mi... đã thắng đấu giá'].forEach(see);
    await press('Mua ngay');
    expect(openedScreens('push')).toEqual([['Chat', { inboxId: 9 }]]);
  });

  // The first request for changes fails and is repeated 30 seconds later. Its answer moves auction
  // 2 to the front without dropping auction 1.
  test('a return fetches the changes until they arrive, and every answer is followed by a reload', async () => {
    await open([auction(1, { updatedAt: 'first' }), auction(2)]);
    await leaveAndReturn();
    expect(backend.lastCall(CHANGES).query).toEqual({ atDate: 'first' });
    await backend.lastCall(CHANGES).reply(new ApiError(601));
    await wait(30_000);
    await backend.lastCall(CHANGES).reply({ dataArray: [auction(2)] });
    expect(names()).toEqual(['Món 2', 'Món 1']);

    await leaveAndReturn();
    await backend.lastCall(CHANGES).reply({ dataArray: [] });
    // Still the opening load alone: neither the time in the background nor the changes caused a
    // reload by themselves.
    expect(backend.calls(LIST)).toHaveLength(1);
    await wait(30_000);
    await backend.lastCall(LIST).reply(pageOf([auction(3)]));
    expect(names()).toEqual(['Món 3']);
    await wait(30_000);
    // The opening load and two reloads, the second one prompted by the answer to the first.
    expect(backend.calls(LIST)).toHaveLength(3);
  });
});
