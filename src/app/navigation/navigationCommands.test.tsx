/*
 * Checks which routes a navigation command leaves on the stack. `Root` connects
 * `NavigationServices` to a real container through `useNavigationCommands`, and its screens render
 * nothing, since only the navigation state counts. The tests send commands through `after`, which
 * flushes them and returns the resulting stack for comparison. All tests share one container ref,
 * so each has to render its own `Root` before it reads the state.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
  usePreventRemove,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import type { RouteName } from '@/models/routes';
import { initState } from '@/state/MyProfile/reducer';
import { setState } from '@/testing';
import { NavigationServices } from '@/utils/NavigationServices';

import { useNavigationCommands } from './navigationCommands';

const container = createNavigationContainerRef<ParamListBase>();
const Stack = createNativeStackNavigator();

/**
 * "MainTabbar" must stay first: a stack starts on its first screen, and the expected stacks all
 * begin with it.
 */
const screens: RouteName[] = [
  'MainTabbar',
  'BiddingListing',
  'Chat',
  'GroupDetail',
  'InAppAuthStack',
  'InvoiceByOrder',
  'InvoiceByProductId',
  'MySellingMarkAsSold',
  'PostDescription',
  'ProductDetail',
  'PublicProfile',
  'SearchResults',
  'ThreadDetail',
];

const emptyScreens = screens.map(name => (
  <Stack.Screen key={name} name={name}>
    {() => null}
  </Stack.Screen>
));

/**
 * The hook checks on each command whether the container is ready, so it can be called above the
 * container it controls. Passing `children` replaces the empty screens, as the tab test does to
 * get real tabs.
 */
function Root({ children = emptyScreens }: { children?: ReactNode }) {
  useNavigationCommands(container);
  return (
    <NavigationContainer
      ref={container}
      navigationInChildEnabled
      onReady={() => NavigationServices.setContainer(container)}
    >
      <Stack.Navigator>{children}</Stack.Navigator>
    </NavigationContainer>
  );
}

const sofa = { productId: 7 };

/** Runs a command and returns the stack's routes, bottom first. */
const after = (command: () => void) => {
  // `act` applies the state updates before the stack is read. A route without parameters becomes
  // `[name]`, not `[name, undefined]`, so the result has the same shape as a `Route` tuple.
  act(command);
  return container.getRootState()!.routes.map(({ name, params }) => [name, ...(params ? [params] : [])]);
};

test('NavigationServices navigates from outside a screen', () => {
  // Sent before anything listens, this command is dropped, not queued: after the render the
  // current route is still "MainTabbar".
  NavigationServices.navigate('Chat', { inboxId: 1 });
  expect(NavigationServices.getCurrentRoute()).toBeUndefined();
  render(<Root />);
  expect(NavigationServices.getCurrentRoute()).toHaveProperty('name', 'MainTabbar');

  expect(after(() => NavigationServices.navigate('ProductDetail', sofa))).toEqual([
    ['MainTabbar'],
    ['ProductDetail', sofa],
  ]);
  // Unlike `navigate`, a push doesn't look for an open screen with the same record, so the same
  // item lies on the stack twice.
  expect(after(() => NavigationServices.push('ProductDetail', sofa))).toHaveLength(3);
  expect(after(() => NavigationServices.replace('Chat', { inboxId: 4 }))).toEqual([
    ['MainTabbar'],
    ['ProductDetail', sofa],
    ['Chat', { inboxId: 4 }],
  ]);
  expect(NavigationServices.getCurrentRoute()).toMatchObject({ name: 'Chat', params: { inboxId: 4 } });
  expect(after(() => NavigationServices.goBack())).toHaveLength(2);
  expect(after(() => NavigationServices.resetRoot())).toEqual([['MainTabbar']]);
});

