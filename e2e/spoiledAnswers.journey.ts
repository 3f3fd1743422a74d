/*
 * Opens the listed screens one after another while the answers they depend on are spoiled, and
 * checks that each shows something sensible instead of crashing or loading forever. `faults` pairs
 * a way to spoil an answer with the text expected afterwards, and `screens` says which requests
 * belong to which screen. One test runs per fault: it signs in, installs a single route handler,
 * then points it at one call after another. `open` navigates inside the running app, and `look`
 * turns what is visible into one line of text. Because a test keeps the same page throughout,
 * state left by one screen can reach the next.
 */
import type { Page, Route } from '@playwright/test';

import type { RouteName } from '@/models/routes';

import { callsTo, expect, signInPhone, test } from './phone';

/**
 * Answers in the backend's place: the request never reaches it, and the status is 200 even if the
 * body carries a `responseCode` of 403.
 */
const answer = (json: object) => (route: Route) => route.fulfill({ json });

/** Sends the real answer, with null in place of the fields that match. */
const clear = (matches: (key: string, value: unknown) => boolean) => async (route: Route) => {
  // The request really goes to the backend, so its side effects happen. Status and headers of that
  // answer are kept, and only the body is replaced.
  const response = await route.fetch();
  // The function given to `JSON.parse` sees children before their parents, and last the whole
  // answer under an empty key. That key has no non-digit character, so the answer as a whole is
  // never replaced. In `{"list": ["a"], "title": "b"}`, `isText` clears the title but leaves "a",
  // whose key is "0".
  const json: unknown = JSON.parse(await response.text(), (key, value: unknown) =>
    // An array's elements have numeric keys.
    /\D/.test(key) && matches(key, value) ? null : value,
  );
  await route.fulfill({ response, json });
};
/**
 * Keys that end in "id" or contain "type", "status" or "response" keep their text, in upper or
 * lower case: `title` becomes null, while `accountType` and `responseText` stay. The app still
 * gets values it must branch on.
 */
const isText = (key: string, value: unknown) => typeof value === 'string' && !/id$|type|status|response/i.test(key);
// Without a current district the app asks for one, whatever is open.
const isListOrFlag = (key: string, value: unknown) =>
  /object|boolean/.test(typeof value) && !/^(data|dataArray|pageable|product|seller|isCurrent)$/.test(key);

/** Sends the real answer, with a null at the start of every list. */
async function addNulls(route: Route) {
  const response = await route.fetch();
  // Inner lists are handled before the ones around them, so nested lists get a null too: `[[1]]`
  // becomes `[null, [null, 1]]`. An empty list becomes `[null]`.
  const json: unknown = JSON.parse(await response.text(), (_key, value: unknown) =>
    Array.isArray(value) ? [null, ...value] : value,
  );
  await route.fulfill({ response, json });
}

/**
 * What a screen must say when the whole request failed. The faults that only damage the content
 * expect ` | ` instead, the separator that `look` puts between texts, so in practice at least two
 * texts must be shown.
 */
const FAILURE = /lỗi|mất kết nối|thất bại/i;

/** How each spoils an answer, and what a screen then shows. */
const faults: Record<string, [spoil: (route: Route) => Promise<void>, expected: RegExp]> = {
  'HTTP 500': [route => route.fulfill({ status: 500, json: { responseText: 'Lỗi máy chủ' } }), FAILURE],
  'no network': [route => route.abort(), FAILURE],
  'a refusal': [answer({ responseCode: 403, responseText: 'Lỗi: bạn không có quyền' }), FAILURE],
  'a page of HTML': [route => route.fulfill({ contentType: 'text/html', body: '<html>Wi-Fi</html>' }), FAILURE],
  'no data': [answer({ responseCode: 200, data: null, dataArray: null }), / \| /],
  'no texts': [clear(isText), / \| /],
  'no lists, records and flags': [clear(isListOrFlag), / \| /],
  'a null in every list': [addNulls, / \| /],
};

/** A screen that loads something. */
interface Case {
  /**
   * Typed by the app's own route names, so a screen that is renamed or removed there is noticed by
   * the type checker.
   */
  name: RouteName;
  /**
   * Handed to the screen as its route parameters. The ids in the table refer to records of the
   * backend's sample data.
   */
  params?: object;
  /** Typed into the first field, for what a screen loads only then. */
  text?: string;
  /** The ends of the paths whose answers are spoiled in turn, as patterns. A failure must be told. */
  calls?: string[];
  /** The same for those whose failure the screen is meant to keep to itself. */
  quietCalls?: string[];
}

