/*
 * Checks what taps on push messages, presses on list entries and arriving messages cause.
 * Navigation commands, app events and store actions are all recorded in the single array
 * `effects`, so the tests can compare their order as well as their content. Two tables hold the
 * cases by action and by notification type, and `rowsOf` flattens them into rows for one shared
 * test. A fake container supplies the current route, which lets a case pretend that a certain
 * screen is open. Later tests restore the real store, so their order matters.
 */
import { Platform } from 'react-native';

import type { NotificationData, NotificationTypeName } from '@/models/NotificationRecord';
import type { PushActionCode, PushMessage, PushMessageData } from '@/models/PushMessage';
import { RatingSetDoneAction, RatingSetOnAction } from '@/state/SellerRatingBuyerState/actions';
import { store } from '@/state/store';
import { wait } from '@/testing/time';
import { logEvent } from '@/utils/analytics';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { NAVIGATION_ACTIONS, NavigationServices } from '@/utils/NavigationServices';

import { openNotification } from './openNotification';
import { getInitialNotificationHandle, onNotificationOpenedHandle, onReceivedMessageHandle } from './pushRouting';

// Turns `logEvent` into a mock, whose calls show whether a tap was counted.
jest.mock('@/utils/analytics');

const { NAVIGATE, REPLACE, DISPATCH } = NAVIGATION_ACTIONS;

/**
 * Action types as plain strings, because the recorder keeps only the `type` of a dispatched
 * action.
 */
const PROFILE = '@@profile/PROFILE_REQUEST';
const UNRATED = '@@sellerRatingBuyer/GET_UNRATE_PRODUCT_SOLD_TO_BUYER_REQUEST';
/**
 * The order is that of `refreshSellingLists`: first the store request, then the two events. The
 * list's own handlers send just the events, so their cases use `slice(1)`.
 */
const SELLING_LISTS = [
  '@@SellingList/GET_PRODUCT_NUMBER_REQUEST',
  'SELLING_PRODUCT_REFRESH_LIST',
  'PENDING_PRODUCT_REFRESH_LIST',
];

/** A message's effects in order: action types, events, and navigation commands with their arguments. */
let effects: unknown[] = [];

/**
 * The part of a route that the handlers under test look at is its name.
 */
type CurrentRoute = { name: string; params?: object };

/**
 * What the fake container reports as the current route. It decides between navigating and
 * replacing, and whether an item's screen is told to reload.
 */
let route: CurrentRoute;
const goTo = (name: string, params?: object) => (route = { name, params });

beforeAll(() => {
  // The function reads `route` at each call, so a test can change the open screen without setting
  // the container again.
  NavigationServices.setContainer({ getCurrentRoute: () => route, getRootState: () => undefined });
  // Registered once for all tests. The callbacks push to whatever array `effects` holds at that
  // moment, which is why it may be replaced between tests.
  Object.values(NAVIGATION_ACTIONS).forEach(name => emitter.on(name, (...args) => effects.push([name, ...args])));
  Object.values(AppEvents).forEach(name => emitter.on(name, () => effects.push(name)));
  // Records the action's type and returns the action as the real method would, but no reducer
  // runs. The store therefore keeps its initial state until the spy is restored.
  jest.spyOn(store, 'dispatch').mockImplementation(action => (effects.push(action.type), action));
});
// Each test starts with no effects, on the home tab and with no logged events. The spy on
// `dispatch` is left in place.
beforeEach(() => {
  effects = [];
  goTo('HomeTab');
  jest.mocked(logEvent).mockClear();
});

/**
 * An item as a push message carries it, with its id as a string.
 */
const sofa = { productId: '7', productName: 'Sofa', thumbImage: 'sofa.jpg' };
/**
 * The preview expected for that item: the id has become a number and `thumbImage` has become
 * `imageUrl`.
 */
const sofaPreview = { id: 7, productName: 'Sofa', imageUrl: 'sofa.jpg' };
/**
 * The same item as the notification list carries it, with a numeric id.
 */
const cap: NotificationData = { ...sofa, productId: 7 };
/**
 * Expected from handlers that pass a blank preview even though the data holds a name and a
 * picture.
 */
