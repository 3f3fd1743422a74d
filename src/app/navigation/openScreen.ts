import { type NavigationContainerRef, type ParamListBase, StackActions } from '@react-navigation/native';

import type { RouteName, RouteParams } from '@/models/routes';

/** A link can open a screen without its parameters. */
type Params<Name extends RouteName> = Partial<NonNullable<RouteParams[Name]>>;

/** What a screen shows, for those that can be open several times. */
const records: { [Name in RouteName]?: (params: Params<Name>) => unknown } = {
  Chat: ({ inboxId }) => inboxId,
  DropPrice: ({ product }) => product?.id,
  GroupDetail: ({ groupId }) => groupId,
  InvoiceByOrder: ({ orderId }) => orderId,
  NoReplyConversation: ({ conversationId, productId }) => [conversationId, productId],
  PickGroupProduct: ({ id }) => id,
  ProductDetail: ({ productId }) => productId,
  PublicProfile: ({ userId }) => userId,
  SearchResults: ({ keySearch, categoryId, AdsId }) => [keySearch, categoryId, AdsId],
  ThreadDetail: ({ id, commentId }) => [id, commentId],
};

/** Earlier steps, to which the user returns with what a later step has added. */
const resumedScreens: RouteName[] = ['CreateAThread', 'InvoiceByOrder', 'MainTabbar', 'PostDescription'];

/** Compared as text, because links and push messages deliver ids as text. */
function recordOf(name: string, params: object = {}): string | undefined {
  // The backend chooses some names, and could send one such as "constructor".
  return Object.hasOwn(records, name) ? String(records[name as RouteName]!(params as never)) : undefined;
}

/**
 * Opens a screen above the others, because closing one would lose what the user has written there. If the screen on top
 * shows the same record, it gets the new parameters instead.
 */
export function openScreen(container: NavigationContainerRef<ParamListBase>, name: string, params?: object): void {
  const latest = container.getRootState()?.routes.findLast(route => route.name === name);
  const record = recordOf(name, params);
  if (latest && recordOf(name, latest.params) !== record) {
    container.dispatch(StackActions.push(name, params));
  } else {
    container.navigate(name, params, { merge: record !== undefined, pop: resumedScreens.includes(name as RouteName) });
  }
}
