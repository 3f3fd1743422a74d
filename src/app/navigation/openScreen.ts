import { type NavigationContainerRef, type ParamListBase, StackActions } from '@react-navigation/native';

import type { RouteName, RouteParams } from '@/models/routes';

/** A link can open a screen without its parameters. */
type Params<Name extends RouteName> = Partial<NonNullable<RouteParams[Name]>>;

/** What a screen shows, for those that can be open several times. */
const records: { [Name in RouteName]?: (params: Params<Name>) => unknown } = {
  Chat: ({ inboxId }) => inboxId,
  DropPrice: ({ product }) => product?.id,
  EnterFriendCode: ({ code }) => code,
  EventCard: ({ id }) => id,
  GroupDetail: ({ groupId }) => groupId,
  InvoiceByOrder: ({ orderId, editable }) => [orderId, !!editable],
  InvoiceByProductId: ({ productId }) => productId,
  NoReplyConversation: ({ conversationId, productId }) => [conversationId, productId],
  PickGroupProduct: ({ id }) => id,
  ProductDetail: ({ productId }) => productId,
  PublicProfile: ({ userId }) => userId,
  SearchResults: ({ keySearch, categoryId, AdsId }) => [keySearch, categoryId, AdsId],
  ThreadDetail: ({ id, commentId }) => [id, commentId],
};

/**
 * Earlier steps, to which the user returns with what a later step has added. A checkout is one too: a second one would
 * leave the first one's payment page open below, where the user could pay again.
 */
const resumedScreens: RouteName[] = [
  'CreateAThread',
  'InvoiceByOrder',
  'InvoiceByProductId',
  'MainTabbar',
  'PostDescription',
];

/** Compared as text, because links and push messages deliver ids as text. */
function recordOf(name: string, params: object = {}): string | undefined {
  // The backend chooses some names, and could send one such as "constructor".
  return Object.hasOwn(records, name) ? String(records[name as RouteName]!(params as never)) : undefined;
}

const isReceipt = ({ name, params }: { name: string; params?: object }) =>
  name === 'InvoiceByOrder' && !(params as Params<'InvoiceByOrder'> | undefined)?.editable;

/**
 * Opens a screen above the others, because closing one would lose what the user has written there. If the screen on top
 * shows the same record, it gets the new parameters instead.
 */
export function openScreen(container: NavigationContainerRef<ParamListBase>, name: string, params?: object): void {
  const { key, routes = [] } = container.getRootState() ?? {};
  const open = routes.filter(route => route.name === name);
  // The receipt of an order may lie above its checkout, and must not turn into a second one.
  const latest = open.findLast(route => !isReceipt(route)) ?? open.at(-1);
  if (latest && recordOf(name, latest.params) !== recordOf(name, params)) {
    container.dispatch(StackActions.push(name, params));
    return;
  }
  if (latest !== open.at(-1)) {
    container.dispatch({ ...StackActions.pop(routes.length - 1 - routes.indexOf(latest!)), target: key });
  }
  // A link that only names the screen leaves the open one its parameters.
  container.navigate(name, params, { merge: !params, pop: resumedScreens.includes(name as RouteName) });
}
