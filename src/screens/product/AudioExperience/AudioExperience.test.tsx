/*
 * Drives the voice feed through its whole life: loading, swiping, playing, being covered, failing
 * and acting on an item. A fake backend serves the items and a fake sound module reports what is
 * audible, at which second, and what is loaded. The test environment has no layout or real
 * scrolling, so the helpers send the page size and scroll events by hand. Most checks compare
 * playing time with the waits before them, so changing a wait changes the expected seconds.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { FlatList, ScrollView } from 'react-native';

import { ApiError } from '@/models/ApiError';
import type { ContentProductDetailModel } from '@/models/products';
import {
  buyAProductApi,
  didUserLikeProductApi,
  getNextAudioDetailApi,
  upvoteAProductApi,
} from '@/services/product/productApis';
import {
  backend,
  coverScreen,
  getState,
  goBack,
  openedScreens,
  perform,
  press,
  renderScreen,
  setAppState,
  toasts,
  wait,
} from '@/testing';
import { audible, loadedSounds } from '@/testing/sound';

import { AudioExperience } from './AudioExperience';

const PAGE = { width: 400, height: 700 };
const VIEWER_ID = 15;

/**
 * Overrides come after the defaults, so a test can change a single field, even to undefined.
 */
const item = (id: number, product?: Partial<ContentProductDetailModel>, sellerId = 3) => ({
  product: {
    id,
    productName: `Món ${id}`,
    audioUrl: `pitch-${id}`,
    sellingType: 'PRIVATE',
    statusId: 3,
    isBlocked: false,
    blockedByOther: false,
    ...product,
  } as const,
  seller: { id: sellerId, fullname: 'Thu Hà' },
  images: [],
});

async function openFeed(items = [item(1), item(2), item(3)]) {
  // The id of the last item serves as the index of the next, which works because ids start at 1:
  // no id gives item 1, id 1 gives item 2, and id 3 gives nothing, which is the end of the feed.
  backend.on(getNextAudioDetailApi, ({ query }) => ({ data: items[Number(query.productId ?? 0)] }));
  const locales = [{ id: 1, shortName: 'Quận 3', lat: 10, lng: 106, radius: 5, isCurrent: true, isVerified: true }];
  const userProfile = { ...getState().MyProfile.userProfile, id: VIEWER_ID };
  await renderScreen(<AudioExperience />, { state: { MyProfile: { locales, userProfile } } });
  // The event climbs from the back button to the nearest element that handles layout, which tells
  // the feed how large a page is.
  fireEvent(screen.getByLabelText('Quay lại'), 'layout', { nativeEvent: { layout: PAGE } });
  await wait(1000);
}

const scrollView = () => screen.UNSAFE_getByType(FlatList).findByType(ScrollView);
/**
 * Reports a content height that fits the items loaded so far, such as 2100 for three, before
 * passing the event on. The handler is called directly with a timeStamp, which the list uses to
 * time its scrolling.
 */
const scroll = (event: string, y: number) => {
  const contentSize = { ...PAGE, height: PAGE.height * screen.UNSAFE_getByType(FlatList).props.data.length };
  const nativeEvent = { contentOffset: { x: 0, y }, contentSize, layoutMeasurement: PAGE };
  fireEvent(scrollView(), 'contentSizeChange', contentSize.width, contentSize.height);
  return perform(() => scrollView().props[event]({ nativeEvent, timeStamp: Date.now() }));
};

/**
 * Positions are page numbers: from 0 to 1 ends at offset 700. The drag is held for two seconds,
 * during which nothing may be audible, and the final 550 ms let the pitch of the target page play.
 */
async function swipe(from: number, to: number) {
  await scroll('onScrollBeginDrag', from * PAGE.height);
  await scroll('onScroll', from * PAGE.height + 100);
  await wait(2000);
  expect(audible()).toEqual([]);
  await scroll('onScrollEndDrag', from * PAGE.height + 100);
  await scroll('onScroll', to * PAGE.height);
  await wait(550);
}

/**
 * One decimal of precision accepts a difference below 0.05 seconds.
 */
const playing = (url: string, seconds: number) => [[url, expect.closeTo(seconds, 1)]];

test('plays the page in view, pauses during a drag, and asks for each next item once', async () => {
  await openFeed();
  expect(audible()).toEqual(playing('pitch-1', 0.95));

  await swipe(0, 0);
  // Dragging and returning to the same page resumes: 0.95 plus the 0.55 seconds after the drag is
  // 1.5, so the two seconds of holding don't count.
  expect(audible()).toEqual(playing('pitch-1', 1.5));
  await swipe(0, 1);
  expect([audible(), loadedSounds()]).toEqual([playing('pitch-2', 0.5), ['pitch-2']]);
  await swipe(1, 0);
  // Playing page 2 unloaded the first pitch, so coming back starts it from the beginning.
  expect(audible()).toEqual(playing('pitch-1', 0.5));

  const queries = backend.calls(getNextAudioDetailApi).map(({ query }) => query);
  expect(queries[0]).toEqual({ lat: 10, lng: 106, distance: 5, audio: true });
  expect(queries.slice(0, 3).map(({ productId }) => productId)).toEqual([undefined, 1, 2]);
  // Page 1 was in view more than once, yet the item after it must not be fetched again.
  expect(queries.filter(({ productId }) => productId === 1)).toHaveLength(1);
});