/** `FAQs` and `Terms` are missing: the app can't see whether a page in a frame has failed. */
const screens: Case[] = [
  // A tab stays mounted, so its calls are spoiled together.
  { name: 'InboxTab', calls: ['list-conversations'] },
  { name: 'CarouselTab', calls: ['get-my-selling-list(-number)?'] },
  { name: 'Community', calls: ['get-pellino-(groups|threads)'] },
  { name: 'HomeTab', params: { screen: 'FollowingFeeds' }, calls: ['loadLocalSellers2|getProductsOfFollowing'] },
  { name: 'AddingLocale', calls: ['getAroundLocales'] },
  { name: 'AudioExperience', quietCalls: ['product/next'] },
  { name: 'BiddingHistory', params: { productId: 2 }, calls: ['getBiddingHistory'] },
  { name: 'BiddingListing', quietCalls: ['getBiddingList'] },
  { name: 'BlockedUsers', calls: ['blocking'] },
  {
    name: 'BuyerConfirm',
    params: { conversationId: 257, sellerUserId: 4, productId: 11 },
    calls: ['buyer-get-rating-detail'],
  },
  { name: 'Chat', params: { inboxId: 169 }, calls: ['getChatDetailHeader', 'chat-detail-history'] },
  // Once loaded, the categories stay for the other pickers.
  { name: 'ChooseCateMutiSub', params: {}, calls: ['category'] },
  { name: 'CommunityActivesPage', calls: ['get-my-threads'] },
  { name: 'CommunityActivesPage', params: { screen: 'CommentActivityBoard' }, calls: ['get-my-comments'] },
  { name: 'ConfirmBoostAProduct', params: { productForBoost: { id: 108 } }, calls: ['getBoostProducts'] },
  { name: 'ConversationsByProduct', params: { productId: 108 }, calls: ['list-conversations'] },
  { name: 'ConversationsByUser', params: { userId: 39 }, calls: ['list-conversations'] },
  { name: 'CreateGroup', params: { groupId: 3 }, calls: ['get-a-group'] },
  { name: 'EditCateHome', quietCalls: ['getUserStatus'] },
  { name: 'EventCard', params: { id: 'chuc-tet' }, calls: ['loadConfig', 'getInviteData'] },
  { name: 'FavoriteList', calls: ['getFavoriteProducts'], quietCalls: ['getFavoriteProductNumber'] },
  { name: 'FeedbackHistory', calls: ['feedback'] },
  { name: 'Followers', calls: ['followed', 'following'] },
  { name: 'GroupDetail', params: { groupId: 1 }, calls: ['get-a-group', 'get-group-threads'] },
  { name: 'GroupManagement', calls: ['get-my-groups'] },
  { name: 'InviteGroup', params: { groupId: 1 }, calls: ['get-group-invite-friends'] },
  { name: 'InvoiceByOrder', params: { orderId: 4, editable: true }, calls: ['getOrderInvoice'] },
  { name: 'InvoiceByProductId', params: { productId: 72 }, calls: ['getBuyNowInvoice'] },
  { name: 'KeywordList', calls: ['my-saved-keywords'] },
  { name: 'MemberGroup', params: { groupId: 1 }, calls: ['get-group-members'], quietCalls: ['get-a-group'] },
  { name: 'MembersOfThread', params: { threadId: 1 }, calls: ['get-thread-members'] },
  { name: 'MyBiddingList', calls: ['getBiddingCart'] },
  {
    name: 'MySellingMarkAsSold',
    params: { productId: 108 },
    calls: ['product/detail', 'list-of-selling-conversations-in-product-detail'],
  },
  {
    name: 'NoReplyConversation',
    params: { conversationId: 1, productId: '108' },
    calls: ['product/detail', 'chat-detail-history'],
  },
  { name: 'NotificationList', calls: ['notification'] },
  { name: 'NotificationSetting', quietCalls: ['notification-settings'] },
  { name: 'OrderTransaction', params: { orderId: 1 }, calls: ['getOrder'] },
  // `PayAProductByProductId` shows the same page.
  { name: 'PayAProductByOrder', params: { orderId: 4, paymentMethod: 'DEPOSIT' }, calls: ['getPurchaseUrl'] },
  { name: 'PaymentMethod', params: { arrayType: ['DEPOSIT'] }, calls: ['loadConfig'] },
  {
    name: 'PaymentTransfer',
    params: { orderId: 4, paymentMethodType: 'DEPOSIT' },
    calls: ['loadConfig', 'getDirectTransferTransactionId'],
  },
  { name: 'PickGroupProduct', params: { id: 9001 }, calls: ['getPickAdsProducts'] },
  { name: 'PostDescription', params: {}, text: 'Ghế mây', quietCalls: ['getSuggestProductName'] },
  { name: 'ProductDetail', params: { productId: 72 }, calls: ['product/detail'], quietCalls: ['get-comments'] },
  { name: 'ProductEditting', params: { productId: 108 }, calls: ['product/detail'] },
  { name: 'PublicProfile', params: { userId: 2 }, calls: ['view-profile'], quietCalls: ['blocking'] },
  { name: 'PublicProfile', params: { userId: 2, screen: 'RatingListTab' }, calls: ['getRateMessageList'] },
  { name: 'RejectVerifyID', calls: ['get-id-verify-rejected-info'] },
  { name: 'ReportAComment', params: { id: 1 }, calls: ['get-comment-report-types'] },
  { name: 'ReportAThread', params: { id: 1 }, calls: ['get-thread-report-types'] },
  { name: 'ReportGroup', params: { groupId: 1 }, calls: ['get-group-report-types'] },
  { name: 'ReportProduct', params: { productId: 1 }, calls: ['report-types'] },
  { name: 'ReportUser', params: { reportUserId: 2 }, calls: ['report-types'] },
  { name: 'SaveKey', calls: ['getAlertKeywords'] },
  { name: 'SaveThread', calls: ['get-save-threads'] },
  { name: 'SearchConversation', text: 'Khuê', quietCalls: ['searchChatUserAndProduct'] },
  {
    name: 'SearchResults',
    params: { comeFrom: 'SEARCH', categoryId: 12, keySearch: 'giày' },
    calls: ['product/search'],
    quietCalls: ['getAlertKeywords'],
  },
  { name: 'SearchResults', params: {}, text: 'giày', quietCalls: ['getSearchSuggestion'] },
  { name: 'SendFeedback', quietCalls: ['getReddotStatus'] },
  { name: 'ShareYourCode', calls: ['getInviteCode'] },
  { name: 'ShareableProduct', params: {}, calls: ['get-sharable-products'] },
  { name: 'StatisticAProduct', params: { productForBoost: { id: 108 } }, quietCalls: ['getImpressionData'] },
  { name: 'Tet2021', calls: ['loadConfig'] },
  { name: 'ThreadDetail', params: { id: 8 }, calls: ['get-a-thread', 'get-comments'] },
  { name: 'ThreadDetail', params: { id: 8 }, text: '@Tr', quietCalls: ['getTagMembers'] },
  { name: 'TolvoKarma', calls: ['getPoint'] },
  { name: 'ViewComments', params: { productId: 2 }, calls: ['get-comments'] },
  // Last, since its introduction covers what opens next.
  { name: 'BoostSell', calls: ['loadBuyingRequest'] },
];

