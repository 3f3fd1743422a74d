import { openProduct } from '@/flows/product/openProduct';
import type { RouteName } from '@/models/routes';
import { PRODUCTS_DEEP_LINK_V1, PRODUCTS_DEEP_LINK_V2, PRODUCTS_DEEP_LINK_V3 } from '@/platform/buildSettings/settings';
import { closeInAppBrowser } from '@/platform/inAppBrowser/inAppBrowser';
import { NavigationServices } from '@/utils/NavigationServices';

import { type LinkParams, parseUrlParams } from './parseUrlParams';

const { navigate, navigateUnchecked } = NavigationServices;

/** Screens that no link opens. Any web page can follow a link, without a press. */
const closedScreens: Partial<Record<RouteName, () => boolean>> = {
  // It has no way out before the backend reports the end of the maintenance.
  Maintaining: () => true,
};

const isClosed = (screen: string) => Object.hasOwn(closedScreens, screen) && closedScreens[screen as RouteName]!();

/** Routes a deep link, and calls `done` once whether or not it succeeded. A link only opens screens: it never writes. */
export function dynamicLinkHelper(link = '', done?: () => void): void {
  void closeInAppBrowser();
  try {
    openLink(link.replace(/^morvani/, 'https'));
  } catch (error) {
    console.log('A link could not be followed:', (error as Error).message);
  }
  done?.();
}

function openLink(link: string): void {
  const itemPrefix = [PRODUCTS_DEEP_LINK_V1, PRODUCTS_DEEP_LINK_V2, PRODUCTS_DEEP_LINK_V3].find(prefix =>
    link.includes(prefix),
  );
  const item = itemPrefix && link.replace(itemPrefix, '').split('?')[0];
  if (item) {
    openProduct(item);
  }

  const [, thread] = link.split('/community/');
  if (thread !== undefined) {
    const [id] = /^\d+/.exec(thread) ?? [];
    if (id) {
      navigate('ThreadDetail', { id: Number(id) });
    }
    return;
  }

  const { namekey, ...query } = parseUrlParams(link);
  // The link is untrusted and could name an inherited property such as "constructor".
  if (Object.hasOwn(linkHandlers, namekey)) {
    linkHandlers[namekey]!(query, link);
  }
}

type Query = Omit<LinkParams, 'namekey'>;

const linkHandlers: Record<string, (query: Query, link: string) => void> = {
  ads: ({ id, name }, link) =>
    navigate('PickGroupProduct', { id: id || -1, advertisingName: name || 'Nhóm Mặt Hàng', dynamicLink: link }),
  conversation: ({ id }) => navigate('Chat', { inboxId: id || -1 }),
  gotoScreen: ({ id }) => (id && !isClosed(id) ? navigateUnchecked(id) : undefined),
  forumgroup: ({ id }) => navigate('GroupDetail', { groupId: id || -1 }),
  forumthread: ({ id }) => navigate('ThreadDetail', { id: id || -1 }),
  event: ({ id }) => (id ? navigate('EventCard', { id }) : undefined),
  inviteFriend: ({ code }) => navigate('EnterFriendCode', { code }),
};
