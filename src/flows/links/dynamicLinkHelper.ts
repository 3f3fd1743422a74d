import { openProduct } from '@/flows/product/openProduct';
import { PRODUCTS_DEEP_LINK_V1, PRODUCTS_DEEP_LINK_V2, PRODUCTS_DEEP_LINK_V3 } from '@/platform/buildSettings/settings';
import { addFriendService } from '@/services/profile/profileServices';
import { NavigationServices } from '@/utils/NavigationServices';

import { type LinkParams, parseUrlParams } from './parseUrlParams';

const { getCurrentRoute, navigate, navigateUnchecked, push } = NavigationServices;

/** Routes a deep link, and calls `done` once whether or not it succeeded. */
export function dynamicLinkHelper(link = '', done?: () => void): void {
  let request: Promise<unknown> | void = undefined;
  try {
    request = openLink(link.replace(/^morvani/, 'https'));
  } catch (error) {
    console.log('A link could not be followed:', (error as Error).message);
  }
  if (request) {
    request.catch(ignore).then(() => done?.());
  } else {
    done?.();
  }
}

function openLink(link: string): Promise<unknown> | void {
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
    return id ? push('ThreadDetail', { id: Number(id) }) : undefined;
  }

  const { namekey, ...query } = parseUrlParams(link);
  // The link is untrusted and could name an inherited property such as "constructor".
  return Object.hasOwn(linkHandlers, namekey) ? linkHandlers[namekey]!(query, link) : undefined;
}

type Query = Omit<LinkParams, 'namekey'>;

const linkHandlers: Record<string, (query: Query, link: string) => Promise<unknown> | void> = {
  ads: ({ id, name }, link) =>
    navigate('PickGroupProduct', { id: id || -1, advertisingName: name || 'Nhóm Mặt Hàng', dynamicLink: link }),
  conversation: ({ id }) => (getCurrentRoute()?.name === 'Chat' ? undefined : push('Chat', { inboxId: id || -1 })),
  gotoScreen: ({ id }) => (id ? navigateUnchecked(id) : undefined),
  forumgroup: ({ id }) => navigate('GroupDetail', { groupId: id || -1 }),
  forumthread: ({ id }) => push('ThreadDetail', { id: id || -1 }),
  event: ({ id }) => (id ? push('EventCard', { id }) : undefined),
  inviteFriend: ({ code }) => addFriendService({ code: code || -1 }),
};

const ignore = () => undefined;