const noPreview = { productName: '', imageUrl: '' };
/**
 * The other party of a sale as a push message describes it; both ids are strings.
 */
const minh = { userId: '5', conversationId: '42', fullname: 'Minh', avatar: 'minh.jpg' };
/**
 * The params expected from that message. The conversation's id, not the user's, ends up as `id`,
 * and both are numbers.
 */
const ratingOfMinh = {
  infoBuyerSelected: { id: 42, userId: 5, fullname: 'Minh', avatar: 'minh.jpg' },
  ratingType: 'SELLER_RATING_BUYER',
};

/**
 * The list's version of the sale, with numeric ids. It also has a `productId`, which the list's
 * handler passes on and the push handler does not.
 */
const sale: NotificationData = { ...minh, userId: 5, conversationId: 42, productId: 7 };
/**
 * The product expected on the price screen: `cate` arrives as `categoryName`, and `condition` as
 * `conditionName`.
 */
const soldFreely = {
  id: 7,
  categoryName: 'Nội thất',
  conditionName: 'Như mới',
  productName: 'Sofa',
  thumbImage: 'sofa.jpg',
};

/**
 * One situation: the data, the complete list of effects in order, and the screen that is open
 * beforehand. Without the last, the test stays on the home tab. An empty list of effects states
 * that nothing may happen.
 */
type Case<Data> = [data: Data, effects: unknown[], openScreen?: CurrentRoute];