test('is silent while covered or in the background, and returns as it was left', async () => {
  await openFeed();
  await wait(11_350);
  await coverScreen();
  // Returning to the foreground must not start the sound while another screen still covers the
  // feed.
  await setAppState('background', 'active');
  await wait(1000);
  expect(loadedSounds()).toEqual([]);
  await goBack();
  await wait(50);
  expect(audible()).toEqual(playing('pitch-1', 11.8));

  await press('Tạm dừng giọng rao');
  await coverScreen();
  await goBack();
  await wait(1000);
  // A pitch paused by hand stays loaded but silent after the cover is gone, unlike one that was
  // playing.
  expect([audible(), loadedSounds()]).toEqual([[], ['pitch-1']]);

  await setAppState('background');
  expect(loadedSounds()).toEqual([]);
  await setAppState('active');
  await wait(50);
  // Going to the background unloaded the pitch, and here it is expected to play from the start.
  expect(audible()).toEqual(playing('pitch-1', 0));

  await press('Quay lại');
  expect(loadedSounds()).toEqual([]);
});

test('without a single item the feed is empty', async () => {
  await renderScreen(<AudioExperience />);
  await backend.lastCall(getNextAudioDetailApi).reply();
  expect(screen.getByText('Không có mặt hàng đang rao bán')).toBeOnTheScreen();
});

test('an item that fails to load, the first or a next one, is told and can be loaded again', async () => {
  // Read at each request, so flipping it decides the outcome of the next one.
  let isOffline = true;
  backend.on(getNextAudioDetailApi, ({ query }) =>
    isOffline ? new ApiError(601, 'Mất mạng') : { data: [item(1), item(2)][Number(query.productId ?? 0)] },
  );
  await renderScreen(<AudioExperience />);
  fireEvent(screen.getByLabelText('Quay lại'), 'layout', { nativeEvent: { layout: PAGE } });
  expect(screen.getByText('Mất mạng')).toBeOnTheScreen();
  expect(screen.queryByText('Không có mặt hàng đang rao bán')).toBeNull();

  isOffline = false;
  // No time passes after this press, so the first item gets through online and the request for the
  // next one then fails. The card and the error must be visible together.
  await press('Tải lại', { waitMs: 0 });
  isOffline = true;
  await wait(1000);
  expect(screen.getByText('Món 1')).toBeOnTheScreen();
  expect(screen.getByText('Mất mạng')).toBeOnTheScreen();

  isOffline = false;
  await press('Tải tiếp');
  expect(screen.queryByText('Mất mạng')).toBeNull();
  await swipe(0, 1);
  expect(screen.getByText('Món 2')).toBeOnTheScreen();
});

test('a pitch that fails to load says so, and the card still works', async () => {
  await openFeed([item(1, { audioUrl: 'broken' })]);
  expect(screen.getByText('Không phát được giọng rao')).toBeOnTheScreen();

  backend.on(buyAProductApi, { data: { chatConversationId: 9 } });
  await press('Hỏi người bán');
  expect(backend.lastCall(buyAProductApi).body).toEqual({
    productId: 1,
    firstMessage: 'Xin chào! Mặt hàng này còn không bạn?',
  });
  expect(openedScreens('push')).toEqual([['Chat', { inboxId: 9 }]]);
});

test('an item with null for its pitch, its seller and a photo is still shown', async () => {
  const product = { id: 1, productName: 'Món 1', audioUrl: null };
  // The cast lets null past the types, as a server reply could contain it.
  await openFeed([{ product, seller: null, images: [null] } as never]);
  fireEvent(screen.UNSAFE_getByProps({ width: PAGE.width }).children[0] as never, 'layout', {
    nativeEvent: { layout: PAGE },
  });
  expect(screen.getByText('Món 1')).toBeOnTheScreen();
  expect(screen.getByText('Không phát được giọng rao')).toBeOnTheScreen();
});

test('likes and votes change the card, and show a toast, only after a success', async () => {
  await openFeed([item(1, { votes: 2 })]);
  await press('Yêu thích, 0');
  expect(toasts()).toEqual([]);
  await backend.lastCall(didUserLikeProductApi).reply({ responseCode: 400, responseText: 'Không được' });
  // Finding the button still labelled 0 shows that the refused like left the count alone.
  await press('Yêu thích, 0');
  await backend.lastCall(didUserLikeProductApi).reply();
  expect(toasts()).toEqual(['Không được', 'Mặt hàng đã được lưu trong nhóm']);
  expect(screen.getByLabelText('Bỏ yêu thích, 1')).toBeOnTheScreen();

  backend.on(upvoteAProductApi, { data: { vote: 'UP', votes: 3 } });
  await press('Bình chọn lên');
  expect(screen.getByLabelText('3 điểm bình chọn')).toBeOnTheScreen();
});

// The first row meets every condition for an offer, and each later row changes one of them. An
// undefined block state is not taken as unblocked.
test.each([
  ["another user's fixed-price item", item(1), true],
  ['an own item', item(1, {}, VIEWER_ID), false],
  ['an auction', item(1, { sellingType: 'BIDDING' }), false],
  ['a sold item', item(1, { statusId: 6 }), false],
  ['an item that takes no offers', item(1, { hideMakeAnOffer: true }), false],
  ['an item without its block state', item(1, { isBlocked: undefined }), false],
])('the offer button of %s', async (_name, shown, hasButton) => {
  await openFeed([shown]);
  expect(!!screen.queryByLabelText('Trả giá')).toBe(hasButton);
});
