/*
 * Checks which navigation commands, store actions and links each promotion payload leads to.
 * Listeners on the emitter record the commands in `steps`, so no navigator is needed, while the
 * alert, link and permission modules are mocked. Most payloads run through one table of expected
 * steps; posting, web pages, the fan page and unknown actions need checks of their own.
 */
import { Linking, Platform } from 'react-native';

import { openLinkInappBrowser, openLinkOutappBrowser } from '@/flows/links/openLinks';
import type { PromotionPayload } from '@/models/Promotion';
import { alert } from '@/platform/alert/alert';
import { ProfileRequestAction } from '@/state/MyProfile/actions';
import { store } from '@/state/store';
import { emitter } from '@/utils/emitter';
import { NAVIGATION_ACTIONS } from '@/utils/NavigationServices';

import { handlePromotionPayload } from './handlePromotionPayload';

jest.mock('@/platform/alert/alert');
jest.mock('@/flows/links/openLinks');
// The permissions are granted at once, so the posting test gets as far as the camera screen
// without a system prompt.
jest.mock('@/platform/permissions/permissions', () => ({
  checkPermission: async () => 'granted',
  requestPermission: async () => 'granted',
}));

const { NAVIGATE, PUSH, GOBACK, DISPATCH } = NAVIGATION_ACTIONS;

/**
 * Each entry is a command's name followed by its arguments, in the order they were emitted.
 */
let steps: unknown[][];
// The listeners are added once for the whole file and read the variable `steps` at each event, so
// they follow the new array that each test gets.
for (const name of [NAVIGATE, PUSH, GOBACK, DISPATCH]) {
  emitter.on(name, (...args) => steps.push([name, ...args]));
}

beforeEach(() => {
  steps = [];
  jest.clearAllMocks();
});

// Each row pairs a payload with the exact steps it must cause. The rows show that a numeric string
// such as '15' becomes the number 15, that an `adId` of 0 is left out, and that only the number
// -1, not the string '-1', opens all threads. The generated rows at the end lack the parameter
// their action needs and must do nothing.
test.each<[PromotionPayload, unknown[][]]>([
  [{ action: 'MY_PROFILE' }, [[NAVIGATE, 'ProfileTab']]],
  [
    { action: 'PRODUCT_DETAIL', productId: 7 },
    [[NAVIGATE, 'ProductDetail', { productId: 7, productLitleInfo: { id: 7, imageUrl: '', productName: '' } }]],
  ],
  [
    { action: 'SEARCH_SCREEN', keyword: 'ghế', adId: '15' },
    [[NAVIGATE, 'SearchResults', { keySearch: 'ghế', AdsId: 15 }]],
  ],
  [{ action: 'SEARCH_SCREEN', adId: 0 }, [[NAVIGATE, 'SearchResults', {}]]],
  [{ action: 'FORUM_TOPIC', topicId: '8' }, [[PUSH, 'ThreadDetail', { id: '8' }]]],
  [{ action: 'FORUM_TAB', id: 3 }, [[NAVIGATE, 'ThreadTab_3']]],
  [{ action: 'FORUM_TAB', id: -1 }, [[NAVIGATE, 'AllThreads']]],
  [{ action: 'FORUM_TAB', id: '-1' }, [[NAVIGATE, 'ThreadTab_-1']]],
  [
    { action: 'PUBLIC_PROFILE_PRODUCTS', userId: '9' },
    [[NAVIGATE, 'PublicProfile', { userId: 9, initTabRouteName: 'ProductListTab' }]],
  ],
  [{ action: 'OPEN_SCREEN_ANY', id: 'FavoriteList' }, [[NAVIGATE, 'FavoriteList']]],
  [{ action: 'MORVANI_RATE' }, [[NAVIGATE, 'OnboardReviewApp']]],
  [{ action: 'CREATE_GREETING_CARD' }, [[NAVIGATE, 'Tet2021']]],
  ...['PRODUCT_DETAIL', 'OPEN_URL', 'OPEN_URL_INAPP', 'FORUM_TOPIC', 'PUBLIC_PROFILE_PRODUCTS', 'OPEN_SCREEN_ANY'].map(
    (action): [PromotionPayload, unknown[][]] => [{ action }, []],
  ),
])('%j opens its target immediately, and closes no screen', async (payload, expected) => {
  await handlePromotionPayload(payload);
  expect(steps).toEqual(expected);
  // A known action must not end in the update suggestion, even when it opens nothing.
  expect(alert).not.toHaveBeenCalled();
  expect(openLinkInappBrowser).not.toHaveBeenCalled();
  expect(openLinkOutappBrowser).not.toHaveBeenCalled();
});