/** What a tap on a push message does. */
const pushCases: Record<PushActionCode, Case<PushMessageData>[]> = {
  VERIFY_ID_APPROVED: [[{}, [PROFILE, [NAVIGATE, 'VerifyIdSuccess']]]],
  VERIFY_ID_REJECTED: [[{}, [PROFILE, [NAVIGATE, 'RejectVerifyID']]]],
  RECEIVE_NEW_OFFER: [
    [{ conversationId: '42' }, [[NAVIGATE, 'Chat', { inboxId: 42 }]]],
    [{ conversationId: '0' }, []],
    [{ conversationId: 'abc' }, []],
  ],
  CHAT: [
    [{ conversationId: '42' }, [[NAVIGATE, 'Chat', { inboxId: 42 }]]],
    [{ conversationId: '42abc' }, []],
    [{}, [], { name: 'Chat' }],
  ],
  PRODUCT_SUPPORT_CONVERSATION: [
    [
      { conversationId: '42', productId: '7' },
      [[NAVIGATE, 'NoReplyConversation', { conversationId: '42', productId: '7' }]],
    ],
  ],
  CHOOSE_BUYER: [
    [sofa, [[NAVIGATE, 'MySellingMarkAsSold', { productId: 7 }]]],
    [sofa, [[REPLACE, 'MySellingMarkAsSold', { productId: 7 }]], { name: 'MySellingMarkAsSold' }],
    [{}, []],
  ],
  YOUR_PRODUCT_SOLD: [
    [minh, [[NAVIGATE, 'SellerRatingBuyer', ratingOfMinh]]],
    [minh, [[REPLACE, 'SellerRatingBuyer', ratingOfMinh]], { name: 'SellerRatingBuyer' }],
    [{ ...minh, userId: undefined }, []],
  ],
  PRODUCT_SOLD_TO_YOU: [
    [{}, [UNRATED]],
    [{}, ['PRODUCT_DETAIL_RELOAD', UNRATED], { name: 'ProductDetail' }],
  ],
  YOUR_PRODUCT_APPROVED: [[{}, [...SELLING_LISTS, [NAVIGATE, 'CarouselTab', { screen: 'MySellingList' }]]]],
  YOUR_PRODUCT_REJECTED: [[{}, [...SELLING_LISTS, [NAVIGATE, 'CarouselTab', { screen: 'MySellingList' }]]]],
  WAITING_APPROVAL_PRODUCTS: [[{}, [[NAVIGATE, 'MyPendingList']]]],
  ASK_PROOF: [
    [{ statusId: '1' }, [[NAVIGATE, 'MyPendingList']]],
    [
      { ...sofa, statusId: '3' },
      [[NAVIGATE, 'ProductDetail', { productId: 7, productLitleInfo: sofaPreview, getRequestAddProof: true }]],
    ],
    [{ statusId: '3' }, []],
  ],
  NEW_FOLLOWER_PRODUCT: [
    [sofa, [[NAVIGATE, 'ProductDetail', { productId: 7, productLitleInfo: sofaPreview, getRequestAddProof: false }]]],
  ],
  YOUR_PRODUCT_RESONABLE: [[sofa, [[NAVIGATE, 'ProductDetail', { productId: 7, productLitleInfo: noPreview }]]]],
  NEW_PRODUCT_AROUND: [[sofa, [[NAVIGATE, 'ProductDetail', { productId: 7, productLitleInfo: noPreview }]]]],
  PRODUCT_COMMENT: [
    [sofa, [[NAVIGATE, 'ProductDetail', { productId: 7 }]]],
    [{ productId: 'sofa' }, []],
  ],
  NEW_COMMENT_BIDDING: [[sofa, [[NAVIGATE, 'ProductDetail', { productId: 7, productLitleInfo: sofaPreview }]]]],
  BIDDING_PRODUCT_DETAIL: [[sofa, [[NAVIGATE, 'ProductDetail', { productId: 7, productLitleInfo: sofaPreview }]]]],
  PUBLIC_OFFER_CONVERT: [
    [
      { ...sofa, cate: 'Nội thất', condition: 'Như mới' },
      [
        [
          NAVIGATE,
          'DropPrice',
          {
            product: {
              id: 7,
              categoryName: 'Nội thất',
              conditionName: 'Như mới',
              productName: 'Sofa',
              thumbImage: 'sofa.jpg',
            },
          },
        ],
      ],
    ],
  ],
  SEARCH_PRODUCT: [[{ text: 'xe đạp' }, [[NAVIGATE, 'SearchResults', { keySearch: 'xe đạp' }]]]],
  BUYING_REQUEST_SCREEN: [[{}, [[NAVIGATE, 'BoostSell']]]],
  BIDDING_LIST_SCREEN: [[{}, [[NAVIGATE, 'BiddingListing']]]],
  NEW_COMMENT_FORUM: [[{ forumId: '9' }, [[NAVIGATE, 'ThreadDetail', { id: '9' }]]]],
  FORUM_THREAD: [[{ threadId: '9' }, [[NAVIGATE, 'ThreadDetail', { id: '9' }]]]],
  FORUM_THREAD_COMMENT: [
    [{ threadId: '9', commentId: '3' }, [[NAVIGATE, 'ThreadDetail', { id: '9', commentId: '3' }]]],
  ],
  FORUM_GROUP: [
    [{ groupId: '4' }, [[NAVIGATE, 'GroupDetail', { groupId: '4' }]]],
    [{}, []],
  ],
  VERIFY_PHONE_REJECTED: [[{}, []]],
  RESPONSE_FEEDBACK: [[{}, []]],
  VERIFY_PHONE_APPROVED: [[{}, [[DISPATCH, { type: 'POP_TO_TOP' }]]]],
};

/**
 * Shared by the types that open an item with a blank preview; without an item id nothing opens.
 */
const openedItem: Case<NotificationData>[] = [
  [cap, [[NAVIGATE, 'ProductDetail', { productId: 7, productLitleInfo: noPreview }]]],
  [{}, []],
];
/**
 * The same pair of cases for the types that do pass the name and picture on to the screen.
 */
const openedAuction: Case<NotificationData>[] = [
  [cap, [[NAVIGATE, 'ProductDetail', { productId: 7, productLitleInfo: sofaPreview }]]],
  [{}, []],
];