/**
 * The few parts of React's internal tree that `open` needs: the first child, the next sibling, and
 * a ref that may hold the navigation container.
 */
interface Fiber {
  /**
   * `getRootState` serves only to recognise the container among other refs; `dispatch` is what
   * gets called.
   */
  ref?: { current?: { getRootState?: object; dispatch(action: object): void } };
  child?: Fiber;
  sibling?: Fiber;
}

/** Closes the last screen with its alerts and opens the next above the tabs, as a push message does. */
const open = (page: Page, { name, params }: Case) =>
  page.evaluate(
    ([name, params]) => {
      // Searches depth first: the node itself, then its children, then its siblings, and gives
      // undefined when nothing is found. It is defined in here because the function passed to
      // `evaluate` runs in the browser, where the names of this module don't exist.
      const find = (fiber?: Fiber): Fiber['ref'] =>
        fiber && (fiber.ref?.current?.getRootState ? fiber.ref : (find(fiber.child) ?? find(fiber.sibling)));
      // React keeps its root on the container element under a key with a random ending, so only
      // the beginning can be compared.
      const root = Object.entries(document.getElementById('root')!).find(([key]) => key.startsWith('__reactContainer'));
      const { dispatch } = find(root![1] as Fiber)!.current!;
      document.querySelectorAll<HTMLElement>('[role=alertdialog] button:first-child').forEach(button => button.click());
      // Marks everything that is on the page before navigating. Elements made later lack the mark,
      // which is how `look` and the field locator tell the new screen from those left beneath it.
      document.querySelectorAll('body *').forEach(element => element.setAttribute('data-old', ''));
      // Going back to the first screen before each navigation keeps the stack from growing with
      // every case.
      dispatch({ type: 'POP_TO_TOP' });
      // Tabs can't be pushed like other screens and are reached through their parent. `HomeTab`
      // with `{ screen: 'FollowingFeeds' }` becomes `MainTabbar` with `{ screen: 'HomeTab',
      // params: { screen: 'FollowingFeeds' } }`.
      const isTab = /Tab$|^Community$/.test(name);
      const payload = isTab ? { name: 'MainTabbar', params: { screen: name, params } } : { name, params };
      dispatch({ type: 'NAVIGATE', payload });
    },
    [name, params] as const,
  );