test('a received boost reloads the profile', async () => {
  // The spy still calls the real `dispatch`; it only records the action.
  const dispatch = jest.spyOn(store, 'dispatch');
  await handlePromotionPayload({ action: 'RECEIVE_BOOST' });
  expect(dispatch).toHaveBeenCalledWith(ProfileRequestAction());
  expect(steps).toEqual([]);
});

test('posting opens the camera and passes the photos to the form', async () => {
  await handlePromotionPayload({ action: 'POST_SCREEN' });
  expect(steps).toEqual([[NAVIGATE, 'TakePhotos', { imagesInit: [], onDone: expect.any(Function) }]]);
  // The third element of a recorded step is the screen's params, which hold the callback that the
  // camera screen would call.
  const [, , { onDone }] = steps[0] as [string, string, { onDone: (photos: string[]) => void }];
  // Plays the part of the camera screen finishing with one photo; the form must then open as the
  // second step.
  onDone(['sofa.jpg']);
  expect(steps[1]).toEqual([NAVIGATE, 'PostDescription', { imagesUploading: ['sofa.jpg'] }]);
});

test('web pages open inside or outside the app', async () => {
  await handlePromotionPayload({ action: 'OPEN_URL', url: 'https://a.vn' });
  expect(openLinkOutappBrowser).toHaveBeenCalledWith('https://a.vn');
  await handlePromotionPayload({ action: 'OPEN_URL_INAPP', url: 'https://b.vn' });
  expect(openLinkInappBrowser).toHaveBeenCalledWith('https://b.vn');
});

// Columns are the platform, whether the app link can be opened, and the pattern of the link
// expected; undefined means that nothing may be opened.
test.each([
  ['ios', true, /^fb:/],
  ['android', true, /^fb:/],
  ['ios', false, /^https:/],
  ['web', true, undefined],
] as const)('the fan page opens on %s, in its own app: %s', async (system, hasApp, expected) => {
  jest.replaceProperty(Platform, 'OS', system);
  // `select` is mocked as well, so that it picks by the same platform name as the replaced `OS`.
  jest.spyOn(Platform, 'select').mockImplementation(values => (values as Record<string, unknown>)[system]);
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(hasApp);
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);

  await handlePromotionPayload({ action: 'LIKE_MORVANI_FANPAGE' });
  expect(openURL.mock.calls).toEqual(expected ? [[expect.stringMatching(expected)]] : []);
  // Puts back the platform and the `Linking` methods, which `clearAllMocks` in `beforeEach` would
  // leave replaced.
  jest.restoreAllMocks();
});

// Covers an unknown name, a name that every object inherits, and no action at all.
test.each([{ action: 'WIN_A_SCOOTER' }, { action: 'toString' }, {}])(
  'the unknown action %j suggests an app update',
  async payload => {
    await handlePromotionPayload(payload);
    const [title, , buttons] = jest.mocked(alert).mock.lastCall!;
    expect(title).toBe('Gợi ý');
    expect(buttons.map(({ text }) => text)).toEqual(['Để sau', 'Đồng ý']);
    expect(steps).toEqual([]);
  },
);