/** What a press on an entry of the notification list does, after marking it as opened. */
const listCases: Record<NotificationTypeName, Case<NotificationData>[]> = {
  NEW_FOLLOWER: [[{ followerId: 5 }, [[NAVIGATE, 'Followers', { screen: 'FollowerTab' }]]]],
  NEW_FOLLOWER_PRODUCT: [
    [cap, [[NAVIGATE, 'ProductDetail', { productId: 7, productLitleInfo: sofaPreview, getRequestAddProof: false }]]],
  ],
  ASK_PROOF: [
    [{ ...cap, statusId: 1 }, [[NAVIGATE, 'MyPendingList']]],
    [{ ...cap, statusId: '1' }, [[NAVIGATE, 'MyPendingList']]],
    [
      { ...cap, statusId: 3 },
      [[NAVIGATE, 'ProductDetail', { productId: 7, productLitleInfo: sofaPreview, getRequestAddProof: true }]],
    ],
  ],
  RECEIVE_NEW_OFFER: [
    [{ conversationId: 42 }, [[NAVIGATE, 'Chat', { inboxId: 42 }]]],
    [{}, []],
  ],
  CHOOSE_BUYER: [[cap, [[NAVIGATE, 'MySellingMarkAsSold', { productId: 7 }]]]],
  PRODUCT_SOLD_TO_YOU: [
    [sale, [[NAVIGATE, 'SellerRatingBuyer', { ...ratingOfMinh, productId: 7, ratingType: 'BUYER_RATING_SELLER' }]]],
    [{ ...sale, conversationId: null }, []],
  ],
  YOUR_PRODUCT_SOLD: [
    [sale, [[NAVIGATE, 'SellerRatingBuyer', { ...ratingOfMinh, productId: 7 }]]],
    [{ ...sale, conversationId: null }, []],
  ],
  YOUR_PRODUCT_REJECTED: [[{}, [...SELLING_LISTS.slice(1), [NAVIGATE, 'MyPendingList']]]],
  YOUR_PRODUCT_APPROVED: [[{}, [...SELLING_LISTS.slice(1), [NAVIGATE, 'MySellingList']]]],
  VERIFY_ID: [[{}, [PROFILE, [NAVIGATE, 'VerifyIdSuccess']]]],
  VERIFY_ID_REJECTED: [[{}, [PROFILE, [NAVIGATE, 'WaitingVerifyID']]]],
  VERIFY_PHONE_APPROVED: [[{}, [[DISPATCH, { type: 'POP_TO_TOP' }]]]],
  RESPONSE_FEEDBACK: [[{}, [[NAVIGATE, 'FeedbackHistory']]]],
  YOUR_PRODUCT_RESONABLE: openedItem,
  YOUR_PRODUCT_OVERPRICED: openedItem,
  NEW_COMMENT_FOR_PRODUCT: openedItem,
  NEW_REPLY_YOUR_COMMENT: openedItem,
  NEW_PRODUCT_AROUND: openedItem,
  SEARCH_PRODUCT: [
    [{ text: 'xe đạp' }, [[NAVIGATE, 'SearchResults', { keySearch: 'xe đạp' }]]],
    [{ text: '' }, []],
  ],
  WAITING_APPROVAL_PRODUCTS: [[{}, [[NAVIGATE, 'MyPendingList']]]],
  NEW_COMMENT_FORUM: [
    [{ forumId: 9 }, [[NAVIGATE, 'ThreadDetail', { id: 9 }]]],
    [{}, []],
  ],
  PRODUCT_SUPPORT_CONVERSATION: [
    [{ conversationId: 42, productId: 7 }, [[NAVIGATE, 'NoReplyConversation', { conversationId: 42, productId: '7' }]]],
  ],
  NEW_COMMENT_BIDDING: openedAuction,
  BIDDING_PRODUCT_DETAIL: openedAuction,
  PUBLIC_OFFER_CONVERT: [
    [{ ...cap, cate: 'Nội thất', condition: 'Như mới' }, [[NAVIGATE, 'DropPrice', { product: soldFreely }]]],
    [{}, []],
  ],
  BUYING_REQUEST_SCREEN: [[{}, [[NAVIGATE, 'BoostSell']]]],
  BIDDING_LIST_SCREEN: [[{}, [[NAVIGATE, 'BiddingListing']]]],
  FORUM_GROUP: [
    [{ groupId: 4 }, [[NAVIGATE, 'GroupDetail', { groupId: 4 }]]],
    [{}, []],
  ],
  FORUM_THREAD_COMMENT: [
    [{ threadId: 9, commentId: 3 }, [[NAVIGATE, 'ThreadDetail', { id: 9, commentId: 3 }]]],
    [{ threadId: 9, commentId: 3, parentCommentId: 2 }, [[NAVIGATE, 'ThreadDetail', { id: 9, commentId: 2 }]]],
  ],
  FORUM_THREAD: [[{ threadId: 9 }, [[NAVIGATE, 'ThreadDetail', { id: 9 }]]]],
  CREATE_GREETING_CARD: [[{}, [[NAVIGATE, 'Tet2021']]]],
  PRODUCT_COMMENT: [
    [cap, [[NAVIGATE, 'ProductDetail', { productId: 7 }]]],
    [{}, []],
  ],
  RECEIVE_RATING: [[{ rating: 5 }, []]],
  ADMIN_PUSH_NOTIFICATION: [[{}, []]],
};