/** What the opened screen shows, after a word for a crash or a spinner. */
const look = (page: Page) =>
  page.evaluate(() => {
    // Leaves out what was marked as old, what lies inside an element hidden from screen readers,
    // and what is invisible through its style, including an opacity of zero.
    const isShown = (element: Element) =>
      !element.matches('[data-old], [aria-hidden=true] *') &&
      element.checkVisibility({ opacityProperty: true, visibilityProperty: true });
    // Without the flag this entry is undefined, and the final filter drops it together with empty
    // text nodes.
    const texts = [localStorage.RENDER_FAILED && 'CRASHED'];
    if (Array.from(document.querySelectorAll('[role=progressbar]')).some(isShown)) {
      texts.push('LOADING');
    }
    // Visits text nodes only, so placeholders and what is typed into an input don't count as
    // shown. Two nodes reading "Lỗi" and "Thử lại" give "Lỗi | Thử lại".
    const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    while (walker.nextNode()) {
      const { parentElement, textContent } = walker.currentNode;
      if (parentElement && isShown(parentElement)) {
        texts.push(textContent);
      }
    }
    return texts.filter(Boolean).join(' | ');
  });

for (const [fault, [spoil, expected]] of Object.entries(faults)) {
  test(`every screen copes with ${fault}`, async ({ page, backend }) => {
    // One test covers the whole table, and each call in it may take up to ten seconds, so the time
    // allowed for the test is raised to four minutes.
    test.setTimeout(240_000);
    const [person] = backend.db.people;
    await signInPhone(page, backend, { person });
    // Several cases open order 4, so it is made to belong to the person who signs in.
    Object.assign(
      backend.db.orders.find(({ id }) => id === 4)!,
      { buyerId: person!.id },
    );
    // Otherwise the category pickers would show what the launch has stored.
    const removeFault = backend.faults.set('GET /public/category', { status: 500 });
    await page.goto('/phone/');
    await expect(page.getByText('Từ hàng xóm')).toBeVisible();
    // The fault may go only after the launch has asked for the categories. Removed sooner, it
    // would let that request succeed and fill the store.
    await expect.poll(() => callsTo(backend, '/public/category')).not.toEqual([]);
    removeFault();

    // Matches nothing at first, since a path begins with a slash. The route's condition reads this
    // variable for each request, so one handler serves every case and setting a new pattern
    // redirects it.
    let spoiledPath = /^$/;
    let answers = 0;
    await page.route(
      ({ pathname }) => spoiledPath.test(pathname),
      async route => {
        // The page may close in the meantime.
        await spoil(route).catch(() => {});
        // Counted after the answer has been handed over, and also when that failed.
        answers++;
      },
    );
    for (const screen of screens) {
      const { name, text, calls = [], quietCalls = [] } = screen;
      // The screen is opened anew for each call, so its requests are spoiled in turn while the
      // others get real answers.
      for (const call of [...calls, ...quietCalls]) {
        // The brackets keep alternatives together between the slash and the end. 'followed' gives
        // `/(followed)$`, which a path ending in '/followed' matches but one ending in
        // '/followed/2' doesn't. The pattern and the count must be set before the screen opens, or
        // its first request could slip through.
        spoiledPath = new RegExp(`/(${call})$`);
        answers = 0;
        await open(page, screen);
        if (text) {
          await page.locator(':is(input, textarea):not([data-old])').first().fill(text);
        }
        // Looks again every 100 ms until all the checks hold at once, because a spinner or an
        // empty screen is normal for a moment. The message names the screen and the call, which
        // the loop would otherwise hide.
        await expect(async () => {
          const shown = await look(page);
          // Without this, a screen that never made the request would pass on content that was not
          // spoiled.
          expect(answers, 'spoiled answers').toBeGreaterThan(0);
          // A quiet call needs only some text on the screen, as its failure is not meant to be
          // told.
          expect(shown).toMatch(quietCalls.includes(call) ? /./ : expected);
          // The last three words appear when a missing value is turned into text and shown.
          expect(shown).not.toMatch(/CRASHED|LOADING|undefined|NaN|null/);
        }, `${name}, ${call}`).toPass({ intervals: [100], timeout: 10_000 });
      }
    }
  });
}
