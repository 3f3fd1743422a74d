import type { Page, Route } from '@playwright/test';

import type { RouteName } from '@/models/routes';

import { callsTo, expect, signInPhone, test } from './phone';

const answer = (json: object) => (route: Route) => route.fulfill({ json });

/** Sends the real answer, with null in place of the fields that match. */
const clear = (matches: (key: string, value: unknown) => boolean) => async (route: Route) => {
  const response = await route.fetch();
  const json: unknown = JSON.parse(await response.text(), (key, value: unknown) =>
    // An array's elements have numeric keys.
    /\D/.test(key) && matches(key, value) ? null : value,
  );
  await route.fulfill({ response, json });
};
const isText = (key: string, value: unknown) => typeof value === 'string' && !/id$|type|status|response/i.test(key);
const isRecord = (key: string, value: unknown) =>
  typeof value === 'object' && !/^(data|dataArray|pageable|product|seller)$/.test(key);

const FAILURE = /lỗi|mất kết nối|thất bại/i;

/** How each spoils an answer, and what a screen then shows. */
const faults: Record<string, [spoil: (route: Route) => Promise<void>, expected: RegExp]> = {
  'HTTP 500': [route => route.fulfill({ status: 500, json: { responseText: 'Lỗi máy chủ' } }), FAILURE],
  'no network': [route => route.abort(), FAILURE],
  'a refusal': [answer({ responseCode: 403, responseText: 'Lỗi: bạn không có quyền' }), FAILURE],
  'a page of HTML': [route => route.fulfill({ contentType: 'text/html', body: '<html>Wi-Fi</html>' }), FAILURE],
  'no data': [answer({ responseCode: 200, data: null, dataArray: null }), / \| /],
  'no texts': [clear(isText), / \| /],
  'no lists and records': [clear(isRecord), / \| /],
};

/** The screens that load something when they open, with their parameters. */
const screens: [name: RouteName, params?: object][] = [
  ['InboxTab'],
  ['CarouselTab'],
  ['Community'],
  ['AddingLocale'],
  ['AudioExperience'],
  ['BiddingHistory', { productId: 2 }],
  ['BiddingListing'],
  ['BlockedUsers'],
  ['BuyerConfirm', { conversationId: 171, sellerUserId: 1, productId: 16 }],
  ['Chat', { inboxId: 1 }],
  ['CommunityActivesPage'],
  ['ConfirmBoostAProduct', { productForBoost: { id: 108 } }],
  ['ConversationsByProduct', { productId: 108 }],
  ['ConversationsByUser', { userId: 39 }],
  ['EditCateHome'],
  ['EventCard', { id: 'chuc-tet' }],
  ['FavoriteList'],
  ['FeedbackHistory'],
  ['FollowCate'],
  ['Followers'],
  ['GroupDetail', { groupId: 1 }],
  ['GroupManagement'],
  ['InviteGroup', { groupId: 1 }],
  ['InvoiceByOrder', { orderId: 1, editable: true }],
  ['InvoiceByProductId', { productId: 2 }],
  ['KeywordList'],
  ['MemberGroup', { groupId: 1 }],
  ['MembersOfThread', { threadId: 1 }],
  ['MyBiddingList'],
  ['MySellingMarkAsSold', { productId: 108 }],
  ['NoReplyConversation', { conversationId: 1, productId: '108' }],
  ['NotificationList'],
  ['NotificationSetting'],
  ['OrderTransaction', { orderId: 1 }],
  ['PaymentTransfer', { orderId: 1, paymentMethodType: 'DEPOSIT' }],
  ['PickGroupProduct', { id: 9001 }],
  ['ProductDetail', { productId: 1 }],
  ['ProductEditting', { productId: 108 }],
  ['PublicProfile', { userId: 2 }],
  ['ReportAComment', { id: 1 }],
  ['ReportAThread', { id: 1 }],
  ['ReportGroup', { groupId: 1 }],
  ['ReportProduct', { productId: 1 }],
  ['ReportUser', { reportUserId: 2 }],
  ['SaveKey'],
  ['SaveThread'],
  ['SearchResults', { comeFrom: 'SEARCH', categoryId: 12, keySearch: 'giày' }],
  ['ShareableProduct', {}],
  ['ThreadDetail', { id: 8 }],
  ['StatisticAProduct', { productForBoost: { id: 108 } }],
  ['TolvoKarma'],
  ['ViewComments', { productId: 2 }],
  ['ShareYourCode'],
  // Last, since its introduction covers what opens next.
  ['BoostSell'],
];

/** These are meant to stay silent about a failed load. */
const silentScreens: RouteName[] = ['AudioExperience', 'BiddingListing', 'NotificationSetting', 'StatisticAProduct'];

interface Fiber {
  ref?: { current?: { getRootState?: object; dispatch(action: object): void } };
  child?: Fiber;
  sibling?: Fiber;
}

/** Closes the last screen with its alerts and opens the next above the tabs, as a push message does. */
const open = (page: Page, [name, params]: (typeof screens)[number]) =>
  page.evaluate(
    ([name, params]) => {
      const find = (fiber?: Fiber): Fiber['ref'] =>
        fiber && (fiber.ref?.current?.getRootState ? fiber.ref : (find(fiber.child) ?? find(fiber.sibling)));
      const root = Object.entries(document.getElementById('root')!).find(([key]) => key.startsWith('__reactContainer'));
      const { dispatch } = find(root![1] as Fiber)!.current!;
      document.querySelectorAll<HTMLElement>('[role=alertdialog] [role=button]').forEach(button => button.click());
      document.querySelectorAll('body *').forEach(element => element.setAttribute('data-old', ''));
      dispatch({ type: 'POP_TO_TOP' });
      const isTab = /Tab$|^Community$/.test(name);
      dispatch({
        type: 'NAVIGATE',
        payload: isTab ? { name: 'MainTabbar', params: { screen: name } } : { name, params },
      });
    },
    [name, params] as const,
  );

/** What the opened screen shows, after a word for a crash or a spinner. */
const look = (page: Page) =>
  page.evaluate(() => {
    const isShown = (element: Element) =>
      !element.matches('[data-old], [aria-hidden=true] *') &&
      element.checkVisibility({ opacityProperty: true, visibilityProperty: true });
    const texts = [localStorage.RENDER_FAILED && 'CRASHED'];
    if (Array.from(document.querySelectorAll('[role=progressbar]')).some(isShown)) {
      texts.push('LOADING');
    }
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
    test.setTimeout(120_000);
    await signInPhone(page, backend, { person: backend.db.people[0] });
    // Otherwise the category pickers would show what the launch has stored.
    const removeFault = backend.faults.set('GET /public/category', { status: 500 });
    await page.goto('/phone/');
    await expect(page.getByText('Từ hàng xóm')).toBeVisible();
    await expect.poll(() => callsTo(backend, '/public/category')).not.toEqual([]);
    removeFault();

    let answers = 0;
    await page.route(/\/(public|private)\//, async route => {
      // The page may close in the meantime.
      await spoil(route).catch(() => {});
      answers++;
    });
    for (const screen of screens) {
      answers = 0;
      await open(page, screen);
      await expect(async () => {
        const shown = await look(page);
        expect(answers, 'spoiled answers').toBeGreaterThan(0);
        expect(shown).toMatch(silentScreens.includes(screen[0]) ? /./ : expected);
        expect(shown).not.toMatch(/CRASHED|LOADING|undefined|NaN|null/);
      }, screen[0]).toPass({ intervals: [100], timeout: 10_000 });
    }
  });
}