/**
 * Gives both entry points one signature, so that a single test can drive them. The code goes into
 * the data as `action` for a push message, and beside the data as `typeName` for a list entry.
 */
const openers = {
  'push message': (action: string, data: object) => onNotificationOpenedHandle({ data: { ...data, action } }),
  'list entry': (typeName: string, data: object) =>
    openNotification({ id: 1, typeName: typeName as NotificationTypeName, createdAt: '', data }),
};
/**
 * A flat row for `test.each`: the entry point and the code, followed by the members of a `Case`.
 */
type Row = [from: keyof typeof openers, code: string, data: object, effects: unknown[], openScreen?: CurrentRoute];

/**
 * Makes one row of each case, so a code with three cases, such as CHOOSE_BUYER for push messages,
 * gives three separate tests.
 */
const rowsOf = <Data extends object>(from: keyof typeof openers, cases: Record<string, Case<Data>[]>) =>
  Object.entries(cases).flatMap(([code, each]) => each.map((row): Row => [from, code, ...row]));

/**
 * A single case with empty data and no effects, for codes that the tables of handlers do not own.
 */
const UNKNOWN: Case<object>[] = [[{}, []]];

// Adds two names that objects inherit to the real codes. The brackets around '__proto__' matter:
// written as a plain key it would set the object's prototype, and no row would come of it.
test.each([
  ...rowsOf('push message', { ...pushCases, constructor: UNKNOWN, ['__proto__']: UNKNOWN }),
  ...rowsOf('list entry', { ...listCases, constructor: UNKNOWN, ['__proto__']: UNKNOWN }),
])('a tap on a %s %s %j', (...[from, code, data, expected, open]) => {
  // `beforeEach` has already set the home tab, which stays unless the case names another screen.
  route = open ?? route;
  openers[from](code, data);
  // A list entry is marked as read before anything else, even one of an unknown type, so this
  // effect comes first; a push message has no such step.
  const marksAsOpened = from === 'list entry' ? ['@@notification/MASK_AS_READ_A_NOTIFICATION'] : [];
  expect(effects).toEqual([...marksAsOpened, ...expected]);
});

// The table above sees only the initial state of the profile, so the other verification states are
// tried here.
test.each([
  ['REJECTED', 'RejectVerifyID'],
  ['VERIFIED', 'VerifyIdSuccess'],
  ['PROCESSING', 'WaitingVerifyID'],
] as const)('an entry about a rejected id opens by the current state %s', (verifyId, screen) => {
  const state = store.getState();
  const userProfile = { ...state.MyProfile.userProfile, verifyId };
  // Replaces the result of the next `getState` call only, which is the one the handler makes to
  // choose the screen. `dispatch` is mocked and does not use it up.
  jest.spyOn(store, 'getState').mockReturnValueOnce({ ...state, MyProfile: { ...state.MyProfile, userProfile } });
  openNotification({ id: 1, typeName: 'VERIFY_ID_REJECTED', createdAt: '', data: {} });
  // Only the last effect is compared, because marking the entry and requesting the profile come
  // before it.
  expect(effects.at(-1)).toEqual([NAVIGATE, screen]);
});