test.each([
  ['EMAIL', 1],
  ['GUEST', 2],
] as const)('through a link, the sign-in opens only for a guest (%s)', (accountType, count) => {
  setState({ MyProfile: { userProfile: { ...initState.userProfile, accountType } } });
  render(<Root />);
  // Without parameters the sign-in counts as opened by a link. The member stays at 1 route, and
  // the guest gets a second one.
  expect(after(() => NavigationServices.navigateUnchecked('InAppAuthStack'))).toHaveLength(count);
});

type Route = Parameters<typeof NavigationServices.navigate>;

const chat: Route = ['Chat', { inboxId: 1 }];

// Records are compared as text, lists included: thread 9 gives "9," and its comment 3 gives "9,3",
// so the second opens above the first.
test.each<[string, opened: Route, again: Route]>([
  ['an item', ['ProductDetail', sofa], ['ProductDetail', { productId: 8 }]],
  ['a group', ['GroupDetail', { groupId: 4 }], ['GroupDetail', { groupId: '5' }]],
  ['a thread', ['ThreadDetail', { id: 9 }], ['ThreadDetail', { id: 9, commentId: 3 }]],
  ['a conversation', ['Chat', { inboxId: 4 }], ['Chat', { inboxId: 5 }]],
  ['a profile', ['PublicProfile', { userId: 1 }], ['PublicProfile', { userId: 2 }]],
  ['a search', ['SearchResults', { keySearch: 'sofa' }], ['SearchResults', { keySearch: '#gỗ' }]],
])('%s opens above another and above what covers it, but not twice in a row', (_, first, second) => {
  render(<Root />);
  const open = (route: Route) => after(() => NavigationServices.navigate(...route));
  open(first);
  const bothOpen = [['MainTabbar'], first, second];
  expect(open(second)).toEqual(bothOpen);
  expect(open(second)).toEqual(bothOpen);
  // Chat 1 differs from both conversations in the table, so it covers them like any other screen.
  // The last `open` then adds a fifth route, although the same record lies one below.
  open(chat);
  expect(open(second)).toEqual([...bothOpen, chat, second]);
});

test('a link, whose ids are text, stays on the screen that shows the record, and gives it its parameters', () => {
  render(<Root />);
  const open = (...route: Route) => after(() => NavigationServices.navigate(...route)).slice(1);
  open('PublicProfile', { userId: 1 });
  const toItems: Route = ['PublicProfile', { userId: '1', initTabRouteName: 'ProductListTab' }];
  // The number 1 and the text "1" give the same record, so no route is added, and the new
  // parameters replace the old ones.
  expect(open(...toItems)).toEqual([toItems]);

  // The filter of the last search could hide what the link is about.
  const carried = { comeFrom: 'SEARCH', NewsfeedFilterParam: { toPrice: 5 } } as const;
  open('SearchResults', { keySearch: 'sofa', ...carried });
  const sofas: Route = ['SearchResults', { keySearch: 'sofa' }];
  // Only `keySearch`, `categoryId` and `AdsId` identify a search. Both are therefore the same
  // record, and since parameters are replaced, not merged, the carried filter disappears.
  expect(open(...sofas)).toEqual([toItems, sofas]);
});

test('a link that only names the open screen leaves it its parameters', () => {
  render(<Root />);
  const form: Route = ['MySellingMarkAsSold', { productId: 5 }];
  after(() => NavigationServices.navigate(...form));
  // No parameters means they are merged, so `productId: 5` survives. The screen has no record to
  // compare, which counts as the same one.
  expect(after(() => NavigationServices.navigateUnchecked('MySellingMarkAsSold'))).toEqual([['MainTabbar'], form]);
});

test('a list that lies below opens again above a half-written message', () => {
  render(<Root />);
  after(() => NavigationServices.navigateUnchecked('BiddingListing'));
  after(() => NavigationServices.navigate(...chat));
  // The list is neither a record nor a resumed screen, so it opens anew, and the chat keeps its
  // place and text.
  expect(after(() => NavigationServices.navigateUnchecked('BiddingListing'))).toEqual([
    ['MainTabbar'],
    ['BiddingListing'],
    chat,
    ['BiddingListing'],
  ]);
});