test.each([
  ['RESPONSE_FEEDBACK', ['@@profile/FEEDBACK_UNREAD_NUMBER_REQUEST']],
  ['VERIFY_ID_APPROVED', [PROFILE, [NAVIGATE, 'VerifyIdSuccess']]],
  ['VERIFY_ID_REJECTED', [PROFILE, [NAVIGATE, 'RejectVerifyID']]],
  ['YOUR_PRODUCT_APPROVED', SELLING_LISTS],
  ['YOUR_PRODUCT_REJECTED', SELLING_LISTS],
  ['PRODUCT_SOLD_TO_YOU', [UNRATED]],
  ['VERIFY_PHONE_APPROVED', [PROFILE]],
  ['VERIFY_PHONE_REJECTED', [PROFILE]],
  ['CHAT', ['INBOX_CHANGED']],
])('%s refreshes the affected data on arrival', (action, expected) => {
  // With an item's screen on top, a tap on PRODUCT_SOLD_TO_YOU would also make it reload. The
  // arrival must not, so the expected list holds just the request.
  goTo('ProductDetail');
  // The conversation id is there to show that an arriving CHAT message does not open the chat it
  // names.
  onReceivedMessageHandle({ data: { action, conversationId: '42' } });
  expect(effects).toEqual(expected);
});

// Checks both sides of the 600 ms delay: after 599 ms there is only the pop, and one millisecond
// later the tab opens.
test('an approved phone number pops to the top and opens the profile tab', async () => {
  onNotificationOpenedHandle({ data: { action: 'VERIFY_PHONE_APPROVED' } });
  await wait(599);
  expect(effects).toEqual([[DISPATCH, { type: 'POP_TO_TOP' }]]);
  await wait(1);
  expect(effects.slice(1)).toEqual([[NAVIGATE, 'ProfileTab']]);
});

test('ignores a tap while a rating screen is open', () => {
  const tap = () => onNotificationOpenedHandle({ data: { action: 'BUYING_REQUEST_SCREEN' } });
  // The real `dispatch` is needed here, since the rating flag has to reach the reducer. From now
  // on store actions no longer show up in `effects`.
  jest.mocked(store.dispatch).mockRestore();
  store.dispatch(RatingSetOnAction());
  tap();
  // The tap must neither open anything nor be logged.
  expect([effects, jest.mocked(logEvent).mock.calls]).toEqual([[], []]);
  // Clears the flag so that the same tap now works; the next test also needs it cleared.
  store.dispatch(RatingSetDoneAction());
  tap();
  expect(effects).toHaveLength(1);
  expect(logEvent).toHaveBeenCalledWith({
    name: 'notification_opened',
    params: { action_type: 'BUYING_REQUEST_SCREEN' },
  });
});

test('reads the data from the message, or on Android from a bare data block', () => {
  const data = { action: 'BUYING_REQUEST_SCREEN' };
  // Empties `effects`, passes the message to one of the entry points, and tells whether anything
  // was recorded. The parameter type allows both a message and a bare data block.
  const opensSomething = (open: (message?: PushMessage) => void, message?: PushMessage & PushMessageData) => {
    effects = [];
    open(message);
    return effects.length > 0;
  };
  expect(opensSomething(getInitialNotificationHandle, { messageId: '1', data })).toBe(true);
  // The handler for the launching notification needs an id as well as data, so each is left out
  // once.
  expect(opensSomething(getInitialNotificationHandle, { data })).toBe(false);
  expect(opensSomething(getInitialNotificationHandle, { messageId: '1' })).toBe(false);
  // Outside Android, a bare block has no `data` field to read, so nothing opens.
  expect(opensSomething(onNotificationOpenedHandle, data)).toBe(false);
  jest.replaceProperty(Platform, 'OS', 'android');
  // The same argument now counts as the data itself, because only the platform has changed.
  expect(opensSomething(onNotificationOpenedHandle, data)).toBe(true);
  // Puts the replaced platform back.
  jest.restoreAllMocks();
});