test.each<[string, (id: number) => Route]>([
  ['an order', orderId => ['InvoiceByOrder', { orderId, editable: true }]],
  ['an item', productId => ['InvoiceByProductId', { productId }]],
])('%s has one checkout, to which its button returns', (_, checkoutOf) => {
  render(<Root />);
  // Stack sizes for order 1: the checkout makes 2, a chat 3, and paying again pops back to 2.
  // After another chat, order 2 is a different record and is pushed as the fourth route.
  const pay = (id: number) => after(() => NavigationServices.navigate(...checkoutOf(id))).length;
  expect(pay(1)).toBe(2);
  after(() => NavigationServices.navigate(...chat));
  expect(pay(1)).toBe(2);
  after(() => NavigationServices.navigate(...chat));
  expect(pay(2)).toBe(4);
});

test('a receipt never turns into a checkout, with or without one below it', () => {
  render(<Root />);
  const receipt: Route = ['InvoiceByOrder', { orderId: 1 }];
  const checkout: Route = ['InvoiceByOrder', { orderId: 1, editable: true }];
  // Pushes, because `navigate` would reuse open screens. The cast is needed as TypeScript loses
  // the link between a name and its parameters once they are destructured.
  const openAbove = (...routes: Route[]) =>
    routes.forEach(([name, params]) => after(() => NavigationServices.push(name, params as never)));
  openAbove(receipt, chat);
  expect(after(() => NavigationServices.navigate(...checkout))).toEqual([['MainTabbar'], receipt, chat, checkout]);
  // Now seven routes are open, with the checkout at index 3 and a receipt of the same order at 5.
  // Popping 7 - 1 - 3 = 3 routes uncovers the checkout before it is navigated to; otherwise the
  // receipt, being nearer the top, would take its parameters.
  openAbove(chat, receipt, chat);
  expect(after(() => NavigationServices.navigate(...checkout))).toEqual([['MainTabbar'], receipt, chat, checkout]);
});

test('a later step returns to the earlier one', () => {
  render(<Root />);
  after(() => NavigationServices.navigate('PostDescription'));
  after(() => NavigationServices.navigate('ProductDetail', sofa));
  // An earlier step is resumed with a pop, which closes the item above it, and it receives the
  // later step's parameters.
  expect(after(() => NavigationServices.navigate('PostDescription', { imagesUploading: [] })).slice(1)).toEqual([
    ['PostDescription', { imagesUploading: [] }],
  ]);
});

test.each(['HomeTab', 'CarouselTab', 'MySellingList', 'ProfileTab'])(
  'a link to %s closes what covers the tabs, unless that is at work',
  name => {
    const Tab = createBottomTabNavigator();
    const refused = jest.fn();
    function Form({ isSending = false }) {
      // While sending, the form vetoes its removal, and `refused` counts the attempts.
      usePreventRemove(isSending, refused);
      return null;
    }
    const show = (isSending: boolean) => (
      <Root>
        <Stack.Screen name="MainTabbar">
          {() => (
            <Tab.Navigator>
              {['InboxTab', 'HomeTab', 'CarouselTab', 'ProfileTab'].map(tab => (
                <Tab.Screen key={tab} name={tab}>
                  {() => null}
                </Tab.Screen>
              ))}
            </Tab.Navigator>
          )}
        </Stack.Screen>
        <Stack.Screen name="PostDescription">{() => <Form isSending={isSending} />}</Stack.Screen>
      </Root>
    );
    const { rerender } = render(show(true));
    const follow = () => after(() => NavigationServices.navigateUnchecked(name)).length;
    after(() => NavigationServices.navigate('PostDescription'));
    expect(follow()).toBe(2);
    expect(refused).toHaveBeenCalledTimes(1);
    rerender(show(false));
    expect(follow()).toBe(1);
    // "MySellingList" is a page inside "CarouselTab". No navigator is mounted in that tab here, so
    // the tab itself is the deepest route.
    expect(NavigationServices.getCurrentRoute()?.name).toBe(name === 'MySellingList' ? 'CarouselTab' : name);
  },
);
